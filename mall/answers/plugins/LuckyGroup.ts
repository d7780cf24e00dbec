/*
 * Answers the calls of the lucky group pages: home and goods, the member's queued orders, the
 * draws and bonus pool, and the profits from friends' orders. Orders go through one book, which
 * finds the visitor's own order, tells its state and gives the base of each reply. Periods, ranks
 * and pools are worked out from fixed numbers and the row's index. Profits are derived from the
 * team's orders on each call, so no balance is kept here.
 */
import { luckyGroupApi, type LuckyMoney } from '@/routes/plugins/LuckyGroup/api'
import { luckyHome } from '../../decoration/luckyHome'
import { answer, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { campaignGoods } from '../../stock/goods/goodsReplies'
import { orders, type Order } from '../../stock/orders/orders'
import { receiverOf } from '../../stock/people/addresses'
import { friends } from '../../stock/people/people'
import { latestPurchases } from '../../stock/orders/purchases'
import { queuedOrders } from '../../stock/orders/queuedOrders'
import { perCent, teamOrdersOf } from '../../stock/people/teamOrders'

const folder = '/plugins/LuckyGroup'
/**
 * The order book and the samples both count from this number, so the samples open orders 825 and
 * 826 and move along if it changes.
 */
const firstOrder = 821

sample(`${folder}/index`, {}, { title: '幸运拼团' })
sample(`${folder}/productDetail`, { goods_id: 35 })
sample(`${folder}/listDetail`, { id: firstOrder + 5 })
sample(`${folder}/paySuccess`, { order_id: firstOrder + 4 })
sample(`${folder}/myProfit`, {}, { as: 'promoter' })

answer(luckyGroupApi.config, () => ({ text_custom: { join_success_text: '幸运' }, is_show_lunbo: 1 }))

answer(luckyGroupApi.index, (_, visit) => {
  const goods = visit.of(catalogue).search({ sort: 'sales' })
  // Sold out goods go before the cut, so they don't use up any of the eight places.
  const shown = goods.filter(({ state }) => state !== 'sold out').slice(0, 8)
  return { content: JSON.stringify(luckyHome(shown, visit)) }
})

answer(luckyGroupApi.goods, ({ goods_id }, visit) => ({
  ...campaignGoods(visit.of(catalogue).find(goods_id), visit, 'LuckyGroup'),
  coupon_list: [],
}))

// --- the orders ---

const luckyOrders = queuedOrders('LuckyGroup', firstOrder, [35, 12, 3, 8, 5, 27])

/**
 * The book's reply is spread first, so the two fields below win over any of the same name. The
 * count comes from the first line only, and the total is goods plus shipping: 5000 and 800 make
 * 5800 before formatting.
 */
function orderReply(order: Order, visit: Visit) {
  const { goods, shipping } = order.price
  return {
    ...visit.of(luckyOrders).reply(order),
    buy_nums: order.price.lines[0]?.count,
    total_price: priceText(goods + shipping),
  }
}

answer(luckyGroupApi.orders, ({ group_status, ...page }, visit) => {
  const book = visit.of(luckyOrders)
  // The state is asked of the book for each order at the time of the call, not read from the
  // order.
  const own = book
    .ofUser(visit.user.user_id)
    .filter((order) => group_status === '' || book.statusOf(order) === group_status)
  return paged(
    own.map((order) => orderReply(order, visit)),
    page,
  )
})

answer(luckyGroupApi.order, ({ id }, visit) => {
  const order = visit.of(luckyOrders).own(visit, id)
  return { order: orderReply(order, visit), address: order.address && receiverOf(order.address) }
})

answer(luckyGroupApi.toPay, ({ id }, visit) => {
  // The order is looked up as the visitor's own before its id reaches the trade.
  const { no, id: trade_id } = visit.of(orders).openTrade([visit.of(luckyOrders).own(visit, id).id])
  return { trade_no: no, trade_id, rand_rule: [] }
})

answer(luckyGroupApi.result, ({ order_id }, visit) => {
  const book = visit.of(luckyOrders)
  const order = book.own(visit, order_id)
  // The amount shown is the book's total_pay_price, not the total that orderReply works out.
  const { goods, total_pay_price } = book.reply(order)
  return {
    goods_id: order.price.lines[0]?.goodsId ?? 0,
    goods_name: goods?.goods_name ?? '',
    cover_pic: goods?.cover_pic ?? '',
    money: total_pay_price,
    surplus_second: book.secondsLeft(order),
    counts: book.waiting,
    list: latestPurchases(visit)
      .slice(0, 8)
      .map(({ buyer, goods: bought }, id) => ({
        id,
        avatar_url: buyer.avatar_url,
        text: `${buyer.nickname} 参与了 ${bought[0]?.goods_name ?? ''}`,
      })),
  }
})

// --- who was lucky, and what it brings ---

const pictureOf = (index: number) => friends[index % friends.length]?.avatar_url ?? ''

answer(luckyGroupApi.periods, (page) => {
  const rows = Array.from({ length: 26 }, (_, index) => {
    // Every fifth period has no winner, starting with index 3, which is number 23. Index 0 is
    // number 26 with orders "9000,9002". Pictures go by the same indexes and start over when the
    // friends run out.
    const lucky = index % 5 === 3 ? [] : [index, index + 2]
    return {
      number: 26 - index,
      win_order_ids: lucky.map((one) => 9000 + one).join(),
      win_avatar_url: lucky.map(pictureOf),
    }
  })
  return paged(rows, page)
})

answer(luckyGroupApi.rankList, (page) => {
  // Wins and commission fall by a fixed step, so they stay above zero for the first nine friends
  // only: index 8 has 2 wins and 1600 cents.
  const rows = friends.map(({ nickname, avatar_url }, index) => ({
    rank: index + 1,
    user: { nickname, avatar_url },
    win_num: 18 - index * 2,
    pool_commission: priceText(36_000 - index * 4300),
  }))
  return paged(rows, page)
})

/**
 * The current pool, from which the past ones are also counted down.
 */
const poolCents = 268_000

// With visit.guest set, the share is 268000 / 134 = 2000 cents; the 134 stands in two places that
// must change together. The parts given and waiting are 60 and 40 per cent, so they add up to the
// pool.
answer(luckyGroupApi.bonusPool, (_, visit) => ({
  total_bonus: priceText(poolCents),
  in_user_num: 134,
  my_bonus: visit.guest ? priceText(Math.round(poolCents / 134)) : '0.00',
  already_give: priceText(perCent(poolCents, 60)),
  wait_give: priceText(perCent(poolCents, 40)),
}))

answer(luckyGroupApi.pastPools, (page, visit) => {
  const rows = Array.from({ length: 14 }, (_, week) => {
    // Week 0 has 268000 cents for 120 people, 2233 each after rounding. It is dated a week back,
    // so the current pool isn't among the rows.
    const [money, user_num] = [poolCents - week * 9000, 120 - week * 3]
    return {
      created_at: timeText(visit.now - (week + 1) * 7 * dayMs),
      money: priceText(money),
      user_num,
      user_price: priceText(Math.round(money / user_num)),
    }
  })
  return paged(rows, page)
})

/** What each purchase of a member's friends brings, by account. */
const shares: Record<LuckyMoney, number> = { balance: 3, score: 10, commission: 5 }

/**
 * The share is a percentage of the order: 10000 cents bring 300 to balance, 1000 to score and 500
 * to commission. Ids are given before any filter, so a row keeps its id in both the settled and
 * the unsettled list.
 */
function profits(visit: Visit, account: LuckyMoney) {
  return teamOrdersOf(visit).map(({ no, at, cents, isSettled, buyer }, id) => ({
    id,
    isSettled,
    cents: perCent(cents, shares[account]),
    desc: `${buyer.nickname} 参团奖励`,
    order_no: no,
    created_at: timeText(at),
  }))
}

/**
 * Adds up whole cents and formats once at the end, so no rounding of single rows creeps in.
 */
function sumOf(visit: Visit, account: LuckyMoney, settled: boolean) {
  const rows = profits(visit, account).filter(({ isSettled }) => isSettled === settled)
  return priceText(rows.reduce((sum, { cents }) => sum + cents, 0))
}

// Only the commission also shows its unsettled part.
answer(luckyGroupApi.userDetail, (_, visit) => {
  const { user_id: id, nickname, avatar_url } = visit.user
  return {
    user: { id, nickname, avatar_url },
    balance: sumOf(visit, 'balance', true),
    score: sumOf(visit, 'score', true),
    commission: sumOf(visit, 'commission', true),
    frozen_commission: sumOf(visit, 'commission', false),
  }
})

// "finish" asks for settled rows and anything else for unsettled ones. The rows are those that the
// sums of the member's page are made of, so list and sum agree.
answer(luckyGroupApi.myProfitList, ({ send_type, money_type, ...page }, visit) =>
  paged(
    profits(visit, money_type)
      .filter(({ isSettled }) => isSettled === (send_type === 'finish'))
      .map(({ id, desc, order_no, created_at, cents }) => ({
        id,
        desc,
        order_no,
        created_at,
        money: priceText(cents),
      })),
    page,
  ),
)

answer(luckyGroupApi.rules, () => ({
  content: [
    '<p>一、下单付款后进入排队，人满即成团。</p>',
    '<p>二、每期从团内抽出幸运用户，商品48小时内发货；其余用户原路退款并获得奖励。</p>',
    '<p>三、每期订单的一部分进入奖金池，由参与者瓜分。</p>',
  ].join(''),
}))

// The text promises balance, points and income, the three accounts that shares has rates for; keep
// the two in step.
answer(luckyGroupApi.extension, () => ({
  content: '<p>把拼团分享给好友，好友参团后你将获得余额、积分与收入奖励，可在“我的收益”查看。</p>',
}))
