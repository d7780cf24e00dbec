/*
 * Serves the trading of type 4 points, either with a city's centre or between two members, and the
 * applications and settings of centres. Both sorts of trade live in petTrades: sell and buy place
 * them, and later calls first fetch the trade through own and then let the store pay, agree,
 * refuse or cancel. The stage of a trade is turned into a separate status for each side, and
 * record holds the fields both sorts share. Applications wait in wishes until the mall's callback
 * approves them and adds a centre to the store's list.
 */
import { ApplyStatus, loveMallApiMap } from '@/routes/plugins4/LoveMall/api'
import { picturesOf } from '@/routes/plugins4/LoveMall/tradeParts'
import {
  CentreTradeType,
  MemberTradeType,
  type CentreApplication,
  type TradeOrder,
} from '@/routes/plugins4/LoveMall/trades'
import { BuyerStatus, SellerStatus, tradeCancelled } from '@/routes/plugins4/LoveMall/tradeStages'
import { answer, refuse, slice, type Visit } from '../../../engine'
import { priceText, readCents, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { checkPayPassword } from '../../../stock/money/payPassword'
import { petAccount, petHolds, petPoints, petPrices } from '../../../stock/money/petPoints'
import { petTrades, type PetTrade } from '../../../stock/orders/petTrades'
import { demoPeople, people } from '../../../stock/people/people'

const folder = '/plugins4/LoveMall'
sample(`${folder}/trading-center`)
sample(`${folder}/sell`)
sample(`${folder}/sell`, { id: 1 })
sample(`${folder}/buy`, { id: 1 })
sample(`${folder}/order-list`)
// To review, refused and bought.
for (const order_id of [2, 3, 14]) sample(`${folder}/order-info`, { order_id })
sample(`${folder}/bind-buy`, { order_id: 13 })
sample(`${folder}/sellto-shareholding`)
sample(`${folder}/trade-setting`, {}, { as: 'promoter' })
sample(`${folder}/apply-trading`, {}, { as: 'newcomer' })
sample(`${folder}/apply-trading`)
sample(`${folder}/trade-record`)
// On sale, to review, to pay, and paid.
for (const order_id of [19, 20, 23, 24]) sample(`${folder}/trade-record-detail`, { order_id })
sample(`${folder}/upload-pay`, { order_id: 24 })

/** How each stage stands for the seller and for the buyer. */
const statuses = {
  open: [SellerStatus.selling, BuyerStatus.unpaid],
  reviewing: [SellerStatus.reviewing, BuyerStatus.reviewing],
  done: [SellerStatus.done, BuyerStatus.done],
  closed: [SellerStatus.closed, BuyerStatus.lapsed],
  refused: [SellerStatus.refused, BuyerStatus.refused],
  cancelled: [SellerStatus.closed, BuyerStatus.lapsed],
} as const

/**
 * Picks four fields by name, so the rest of the user record stays out of the answer.
 */
function partnerOf(userId: number, visit: Visit) {
  const { user_id, nickname, mobile, avatar_url } = visit.of(people).byId(userId) ?? refuse('用户不存在')
  return { user_id, nickname, mobile, avatar_url }
}

function record(trade: PetTrade, visit: Visit): TradeOrder {
  // The first entry of each pair is the seller's status and the second the buyer's. A new stage
  // needs a pair in the table before a trade may enter it.
  const [seller_order_status, buyer_order_status] = statuses[trade.stage]
  // Amount and price are both in hundredths, so their product is divided by 100 once: 1050 at 320
  // gives 3360, that is 10.50 at 3.20 for 33.60.
  return {
    id: trade.id,
    order_sn: `TZ${String(trade.id).padStart(10, '0')}`,
    num: priceText(trade.amount),
    price: priceText(trade.price),
    seller_income_price: priceText(Math.round((trade.amount * trade.price) / 100)),
    created_at: timeText(trade.time),
    seller: partnerOf(trade.sellerId, visit),
    buyer: partnerOf(trade.buyerId, visit),
    seller_order_status,
    buyer_order_status,
    refuse_reason: trade.reason,
  }
}

/**
 * Whoever is not the seller is treated as the buyer below, so the trade passed in should be one
 * the visitor takes part in.
 */
const sells = ({ sellerId }: PetTrade, { user }: Visit) => sellerId === user.user_id

/**
 * Closed and cancelled trades share one pair of statuses, so order_status is what tells a
 * cancelled one apart.
 */
const atCentre = (trade: PetTrade, visit: Visit) => ({
  ...record(trade, visit),
  type: sells(trade, visit) ? CentreTradeType.sale : CentreTradeType.purchase,
  order_status: trade.stage === 'cancelled' ? tradeCancelled : 1,
  exchange_name: trade.centre?.name,
})

/**
 * Pictures travel as one text joined by commas. With no receipts that text is empty and is turned
 * into undefined, while an empty payment stays an empty text.
 */
const betweenMembers = (trade: PetTrade, visit: Visit) => ({
  ...record(trade, visit),
  type: sells(trade, visit) ? MemberTradeType.sale : MemberTradeType.purchase,
  payment_link_img: trade.payment.join(),
  receipts_link_img: trade.receipts.join() || undefined,
  pay_ways: trade.ways,
})

/**
 * Side 0 compares the seller's status and side 1 the buyer's. A status of zero, an empty text or
 * anything that is not a number keeps every row. Asking side 1 for lapsed returns both closed and
 * cancelled trades.
 */
const inStatus = (rows: PetTrade[], side: 0 | 1, status: number | string = 0) =>
  rows.filter(({ stage }) => !Number(status) || statuses[stage][side] === Number(status))

// --- at the centres of cities ---

answer(loveMallApiMap.nearExchange, ({ city }, visit) => {
  const centre =
    visit.of(petTrades).centres.find((one) => one.city === city) ?? refuse('当前城市暂无通证中心')
  // The stock shown for the centre is what its owner holds in account 4; a centre has no balance
  // of its own here.
  const { ownerId, province, prices } = centre
  return {
    id: centre.id,
    user_id: ownerId,
    mobile: centre.mobile,
    region: { province, city },
    exchange_name: centre.name,
    transaction_price: {
      green_point_price: priceText(prices.greenPoint),
      tong_securities_price: priceText(prices.security),
    },
    userinfo: { avatar_url: partnerOf(ownerId, visit).avatar_url },
    existing_tong_securities: priceText(visit.of(petPoints).holds(ownerId, petAccount(4))),
  }
})

/**
 * A percentage, while the share rate below is a fraction. The terms page and the calls that charge
 * read the same two constants, so they change together.
 */
const feePercent = 2
const shareRate = 0.5

answer(loveMallApiMap.sellTerms, ({ id }, visit) => {
  const trades = visit.of(petTrades)
  // With an id the price is the one that centre has set, otherwise the common one. Of the password
  // only its existence is told.
  return {
    tong_securities: priceText(petHolds(4, visit)),
    tong_securities_price: priceText(id ? trades.centre(id).prices.security : petPrices.security),
    handling_fee: feePercent,
    sharehold_rate: shareRate,
    pay_ways: trades.lastWays(visit.user.user_id),
    pay_password_status: 1,
    is_setting_pay_password: visit.user.payPassword ? 1 : 0,
  }
})

answer(loveMallApiMap.sell, ({ id, num, pay_ways: ways, pay_password = '' }, visit) => {
  checkPayPassword(pay_password, visit)
  // Checked before anything is placed, because the buyer needs to know where to send the money.
  if (!ways.length) refuse('请填写收款方式')
  const trades = visit.of(petTrades)
  const { user_id: sellerId } = visit.user
  // Without an id there is no centre, and the trade is one between members.
  const centre = id ? trades.centre(id) : undefined
  const amount = readCents(num)
  // Rounds up, so a part of a cent goes to the fee: 1025 at 2 percent is 20.5 and costs 21.
  const fee = Math.ceil((amount * feePercent) / 100)
  visit.msg = '已提交售卖'
  // This is the store's own method and gives just an id; the partnerOf above builds the details of
  // a person. The buyer is chosen now because a trade is placed with both sides known.
  const buyerId = trades.partnerOf(sellerId, centre)
  return { order_id: trades.place({ centre, sellerId, buyerId, amount, fee, ways }).id }
})

answer(loveMallApiMap.sellToShareholding, ({ num, pay_password = '' }, visit) => {
  checkPayPassword(pay_password, visit)
  const amount = readCents(num)
  // The negation also turns away NaN, which is neither above nor below zero.
  if (!(amount > 0)) refuse('请输入正确的数量')
  const { user_id: userId } = visit.user
  const points = visit.of(petPoints)
  points.debit(userId, petAccount(4), amount, '转为股权基金')
  // Half of what was taken arrives, and the odd cent is dropped: 1001 becomes 500.
  points.credit(userId, petAccount(6), Math.floor(amount * shareRate), '通证转入')
  return null
})

answer(loveMallApiMap.buyTerms, ({ id }, visit) => {
  const { name, ownerId, prices } = visit.of(petTrades).centre(id)
  return {
    exchange_name: name,
    existing_tong_securities: priceText(visit.of(petPoints).holds(ownerId, petAccount(4))),
    tong_securities_price: priceText(prices.security),
  }
})

answer(loveMallApiMap.buy, ({ id, num }, visit) => {
  const trades = visit.of(petTrades)
  const centre = trades.centre(id)
  const { user_id: buyerId } = visit.user
  // The owner would otherwise be seller and buyer of one trade, and sells could show only the
  // selling side.
  if (centre.ownerId === buyerId) refuse('不能在自己的通证中心购买')
  // Prefers the payment ways the owner used last and falls back on waysOf when there are none.
  const ways = trades.lastWays(centre.ownerId) ?? trades.waysOf(centre.ownerId)
  visit.msg = '下单成功，请尽快付款'
  // The buyer pays no handling fee; only a sale started through the sell call carries one.
  const offer = { centre, sellerId: centre.ownerId, buyerId, amount: readCents(num), fee: 0, ways }
  return { order_id: trades.place(offer).id }
})

answer(loveMallApiMap.orderList, ({ type, status, ...page }, visit) => {
  const isSale = type === 'sell'
  // The final argument asks for trades at centres, where userOrderList passes false for those
  // between members. The field chosen here and the side given to inStatus must name the same role.
  const own = visit.of(petTrades).list(visit, isSale ? 'sellerId' : 'buyerId', true)
  const rows = inStatus(own, isSale ? 0 : 1, status)
  // Pages first and shapes afterwards, so people are looked up just for the rows shown.
  return { list: paged(rows, page).list.map((trade) => atCentre(trade, visit)) }
})

answer(loveMallApiMap.orderInfo, ({ order_id }, visit) => {
  // No role is named, so the seller and the buyer can both open it. Calls that act on a trade name
  // the one side allowed to do so.
  const trade = visit.of(petTrades).own(order_id, visit)
  return { ...atCentre(trade, visit), payment_link_img: trade.payment.join() }
})

answer(loveMallApiMap.myExchangeOrderDetail, ({ order_id }, visit) => {
  const trades = visit.of(petTrades)
  const trade = trades.own(order_id, visit, 'buyerId')
  // Here the payment pictures replace nothing but go out as a list, whereas orderInfo sends them
  // as one joined text.
  return {
    ...atCentre(trade, visit),
    payment_link_img: trade.payment,
    pay_ways: trade.ways,
    surplus_second: trades.secondsToPay(trade),
  }
})

answer(loveMallApiMap.exchangeAddPic, ({ order_id, payment_link_img }, visit) => {
  const trades = visit.of(petTrades)
  // Hands over the new pictures alone; userAddPic passes the earlier ones along with them.
  trades.pay(trades.own(order_id, visit, 'buyerId'), picturesOf(payment_link_img))
  return (visit.msg = '上传成功')
})

// --- between members ---

answer(loveMallApiMap.userOrderList, (query, visit) => {
  const { type, seller_order_status, buyer_order_status, ...page } = query
  const isSale = type === MemberTradeType.sale
  const own = visit.of(petTrades).list(visit, isSale ? 'sellerId' : 'buyerId', false)
  // The query has a status field for each side, and only the one belonging to the visitor's role
  // in this list counts.
  const rows = isSale ? inStatus(own, 0, seller_order_status) : inStatus(own, 1, buyer_order_status)
  return { list: paged(rows, page).list.map((trade) => betweenMembers(trade, visit)) }
})

answer(loveMallApiMap.userOrderDetail, ({ order_id }, visit) =>
  betweenMembers(visit.of(petTrades).own(order_id, visit), visit),
)

answer(loveMallApiMap.userAddPic, ({ order_id, payment_link_img }, visit) => {
  const trades = visit.of(petTrades)
  const trade = trades.own(order_id, visit, 'buyerId')
  trades.pay(trade, [...trade.payment, ...picturesOf(payment_link_img)])
  return '付款截图已提交'
})

answer(loveMallApiMap.uploadPay, ({ order_id, receipts_link_img }, visit) => {
  const trade = visit.of(petTrades).own(order_id, visit, 'buyerId')
  // Adds to the trade's own list in place and leaves its stage as it was.
  trade.receipts.push(...picturesOf(receipts_link_img))
  return '转账回单已上传'
})

answer(loveMallApiMap.userOrderCancel, ({ order_id }, visit) => {
  const trades = visit.of(petTrades)
  // Only the seller may withdraw, so own looks the trade up by seller before cancel sees it.
  trades.cancel(trades.own(order_id, visit, 'sellerId'))
  visit.msg = '售卖已取消'
  return null
})

// --- what both kinds share ---

for (const call of [loveMallApiMap.confimOrderPic, loveMallApiMap.userOrderAgreeBuy])
  answer(call, ({ order_id }, visit) => {
    const trades = visit.of(petTrades)
    // One handler serves both calls, because approval falls to the seller whether the trade is at
    // a centre or between members.
    trades.agree(trades.own(order_id, visit, 'sellerId'))
    visit.msg = '审核已通过'
    return null
  })

for (const call of [loveMallApiMap.refuseBuy, loveMallApiMap.userOrderRefuseBuy])
  answer(call, ({ order_id, refuse_reason }, visit) => {
    const trades = visit.of(petTrades)
    // The reason is handed to the store with the trade; record shows the trade's reason to both
    // sides.
    trades.refuse(trades.own(order_id, visit, 'sellerId'), refuse_reason)
    visit.msg = '已驳回'
    return null
  })

// --- who owns a centre ---

interface Wish {
  /**
   * One of the ApplyStatus values, changed in place once the application is approved.
   */
  status: number
  form: CentreApplication
  reason?: string
}

/** The shopper was refused, and the newcomer has never applied. */
const wishes = slice(() => {
  const { user_id, mobile } = demoPeople.shopper
  const form = {
    province: '江苏省',
    city: '南京市',
    exchange_name: '秦淮通证中心',
    name: '林小满',
    mobile,
    note: '',
  }
  // Keyed by user, so a person has one application at a time and a new one takes the place of the
  // old.
  return new Map<number, Wish>([[user_id, { status: ApplyStatus.refused, form, reason: '请补充经营计划' }]])
})

answer(loveMallApiMap.centreStanding, (_, visit) => {
  // Owning a centre outweighs any stored application, so such a visitor is told approved without
  // the form.
  if (visit.of(petTrades).centreOf(visit)) return { status: ApplyStatus.approved }
  // Someone who never applied gets a status alone; the form is then undefined and so is applyInfo.
  const { status, form, reason } = visit.of(wishes).get(visit.user.user_id) ?? { status: ApplyStatus.none }
  return { status, applyInfo: form && { ...form, reason } }
})

answer(loveMallApiMap.applyCentre, (form, visit) => {
  const { centres } = visit.of(petTrades)
  const { user_id: ownerId } = visit.user
  const { province, city, exchange_name: name, mobile } = form
  if (!city || !name || !mobile) refuse('请填写完整的申请信息')
  if (centres.some((centre) => centre.city === city)) refuse('该城市已有通证中心')
  // Only a waiting application blocks another, so a refused person can apply again.
  if (visit.of(wishes).get(ownerId)?.status === ApplyStatus.waiting) refuse('您已提交过申请')
  // The map and the callback below hold this same object, so approving it there changes what
  // centreStanding reads.
  const wish: Wish = { status: ApplyStatus.waiting, form }
  visit.of(wishes).set(ownerId, wish)
  visit.mall.review(() => {
    wish.status = ApplyStatus.approved
    // The prices are copied so that the new centre does not share one object with the common
    // prices.
    centres.push({ id: visit.mall.nextId(), ownerId, province, city, name, mobile, prices: { ...petPrices } })
  })
  return null
})

/**
 * Returns the stored centre itself, not a copy, which lets saveCentreSetting write straight to it.
 */
const ownCentre = (visit: Visit) => visit.of(petTrades).centreOf(visit) ?? refuse('您还没有通证中心')

answer(loveMallApiMap.centreSetting, (_, visit) => {
  const { name, mobile, prices } = ownCentre(visit)
  return {
    exchange_name: name,
    mobile,
    green_point_price: priceText(prices.greenPoint),
    tong_securities_price: priceText(prices.security),
  }
})

answer(loveMallApiMap.saveCentreSetting, (setting, visit) => {
  const prices = {
    greenPoint: readCents(setting.green_point_price),
    security: readCents(setting.tong_securities_price),
  }
  // Both prices are checked before the centre is touched, so a bad entry, NaN included, changes
  // nothing.
  if (!(prices.greenPoint > 0 && prices.security > 0)) refuse('请输入正确的价格')
  Object.assign(ownCentre(visit), { name: setting.exchange_name, mobile: setting.mobile, prices })
  visit.msg = '保存成功'
  return null
})
