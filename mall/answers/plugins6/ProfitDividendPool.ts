/*
 * Shows five dividend pools that are filled with a percentage of each team order. What a pool
 * holds comes from all team orders, while what its holders receive comes from the settled weeks
 * only. The balance answer gives both for the current user, the dividends answer lists the
 * payments to every holder, and the funds answer lists what each order put in. All of it is worked
 * out from the pools table on each request, and nothing is stored. The agreements are a separate
 * fixed list.
 */
import { profitDividendPoolApi, type PoolKey } from '@/routes/plugins6/ProfitDividendPool/api'
import { answer, refuse, type Visit } from '../../engine'
import { dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople, people } from '../../stock/people/people'
import { perCent, sumOf, teamOrders, teamWeeksOf, type TeamWeek } from '../../stock/people/teamOrders'

const folder = '/plugins6/ProfitDividendPool'
sample(`${folder}/index`, {}, { as: 'promoter', title: '利润分红池' })
// entries counts from 0 and the pool ids from 1, so the pages must stand in the order of the
// pools.
for (const [id, page] of [
  'companyShareholderPool',
  'sharedShareholderPool',
  'directPushNumberPool',
  'directPushPerformancePool',
  'personalConsumptionPool',
].entries()) {
  sample(`${folder}/${page}`, { id: id + 1, total: '86.40' }, { as: 'promoter' })
}
sample(`${folder}/agreementsImg`)
sample(`${folder}/agreementsDetail`, { id: 1 })

const { shopper, promoter } = demoPeople

interface Pool {
  id: number
  key: PoolKey
  /** What of each order goes into it, in percent. */
  fills: number
  /** What its holders get of that, in percent: who has just joined nothing yet. */
  shares: Record<number, number>
}

/**
 * A user missing from shares is not a holder, which is different from a holder with 0. The
 * promoter has 0 in the company pool but no entry in the share pool.
 */
const pools: Pool[] = [
  { id: 1, key: 'company', fills: 2, shares: { [shopper.user_id]: 20, [promoter.user_id]: 0 } },
  { id: 2, key: 'share', fills: 3, shares: { [shopper.user_id]: 30 } },
  { id: 3, key: 'people', fills: 1, shares: { [promoter.user_id]: 20, [shopper.user_id]: 10 } },
  { id: 4, key: 'performance', fills: 2, shares: { [promoter.user_id]: 15 } },
  { id: 5, key: 'consumer', fills: 1, shares: { [shopper.user_id]: 10, [promoter.user_id]: 10 } },
]

/**
 * Accepts the id as text too, as it may arrive from a page address.
 */
const poolOf = (id: number | string) => pools.find((pool) => pool.id === Number(id)) ?? refuse('分红池不存在')
const settledWeeks = (visit: Visit) => teamWeeksOf(visit).filter(({ isSettled }) => isSettled)
/**
 * Two percentages in a row: of a week with 50000 cents, a pool with fills 2 takes 1000, and a
 * holder with rate 20 gets 200 of them.
 */
const paidOf = ({ fills }: Pool, rate: number, { cents }: TeamWeek) => perCent(perCent(cents, fills), rate)

answer(profitDividendPoolApi.balance, (_, visit) => {
  // Counts every order, settled or not, and is not lowered by dividends already paid.
  const fundOf = ({ fills }: Pool) => sumOf(visit.of(teamOrders), ({ cents }) => perCent(cents, fills))
  const shown = pools.map((pool) => {
    const rate = pool.shares[visit.user.user_id]
    const had = sumOf(settledWeeks(visit), (week) => paidOf(pool, rate ?? 0, week))
    // null tells someone who is not a holder from one who has received 0. The amount is a number
    // in yuan, while val is formatted text.
    const total = rate === undefined ? null : had / 100
    return [pool.key, { id: pool.id, val: priceText(fundOf(pool)), total }]
  })
  // The sum over the pools is taken in cents before formatting. The other keys are those of the
  // pools, each with its own entry.
  return { all: priceText(sumOf(pools, fundOf)), ...Object.fromEntries(shown) }
})

answer(profitDividendPoolApi.dividends, ({ id, ...page }, visit) => {
  const pool = poolOf(id)
  // Holders at 0 percent are left out, so no empty payments are listed for them.
  const holders = Object.entries(pool.shares).filter(([, rate]) => rate > 0)
  // Gives one row for each pair of week and holder: 3 settled weeks with 2 holders make 6 rows.
  // Object keys are text, hence the Number before the lookup.
  const dividends = settledWeeks(visit).flatMap((week) =>
    holders.map(([userId, rate]) => {
      const holder = visit.of(people).byId(Number(userId))
      return {
        user: holder && { id: holder.user_id, nickname: holder.nickname, avatar_url: holder.avatar_url },
        amount: priceText(paidOf(pool, rate, week)),
        rate,
        period_txt: `${dayText(week.startsAt)} 至 ${dayText(week.endsAt)}`,
        created_at: timeText(week.endsAt),
      }
    }),
  )
  return paged(dividends, page)
})

answer(profitDividendPoolApi.funds, ({ id, ...page }, visit) => {
  const { fills } = poolOf(id)
  return paged(
    visit.of(teamOrders).map(({ goods_name, price, cents, time }) => ({
      orderDetail: { goods_name, goods_price: price },
      created_at: time,
      amount: priceText(perCent(cents, fills)),
    })),
    page,
  )
})

const agreements = [
  {
    id: 1,
    title: '股东分红协议',
    pic_url: '/static/certificate/dividend.svg',
    content: '<h3>股东分红协议</h3><p>分红按周结算，结算后三个工作日内到账。</p>',
  },
]
answer(profitDividendPoolApi.agreements, (page) =>
  paged(
    agreements.map(({ id, title, pic_url }) => ({ id, title, pic_url })),
    page,
  ),
)
// Compares strictly, so unlike in poolOf an id given as text finds nothing and is refused.
answer(profitDividendPoolApi.agreement, ({ id }) => {
  const { title, content } = agreements.find((one) => one.id === id) ?? refuse('协议不存在')
  return { title, content }
})
