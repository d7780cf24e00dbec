import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import type { Action } from '@/modules/records/types'
import { contributionCurrencyApi, ContributionTarget } from './api'

const conversion = (name: string, type: number): Action => ({
  name,
  opens: `/customAddons1/ContributionCurrency/conversion?type=${type}`,
})

export default defineLedger({
  title: ({ contribution_value_text: name = '' }) => name,
  info: contributionCurrencyApi.account,
  infoFirst: true,
  head: ({ change_red_packet_open: redPacket, change_plovi_bei_open: plovi, ...info }) => ({
    main: { title: `可用${info.contribution_value_text ?? ''}`, value: info.contribution_value },
    buttons: [
      ...(redPacket?.red_packet_switch === 1
        ? [conversion(redPacket.text, ContributionTarget.redPacket)]
        : []),
      ...(plovi?.change_plovibei_switch === 1 ? [conversion(plovi.text, ContributionTarget.plovi)] : []),
    ],
  }),
  caption: ({ contribution_value_text: name = '' }) => `${name}明细`,
  list: contributionCurrencyApi.log,
  emptyText: '暂无明细',
  row: (change) => ({
    title: change.reward_type,
    time: change.created_at,
    amount: signed(change.change_type, change.change_num),
    note: `说明：${change.remarks ?? ''}`,
  }),
})
