import type { BlindBoxEdition } from '@/editions/blindBox/editions'
import type { BonusLog } from '@/utils/api/blindBox'
import { blindBoxHome } from '../decoration/blindBox'
import { answer, refuse, type Visit } from '../engine'
import { dayMs, priceText, timeText } from '../engine/format'
import { paged } from '../engine/paging'
import { catalogue, shelfOf, type Goods } from '../stock/goods/goods'
import { goodsRow } from '../stock/goods/goodsReplies'
import { orders } from '../stock/orders/orders'
import { perCent, sumOf, teamOrdersOf } from '../stock/people/teamOrders'

/** A purchase pays its buyer this often, once a week. */
const payouts = 6
const weekMs = 7 * dayMs
const bonusRate = 2

/** Small things make a good surprise. */
const categories = [
  { id: 7, name: '文具盲盒' },
  { id: 1, name: '茶香盲盒' },
  { id: 5, name: '护肤盲盒' },
]

interface Purchase {
  no: string
  at: number
  cents: number
  type: BonusLog['type']
}

const timesPaid = ({ at }: Purchase, now: number) => Math.min(payouts, Math.floor((now - at) / weekMs))
const bonusOf = ({ cents }: Purchase) => perCent(cents, bonusRate)

const isBox = (goods: Goods) => categories.some(({ id }) => id === shelfOf(goods))

/** The boxes that somebody has bought at their own price. */
function ownPurchases(visit: Visit): Purchase[] {
  return visit
    .of(orders)
    .paidBy(visit.user.user_id)
    .filter(({ marketingType, isService }) => !marketingType && !isService)
    .map(({ no, paidAt: at, price }) => {
      const boxes = price.lines.filter(({ goodsId }) => isBox(visit.of(catalogue).find(goodsId)))
      return { no, at, cents: sumOf(boxes, ({ price: each, count }) => each * count), type: 'own' }
    })
    .filter(({ cents }) => cents)
}

const teamPurchases = (visit: Visit) =>
  teamOrdersOf(visit).map(({ no, at, cents }, place): Purchase => ({
    no,
    at,
    cents,
    type: place % 5 === 3 ? 't' : 'x',
  }))

export function answerBlindBoxes({ api }: BlindBoxEdition, name: string, folder: string) {
  const logsOf = (visit: Visit) =>
    [...ownPurchases(visit), ...teamPurchases(visit)]
      .toSorted((one, other) => other.at - one.at)
      .map((order, place) => ({ order, id: place + 1 }))

  answer(api.diyIndex, (_, visit) => ({ content: JSON.stringify(blindBoxHome(visit, name, folder)) }))
  answer(api.category, () => ({ list: [{ id: 0, name: '全部' }, ...categories] }))
  answer(api.goodsList, ({ cate_id, keyword, ...page }, visit) => {
    const found = visit
      .of(catalogue)
      .search({ keyword, categoryId: cate_id || 0 })
      .filter(isBox)
    return paged(
      found.map((goods) => ({ goods: goodsRow(goods, visit) })),
      page,
    )
  })
  answer(api.notice, () => ({
    content:
      '<p>一、每笔盲盒订单按贡献值参与分红，每周一次，共六次。</p><p>二、直推好友下单或拉新，同样计入您的贡献值。</p>',
  }))

  answer(api.userInfo, (_, visit) => {
    const bought = logsOf(visit).map(({ order }) => order)
    const paid = sumOf(bought, (order) => bonusOf(order) * timesPaid(order, visit.now))
    return {
      total_commission: priceText(paid),
      frozen_commission: priceText(sumOf(bought, bonusOf) * payouts - paid),
      promotion_money: priceText(sumOf(teamPurchases(visit), ({ cents }) => cents)),
    }
  })
  answer(api.bonusLog, (page, visit) =>
    paged(
      logsOf(visit).map(({ order, id }) => {
        const times = timesPaid(order, visit.now)
        return {
          id,
          order_no: order.no,
          type: order.type,
          contribution: Math.floor(order.cents / 100),
          divided_times: times,
          total_times: payouts,
          divided_money: priceText(bonusOf(order) * times),
          created_at: Math.floor(order.at / 1000),
        }
      }),
      page,
    ),
  )
  answer(api.bonusLogDetail, ({ bonus_log_id, ...page }, visit) => {
    const log = logsOf(visit).find(({ id }) => id === bonus_log_id) ?? refuse('分红记录不存在')
    const { order } = log
    const times = timesPaid(order, visit.now)
    // The next one is on its way.
    const rows = Array.from({ length: Math.min(payouts, times + 1) }, (_, at) => ({
      order_no: order.no,
      is_settlement: at < times ? 1 : 0,
      total_contribution: 12_600 + at * 380,
      contribution: Math.floor(order.cents / 100),
      total_bonus: priceText(bonusOf(order)),
      created_at: timeText(order.at + (at + 1) * weekMs),
    }))
    return paged(rows.reverse(), page)
  })
}
