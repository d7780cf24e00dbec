import { bonusPoolDividendsApi, PoolType } from '@/routes/customAddons3/BonusPoolDividends/api'
import { answer, type Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf } from '../../stock/people/customers'
import { catalogue } from '../../stock/goods/goods'
import { orders } from '../../stock/orders/orders'
import { perCent, sumOf, teamWeeksOf, type TeamWeek } from '../../stock/people/teamOrders'

sample('/customAddons3/BonusPoolDividends/index', {}, { title: '奖金池分红' })
sample('/customAddons3/BonusPoolDividends/goodsList', { id: 1 })

interface Pool {
  id: number
  type: 0 | 1
  name: string
  /** Friends who have joined, or cents that were spent. */
  from: number
  /** Its part of what was sold, in per cent. */
  rate: number
  members: number
}

const { invitations, consumption } = PoolType
const pools: Pool[] = [
  { id: 1, type: invitations, name: '新星奖金池', from: 3, rate: 3, members: 46 },
  { id: 2, type: invitations, name: '先锋奖金池', from: 10, rate: 4, members: 18 },
  { id: 3, type: invitations, name: '领航奖金池', from: 30, rate: 5, members: 5 },
  { id: 4, type: consumption, name: '满百奖金池', from: 10_000, rate: 3, members: 64 },
  { id: 5, type: consumption, name: '满千奖金池', from: 100_000, rate: 6, members: 12 },
]

/** All of the mall sells many times what one team buys. */
const poolOf = ({ rate }: Pool, { cents }: TeamWeek) => perCent(cents * 20, rate)
const shareOf = (pool: Pool, week: TeamWeek) => Math.floor(poolOf(pool, week) / pool.members)

const spent = (visit: Visit) => sumOf(visit.of(orders).paidBy(visit.user.user_id), ({ price }) => price.total)
const invited = (visit: Visit) => customersOf(visit, 1).length
/** The highest pool of a kind that the member has reached. */
function reached(visit: Visit, type: 0 | 1) {
  const count = type === invitations ? invited(visit) : spent(visit)
  return pools.findLast((pool) => pool.type === type && count >= pool.from)
}

function dividendsOf(visit: Visit) {
  return teamWeeksOf(visit)
    .filter(({ isSettled }) => isSettled)
    .flatMap((week) =>
      [reached(visit, invitations), reached(visit, consumption)].flatMap((pool) =>
        pool ? [{ pool, week, cents: shareOf(pool, week) }] : [],
      ),
    )
}

answer(bonusPoolDividendsApi.getUserInfo, (_, visit) => {
  const dividends = dividendsOf(visit)
  const [running] = teamWeeksOf(visit)
  const paid = (type?: 0 | 1) =>
    priceText(
      sumOf(
        dividends.filter(({ pool }) => type === undefined || pool.type === type),
        ({ cents }) => cents,
      ),
    )
  const expected = [reached(visit, invitations), reached(visit, consumption)].map((pool) =>
    pool && running ? shareOf(pool, running) : 0,
  )
  return {
    is_hide_tab_type0: 0,
    is_hide_tab_type1: 0,
    is_hide_data_type0: 0,
    is_hide_data_type1: 0,
    data: {
      invite_num: invited(visit),
      total_amount: priceText(spent(visit)),
      times_award: priceText(sumOf(expected, (cents) => cents)),
      total_award: paid(),
      pool_type0_award: paid(invitations),
      pool_type1_award: paid(consumption),
    },
  }
})

function conditionOf({ type, from }: Pool) {
  if (type === invitations) return { rule_text: `直推用户满${from}人` }
  return { rule_text: `购买指定商品满${from / 100}元`, show_btn: true, btn_text: '去购买' }
}

answer(bonusPoolDividendsApi.getPoolList, ({ type: asked, ...page }, visit) => {
  const type = asked === invitations ? invitations : consumption
  const [running] = teamWeeksOf(visit)
  const rows = pools
    .filter((pool) => pool.type === type)
    .map((pool) => ({
      id: pool.id,
      name: pool.name,
      grant_money: priceText(running ? poolOf(pool, running) : 0),
      user_num: pool.members,
      one_award: priceText(running ? shareOf(pool, running) : 0),
      rule: [conditionOf(pool)],
    }))
  return { ...paged(rows, page), my_pool: { id: reached(visit, type)?.id } }
})

answer(bonusPoolDividendsApi.getCommissionList, (page, visit) =>
  paged(
    dividendsOf(visit).map(({ pool, week, cents }) => ({
      pool_name: pool.name,
      created_date: timeText(week.endsAt),
      money: priceText(cents),
    })),
    page,
  ),
)

answer(bonusPoolDividendsApi.getGoodsList, (page, visit) =>
  paged(
    visit
      .of(catalogue)
      .search({})
      .filter(({ id }) => id % 3 === 0)
      .map(({ id, gallery, name, price }) => ({
        id,
        cover_pic: gallery[0],
        goods_name: name,
        price: priceText(price),
      })),
    page,
  ),
)
