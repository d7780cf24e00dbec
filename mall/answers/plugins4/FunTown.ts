/*
 * Keeps no ledger of its own: the movements of a currency are derived from the visitor's team
 * orders on each call. The currency's rate decides what an order brings in, and the total, the
 * frozen and available sums and the paged list all come from that one set of movements.
 */
import { funTownApi, type CurrencyCode } from '@/routes/plugins4/FunTown/api'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { perCent, sumOf, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/plugins4/FunTown/currencyList', {}, { title: '乐园货币' })

/** What each currency is called, and how much of an order's price it brings in per cent. */
const currencies: Record<CurrencyCode, { name: string; rate: number; hasFrozen: boolean }> = {
  contribute_cy: { name: '贡献值', rate: 30, hasFrozen: true },
  midou_cy: { name: '米豆', rate: 10, hasFrozen: true },
  gold_coin_cy: { name: '金币', rate: 2, hasFrozen: false },
}
const codes: CurrencyCode[] = ['contribute_cy', 'midou_cy', 'gold_coin_cy']

/** Every fifth reward has been spent again the day after. */
const movementsOf = (rate: number, visit: Visit) =>
  teamOrdersOf(visit)
    .flatMap((order, index) => {
      const { buyer, no, at, cents, isSettled } = order
      const amount = perCent(cents, rate)
      const earned = { at, amount, isSettled, source: '好友消费奖励', desc: `${buyer.nickname}的订单${no}` }
      // Takes back exactly what was earned, so the pair adds nothing to the total: at 30 per cent,
      // 10,000 cents bring 3,000 and then -3,000.
      const spent = { ...earned, at: at + dayMs, amount: -amount, source: '兑换商品', desc: '乐园兑换' }
      // The index is the order's place before sorting, so orders 0, 5, 10 and so on are spent if
      // settled. The sort is needed because a spending, dated a day later, may be newer than other
      // orders' rewards.
      return isSettled && index % 5 === 0 ? [spent, earned] : [earned]
    })
    .sort((one, other) => other.at - one.at)

answer(funTownApi.tabs, () => ({ tabs: codes.map((type) => ({ type, name: currencies[type].name })) }))

answer(funTownApi.ledger, ({ type, ...page }, visit) => {
  const { name, rate, hasFrozen } = currencies[type] ?? refuse('货币不存在')
  const movements = movementsOf(rate, visit)
  const total = (some: typeof movements) => priceText(sumOf(some, ({ amount }) => amount))
  // Frozen and available split the movements by isSettled, so together they make up the total. Ids
  // count through the whole list before it is paged and so don't repeat on the next page.
  return {
    total: total(movements),
    total_name: name,
    ...(hasFrozen && {
      info_cy: {
        frozen_cy_total: total(movements.filter(({ isSettled }) => !isSettled)),
        frozen_name: `冻结${name}`,
        cy_total: total(movements.filter(({ isSettled }) => isSettled)),
        cy_name: `可用${name}`,
      },
    }),
    ...paged(
      movements.map(({ at, amount, source, desc }, index) => ({
        id: index + 1,
        created_at: timeText(at),
        source_text: source,
        desc,
        change_type: amount > 0 ? 'add' : 'sub',
        change_num: priceText(Math.abs(amount)),
      })),
      page,
    ),
  }
})
