import { eightOutTwoApi, income } from '@/routes/customAddons1/EightOutTwo/api'
import { answer, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

sample('/customAddons1/EightOutTwo/index', {}, { as: 'promoter' })
sample('/customAddons1/EightOutTwo/earnings_list', {}, { as: 'promoter' })

/** So many orders move the ranking on by one turn. */
const turn = 8
const earned = ({ cents }: TeamOrder) => perCent(cents, 8)
const bonus = rewards(teamOrdersOf, earned)

answer(eightOutTwoApi.centre, (_, visit) => {
  const { user_id, nickname, avatar_url } = visit.user
  const orders = teamOrdersOf(visit)
  const turns = Math.floor(orders.length / turn)
  const { total, settled, unsettled } = bonus.sums(visit)
  return {
    user_id,
    nickname,
    avatar_url,
    times: turns % 3,
    levels: orders.length,
    tigger_level: (turns + 1) * turn,
    total_income: total,
    today_income: priceText(
      sumOf(
        orders.filter(({ at }) => at > visit.now - dayMs),
        earned,
      ),
    ),
    settled_income: settled,
    unsettled_income: unsettled,
  }
})

answer(eightOutTwoApi.places, ({ status, ...page }, visit) => {
  const orders = teamOrdersOf(visit)
  return paged(
    bonus.records(visit, status, { unsettled: 0, settled: 1 }).map(({ buyer, ...order }) => ({
      user_id: buyer.id,
      nickname: buyer.nickname,
      avatar_url: buyer.avatar_url,
      level: orders.length - orders.findIndex(({ no }) => no === order.no),
      goods_name: order.goods_name,
      money: order.price,
      order_no: order.no,
      income: order.isSettled ? order.amount : undefined,
    })),
    page,
  )
})

const ranking = { type: 1, name: '排位收益' }
const fee = { type: 2, name: '技术服务费' }
const feePercent = 5

/** Each reward, and what the mall keeps of it. */
const earningsOf = (visit: Visit) =>
  bonus.records(visit, 1, { unsettled: 0, settled: 1 }).flatMap((order) => {
    const created_at = timeText(order.settlesAt)
    const row = ({ type, name }: typeof ranking) => ({ type, type_text: name, created_at })
    return [
      {
        ...row(fee),
        desc: `订单${order.no}的收益扣除${feePercent}%`,
        money_type: 2,
        commission: priceText(perCent(earned(order), feePercent)),
      },
      {
        ...row(ranking),
        desc: `${order.buyer.nickname}的订单${order.no}`,
        money_type: income,
        commission: order.amount,
      },
    ]
  })

answer(eightOutTwoApi.earnings, ({ month = '', type, ...page }, visit) => ({
  balance_type: [ranking, fee],
  ...paged(
    earningsOf(visit)
      .filter((earning) => earning.created_at.startsWith(month) && (!type || earning.type === type))
      .map(({ type: _type, ...earning }) => earning),
    page,
  ),
}))
