import { defineLedger } from '@/modules/ledger/defineLedger'
import { accountChange } from '@/modules/records/recordParts'
import { greenScoreApi } from './api'

export default defineLedger({
  title: ({ ContriButionTitle = '' }) => ContriButionTitle,
  info: greenScoreApi.account,
  infoFirst: true,
  head: ({ score_transfer_msg = '', score_to_equity_msg = '', ...info }) => ({
    main: { title: '当前总额', value: info.tessrin_score },
    buttons: [
      ...(info.score_transfer === 1
        ? [{ name: score_transfer_msg, opens: '/customAddons1/TessrinAchievement/transfer' }]
        : []),
      ...(info.score_to_equity === 1
        ? [{ name: score_to_equity_msg, opens: '/customAddons1/TessrinAchievement/transferTessrin' }]
        : []),
    ],
  }),
  tabs: ({ scoreType = [] }) => scoreType.map(({ name }, type) => ({ name, query: { type } })),
  caption: ({ ContriButionTitle = '' }) => `${ContriButionTitle}明细`,
  list: greenScoreApi.log,
  key: ({ id }) => id,
  row: accountChange,
})
