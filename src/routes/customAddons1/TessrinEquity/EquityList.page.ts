import { defineLedger } from '@/modules/ledger/defineLedger'
import { accountChange } from '@/modules/records/recordParts'
import { equityAccountApi } from './api'

export default defineLedger({
  title: ({ ContriButionTitle = '' }) => ContriButionTitle,
  info: equityAccountApi.account,
  head: ({ equity, ContriButionTitle = '' }) => ({
    main: { title: '当前总数', value: equity },
    buttons: [{ name: `${ContriButionTitle}转送`, opens: '/customAddons1/TessrinEquity/EquityConversion' }],
  }),
  list: equityAccountApi.log,
  key: ({ id }) => id,
  row: accountChange,
})
