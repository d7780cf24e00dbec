/*
 * Takes a score shop purchase from preview to payment and serves the shopper's orders afterwards,
 * with cancelling, giving back and rating. Preview and creation both read the request through
 * `readOrder`, so they agree on shop, project, server and discount. Creation then checks opening
 * hours and availability, adds the order to the book and returns its bill. The list and detail
 * answers build on `shopperOrder`.
 */
import { scoreOrderApi, ScoreOrderStatus, type ShopperScoreOrder } from '@/editions/scoreGame/orderApi'
import { ScoreProjectType } from '@/editions/scoreGame/shopApi'
import { cashierApi } from '@/modules/cashier/cashierApi'
import { projectOrderApi, type ScoreOrderRequest } from '@/routes/customAddons/ScoreGame/physicalStore/api'
import { PayType } from '@/utils/api/records/payment'
import { answer, refuse, type Visit } from '../../../engine'
import { priceText, readCents, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { scoreCards } from '../../../stock/money/scoreCards'
import { wallet } from '../../../stock/money/wallet'
import { orderById } from '../../../stock/orders/orderBook'
import {
  returnScoreOrder,
  scoreOrders,
  scoreStatus,
  seatState,
  therapistState,
  type ScoreOrder,
} from '../../../stock/orders/scoreOrders'
import {
  scoreOrderLine,
  scoreOrderPrices,
  scoreOrderRecord,
  servedBy,
} from '../../../stock/orders/scoreReplies'
import { isScoreShopOpen, scoreProject, scoreShop, scoreShopLogo } from '../../../stock/shops/scoreShops'
import { payTypesFor } from '../../trade'

const folder = '/customAddons/ScoreGame/physicalStore'
/**
 * Has the fields that `readOrder` takes from a request. Whether `project_source_id` means a
 * therapist or a device depends on the project's type.
 */
const bought = {
  num: 1,
  shop_id: 1,
  project_id: 1,
  project_source_id: 102,
  device_code: 0,
  location_style: 1,
  address_id: 0,
  latitude: '',
  longitude: '',
}
sample(`${folder}/submit`, { type: 'buy_now', params: JSON.stringify(bought) })
sample(`${folder}/orderList`)
sample(`${folder}/orderDetail`, { id: 1 })
sample(`${folder}/orderDetail`, { id: 2 })
sample(`${folder}/orderComment`, { id: 4 })
const paid = { shop_id: 1, original_goods_price: '168.00', discount_price: '0.00', pay_money: '168.00' }
sample(`${folder}/paySuccess`, { params: JSON.stringify(paid) })
sample(
  `${folder}/paymentFail`,
  { backurl: 'consumerCardRecharge' },
  { openedBy: 'the consumer card’s recharge' },
)

// --- buying ---

/** The consumer card pays nine tenths. */
const discountFor = (cents: number, payType: number | number[] = 0) =>
  [payType].flat().map(Number).includes(PayType.consumerCard) ? Math.round(cents / 10) : 0

/**
 * Turns the ids of a request into stock records. It does not test whether they are free;
 * `checkFree` does that for creation, so a preview still works for a busy therapist.
 */
function readOrder({ data }: ScoreOrderRequest, visit: Visit) {
  const { shop_id, project_id, project_source_id, device_code, pay_type } = data
  const shop = scoreShop(visit, shop_id)
  const project = scoreProject(project_id)
  const { therapists, devices } = shop
  // The type decides which list is searched. The id alone would not tell, as it could occur among
  // both therapists and devices.
  const isServed = project.type === ScoreProjectType.therapist
  const therapist = isServed ? therapists.find(({ id }) => id === project_source_id) : undefined
  const device = isServed ? undefined : devices.find(({ id }) => id === project_source_id)
  // Past this point exactly one of therapist and device is set.
  if (!therapist && !device) refuse('请重新选择服务人员或设备')
  // Without a payment type there is no discount. With the consumer card, 16800 cents give a
  // discount of 1680 and leave 15120 to pay. A list of types gets the discount if it contains the
  // card.
  const discount = discountFor(project.cents, pay_type)
  return { shop, project, therapist, device, seat: device ? device_code : 0, discount }
}

answer(projectOrderApi.preview, (request, visit) => {
  const order = readOrder(request, visit)
  const { shop, project, therapist, discount } = order
  const pay_money = priceText(project.cents - discount)
  // For a device project `card` stays undefined, and so does `secondary_card` in the reply.
  const cards = visit.of(scoreCards)
  // Cards are for what is done by hand.
  const card = therapist && cards.of(visit).find((held) => cards.isUsable(held))
  return {
    total_pay_money: pay_money,
    pay_money,
    group_order_goods: [
      {
        goods: [
          {
            shop_name: shop.name,
            goods_details: [
              {
                cover_pic: project.picture,
                project_name: project.name,
                service_min: project.minutes,
                original_price: priceText(project.cents),
                num: 1,
                ...servedBy(order),
              },
            ],
          },
        ],
        mch_order_info: {
          original_goods_price: priceText(project.cents),
          discount_price: priceText(discount),
          pay_money,
        },
      },
    ],
    secondary_card: card && {
      id: card.id,
      pic_url: `/static${card.card.background}`,
      card_name: card.card.name,
      num: card.left,
    },
  }
})

function checkFree({ shop, therapist, device, seat }: ReturnType<typeof readOrder>, visit: Visit) {
  if (!isScoreShopOpen(shop, visit.mall)) refuse('门店休息中，请在营业时间购买')
  // For a therapist's project there is no device, so `place` is undefined and the seat check below
  // is skipped.
  const place = device?.seats.find(({ code }) => code === seat)
  // State 0 means free; any other state refuses the order.
  if (therapist && therapistState(therapist, visit.mall)) refuse(`${therapist.name}正在忙，请选择其他人`)
  // A seat code the device does not have is treated like a seat in use.
  if (device && (!place || seatState(device, place, visit.mall))) refuse('该号位已被占用，请重新选择')
}

answer(projectOrderApi.create, (request, visit) => {
  const ordered = readOrder(request, visit)
  // Must come before the order is added, or a closed shop or an occupied seat would still end up
  // in the book.
  checkFree(ordered, visit)
  const { card_id, pay_type } = request.data
  const cards = visit.of(scoreCards)
  // Without a card id the order needs a payment type; with a usable card it does not.
  const card = card_id ? cards.own(card_id, visit) : undefined
  if (!card && !pay_type) refuse('请选择支付方式')
  if (card && !cards.isUsable(card)) refuse('该次卡已失效')
  const book = visit.of(scoreOrders)
  const order = book.add({ ...ordered, card }, visit)
  // Comes after the checks and after the order is in the book, so a refused order does not use up
  // the card.
  if (card) cards.use(card)
  return book.bill(order.id, visit)
})

answer(cashierApi.scoreGamePayTypes, ({ pay_money }, visit) => {
  // Starts from the payment types and amounts of the general cashier, then adds the consumer card
  // and its balance, which only this answer appends.
  const { list, wallet: amounts } = payTypesFor(readCents(pay_money), visit)
  const consumerCard = {
    name: '消费卡',
    img: '/static/pay/card.svg',
    pay_type: PayType.consumerCard,
    trade_type: 'default',
    is_wallet: 1,
  }
  const held = visit.of(wallet).holds(visit.user.user_id, 'consumerCard')
  return { list: [...list, consumerCard], wallet: { ...amounts, consumer_card: priceText(held) } }
})

// --- the shopper's orders ---

function shopperOrder(order: ScoreOrder, visit: Visit): ShopperScoreOrder {
  // `remaining_second` is repeated as `remaining_time`, and both price fields show the project's
  // full price, without any discount.
  const line = scoreOrderLine(order, visit.mall)
  const price = priceText(order.project.cents)
  return {
    ...scoreOrderRecord(order, visit),
    goods_num: 1,
    shop_info: { logo_img: scoreShopLogo, shop_name: order.shop.name },
    order_detail: [{ ...line, remaining_time: line.remaining_second, original_price: price, price }],
    is_show_return_button: 1,
  }
}

// The keyword is looked for in one text made of order number, project name and shop name. An empty
// keyword matches everything.
answer(scoreOrderApi.list, ({ keyword = '', ...page }, visit) =>
  paged(
    visit
      .of(scoreOrders)
      .list(visit)
      .filter(({ no, project, shop }) => `${no} ${project.name} ${shop.name}`.includes(keyword))
      .map((order) => shopperOrder(order, visit)),
    page,
  ),
)

answer(scoreOrderApi.detail, ({ order_id }, visit) => {
  const order = visit.of(scoreOrders).own(order_id, visit)
  // Later spreads win, so the price fields and the formatted creation time replace fields of the
  // same name from `shopperOrder`.
  return { ...shopperOrder(order, visit), ...scoreOrderPrices(order), created_at: timeText(order.createdAt) }
})

answer(scoreOrderApi.cancel, ({ id }, visit) => visit.of(scoreOrders).cancel(id, visit))

answer(scoreOrderApi.giveBack, ({ order_id, refuse_desc }, visit) => {
  const order = visit.of(scoreOrders).own(order_id, visit)
  // Asks `scoreStatus` for the current state. Once an order has left the waiting state, the
  // shopper can no longer give it back.
  if (scoreStatus(order, visit.mall) !== ScoreOrderStatus.waiting) refuse('订单已接单，无法退单')
  returnScoreOrder(order, refuse_desc, visit.mall)
  return null
})

// --- ratings ---

answer(projectOrderApi.ratedProjects, ({ order_id }, visit) => {
  const { id, project } = orderById(visit.of(scoreOrders).all, order_id)
  return [
    {
      id,
      goods_id: project.id,
      goods_name: project.name,
      pic_url: project.picture,
      attr: `${project.minutes}分钟`,
    },
  ]
})

answer(projectOrderApi.rate, ({ order_id }, visit) => {
  const order = orderById(visit.of(scoreOrders).all, order_id)
  const { user_id } = visit.user
  // `ratedBy` is missing until the first rating, hence the optional call here and the empty
  // fallback below. Storing the user id is what makes a second attempt fail.
  if (order.ratedBy?.includes(user_id)) refuse('您已评价过该订单')
  order.ratedBy = [...(order.ratedBy ?? []), user_id]
  return null
})
