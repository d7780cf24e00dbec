/*
 * Pays a dividend of five per cent on the orders of the visitor's team. The balance counts just
 * the settled part, while the list can be narrowed by status.
 */
import { DividendStatus, dividendValueApi } from '@/routes/plugins4/DividendValueReward/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/plugins4/DividendValueReward/index', {}, { title: '分红值' })

const values = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 5))

answer(dividendValueApi.account, (_, visit) => ({ balance: values.sums(visit).settled }))

// The id is the order number without its first two characters, so the rest must be numeric: two
// letters and 123 give 123.
answer(dividendValueApi.rewards, ({ status, ...page }, visit) =>
  paged(
    values
      .records(visit, status, { settled: DividendStatus.settled, unsettled: DividendStatus.pending })
      .map(({ no, buyer, seconds, amount }) => ({
        id: Number(no.slice(2)),
        created_at: seconds,
        name: '好友消费',
        desc: `${buyer.nickname}的订单${no}`,
        commission: amount,
      })),
    page,
  ),
)
