import { defineLedger } from '@/modules/ledger/defineLedger'
import { signed } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { handleTime } from '@/utils/values/dates'
import { equityRankingApi, EquityType } from './api'
import { unitName } from './unitName'

const typeTexts: Record<number, string> = {
  [EquityType.added]: '后台增加',
  [EquityType.deducted]: '后台扣减',
  [EquityType.direct]: '直推奖励',
  [EquityType.indirect]: '间推奖励',
  [EquityType.consumption]: '消费奖励',
}
/** Units that other people or an order have brought. */
const hasOrigin = (type: number) =>
  ([EquityType.direct, EquityType.indirect, EquityType.consumption] as number[]).includes(type)

export default withQuery({ name: '' }, ({ name }) =>
  defineLedger({
    title: `${unitName(name)}记录`,
    list: equityRankingApi.getEquityList,
    limit: 10,
    row: ({ id, type, change_type, change_num, created_at, is_settlement_text }) => ({
      title: typeTexts[type] ?? '',
      time: handleTime(created_at),
      amount: signed(change_type, change_num || 0),
      status: { text: is_settlement_text || '--', tone: 'over' },
      actions: hasOrigin(type)
        ? [
            {
              name: '查看详情',
              opens: formatAddress({
                route: '/customAddons4/EquityRanking/equityDetail',
                query: { id, type, name: unitName(name) },
              }),
            },
          ]
        : [],
    }),
  }),
)
