import { cloudStockApi, type StockGoods } from '@/editions/cloudStock/api'
import { batchReductionHint, reductionHint, replenishTotal } from '@/editions/cloudStock/replenishment'
import { addressText } from '@/modules/account/addresses'
import { addonOrderApi } from '@/routes/plugins7/editAddress/api'
import { PickUpStatus, StockKind, type StockOrder, type StockRow } from '@/utils/api/records/cloudStock'
import { answer, refuse, type Visit } from '../../engine'
import { priceText, readCents, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { SeededRandom } from '../../engine/random'
import { sample } from '../../engine/samples'
import { addresses } from '../../stock/people/addresses'
import { cloudGoods, cloudStock, type PickUp, type StockLine } from '../../stock/orders/cloudStock'
import { catalogue } from '../../stock/goods/goods'
import { orderById } from '../../stock/orders/orderBook'
import { deliveryAddress } from '../../stock/orders/orderReplies'
import { checkPayPassword } from '../../stock/money/payPassword'
import { bills } from '../../stock/money/bills'
import { levelName, stockAgents } from '../../stock/people/stockAgents'
import { perCent, sumOf } from '../../stock/people/teamOrders'
import './CloudStock/agents'
import { stockMoney } from './CloudStock/ledgers'

const folder = '/plugins/CloudStock'

sample(`${folder}/myInventory`)
sample(`${folder}/replenish`, { goods_id: 3, show_profit: 1 })
sample(`${folder}/repairUpGoodsPay`, { goods_id: 3, num: 12 })
sample(`${folder}/replenish_order_detail`, { trade_id: 1 })
sample(`${folder}/replenish_order_detail`, { batch_order_id: 2 })
sample(`${folder}/deliverySuccess`, { type: 'replenish_s' })
sample(`${folder}/deliverySuccess`, { type: 'replenish_f' })
sample(`${folder}/pickUpGoods`, { goods_id: 3 })
sample(`${folder}/pickUpGoodsPay`, { goods_id: 3, num: 2 })
sample(`${folder}/extractGoods`)

// --- what an agent holds ---

const reduction = {
  is_enable_rand_fee: 1,
  condition: [
    { total_price: 500, rand_max: 5 },
    { total_price: 5000, rand_max: 30 },
  ],
}

/** What an agent pays, in per cent of the shop's price: less from eleven pieces on. */
const share = { few: 60, many: 55 }

const monthlyQuota = 200

/** How many pieces an agent may still buy this month. */
function quotaLeft(visit: Visit) {
  const monthOf = (at: number) => timeText(at).slice(0, 7)
  const bought = visit
    .of(cloudStock)
    .replenishments.filter(
      ({ userId, paidAt }) =>
        userId === visit.user.user_id && paidAt && monthOf(paidAt) === monthOf(visit.now),
    )
    .flatMap(({ lines }) => lines)
  return Math.max(0, monthlyQuota - sumOf(bought, ({ count }) => count))
}

function stockGoods(goodsId: number, visit: Visit): StockGoods {
  // What agents pay is for their eyes.
  if (!visit.guest) refuse('请先登录', -1000)
  const goods = visit.of(catalogue).find(goodsId)
  // Some goods are sold out at the mall, and can't be bought for the cloud either.
  const costs = goods.state === 'sold out' ? 0 : perCent(goods.price, share.few)
  const isByRange = goods.id % 2
  return {
    goods_id: goods.id,
    goods_name: goods.name,
    cover_pic: goods.gallery[0],
    replenish_price: priceText(costs),
    profit: priceText(costs && goods.price - costs),
    min_replenish: goods.id === 24 ? 5 : 0,
    is_take_by_range: isByRange,
    replenish_price_list: isByRange
      ? [
          { start_num: '', end_num: 10, price: priceText(costs) },
          { start_num: 11, end_num: 200, price: priceText(perCent(goods.price, share.many)) },
        ]
      : [],
    is_allow_fill: goods.id === 14 ? 0 : 1,
    pick_number_limit: 20,
    give_text: goods.id === 3 ? '每补货满20件，赠送试饮装1盒' : '',
    config: { is_allow_select_user_allocation: 1 },
    ...reduction,
  }
}

/** Goods with what an agent holds of them. */
function stockRow(goodsId: number, visit: Visit): StockRow {
  const { goods_id, goods_name, cover_pic, replenish_price, profit, min_replenish } = stockGoods(
    goodsId,
    visit,
  )
  const held = visit.of(cloudStock).shelf(visit.user.user_id).get(goods_id) ?? 0
  return {
    goods_id,
    goods_name,
    cover_pic,
    agent_stock: held,
    is_mine: held ? 1 : 0,
    replenish_price,
    pirce: priceText(visit.of(catalogue).find(goods_id).price),
    profit,
    weight: '0.50',
    min_replenish,
    month_quota: monthlyQuota,
    remaining_quantity: quotaLeft(visit),
    pre_sale_quantity: 0,
  }
}

answer(cloudStockApi.settings, (_, visit) => ({
  ...reduction,
  ...stockMoney(visit),
  is_show_cloud_stock_partition: 1,
  is_hide_batch_fill: 0,
  is_hide_batch_offline: 0,
  my_cloud_stock: [
    { code: 'replenish', name: '补货', is_show: 1 },
    { code: 'distribution', name: '云仓配货', is_show: 1 },
    { code: 'pick_up_goods', name: '提货到线下', is_show: 1 },
    { code: 'inventory_details', name: '明细', is_show: 1 },
  ],
  my_cloud_stock_goods_btn: [
    { code: 'purchase_price', name: '进货价', is_show: 1 },
    { code: 'suggested_retail_price', name: '建议零售价', is_show: 1 },
    { code: 'my_profit', name: '利润', is_show: 1 },
    { code: 'presale_quantity', name: '预售数量', is_show: 0 },
  ],
  agreement_content: '<p>配货后商品归对方所有，不能撤回。请先核对对方的身份和数量。</p>',
}))

/** All goods, unless one kind is asked for. */
function idsOf(kind: number) {
  const { repurchase, upgradeGift } = cloudGoods
  if (kind === StockKind.repurchase) return repurchase
  return kind === StockKind.upgradeGift ? upgradeGift : [...repurchase, ...upgradeGift]
}

answer(cloudStockApi.InventoryList, ({ type, ...page }, visit) => {
  const ids = idsOf(Number(type))
  const { list, page_count } = paged(
    ids.map((id) => stockRow(id, visit)),
    page,
  )
  const agent = visit.of(stockAgents).byId(visit.user.user_id)
  const level_name = agent ? levelName(agent) : ''
  return {
    list: { list, page_count, count: ids.length },
    all_stock: visit.of(cloudStock).total(visit.user.user_id),
    level_desc: {
      level_name,
      text: [level_name, `本月还可进货${quotaLeft(visit)}件`].filter(Boolean).join('：'),
    },
    is_enable_cloud: 1,
  }
})

answer(cloudStockApi.goods, ({ goods_id }, visit) => stockGoods(goods_id, visit))

// --- the carts ---

function setCart(
  cart: 'fill' | 'pickUp',
  { goods_id, num }: { goods_id: number; num: number },
  visit: Visit,
) {
  const { user_id } = visit.user
  const stock = visit.of(cloudStock)
  if (!(Number.isInteger(num) && num >= 0)) refuse('请填写正确的数量')
  if (cart === 'pickUp' && num > (stock.shelf(user_id).get(goods_id) ?? 0)) refuse('库存不足')
  if (num) stock.shelf(user_id, cart).set(goods_id, num)
  else stock.shelf(user_id, cart).delete(goods_id)
  return null
}

const cartLines = (lines: readonly StockLine[]) =>
  lines.map(({ goodsId, count }) => ({ goods_id: goodsId, num: count }))

/** The single goods item of an order, else what lies in the cart. */
const ordered = ({ goods_id, number = 0 }: StockOrder, cart: 'fill' | 'pickUp', visit: Visit) =>
  goods_id ? [{ goodsId: goods_id, count: number }] : visit.of(cloudStock).linesOf(visit.user.user_id, cart)

function priced(lines: readonly StockLine[], visit: Visit) {
  return lines.map((line) => {
    const goods = stockGoods(line.goodsId, visit)
    return { ...line, goods, cents: readCents(replenishTotal(goods, line.count)) }
  })
}
const totalOf = (lines: readonly StockLine[], visit: Visit) =>
  priceText(sumOf(priced(lines, visit), (line) => line.cents))

answer(cloudStockApi.fillCart, (_, visit) => {
  const lines = ordered({ addr_id: 0 }, 'fill', visit)
  return { cart_list: cartLines(lines), replenish_price: totalOf(lines, visit) }
})
answer(cloudStockApi.setFillCart, (line, visit) => setCart('fill', line, visit))
answer(cloudStockApi.pickUpCart, (_, visit) => ({
  cart_list: cartLines(ordered({ addr_id: 0 }, 'pickUp', visit)),
  cart_count: { unit: 1, is_enable_order_num_limit: 1, limit_num: 20, unit_text: 'kg' },
}))
answer(cloudStockApi.setPickUpCart, (line, visit) => setCart('pickUp', line, visit))

// --- buying more ---

function buy(lines: readonly StockLine[], payMoney: number | string, takesPart: boolean, visit: Visit) {
  const { user } = visit
  const stock = visit.of(cloudStock)
  if (!lines.length) refuse('请先选择商品')
  const bought = priced(lines, visit)
  for (const { goods, count } of bought) {
    if (!(Number.isInteger(count) && count > 0)) refuse('请填写正确的数量')
    if (!Number(goods.replenish_price)) refuse(`${goods.goods_name}暂不能补货`)
    if (count < (goods.min_replenish ?? 0)) refuse(`${goods.goods_name}最少补货${goods.min_replenish}件`)
  }
  const total = sumOf(bought, (line) => line.cents)
  if (readCents(payMoney) !== total) refuse('价格已变动，请重新提交')
  const [first, second] = reduction.condition
  const most = total >= readCents(second?.total_price ?? 0) ? second?.rand_max : first?.rand_max
  const off = takesPart ? new SeededRandom(total).between(100, readCents(most ?? 1)) : 0
  const bill = visit.of(bills).open(user.user_id, total - off, () => {
    order.paidAt = visit.mall.now()
    for (const line of lines) stock.add(user.user_id, line, 'replenished')
  })
  const { user_id: userId } = user
  const order = { id: bill.id, userId, lines: bought, total, reduction: off, createdAt: visit.now, paidAt: 0 }
  stock.replenishments.push(order)
  return { trade_no: bill.no, trade_id: bill.id, ...(takesPart && { is_enable_rand_fee: 1 }) }
}

answer(cloudStockApi.create, ({ goods_id, number, pay_money }, visit) => {
  const takesPart = Boolean(reductionHint(reduction, pay_money))
  return buy([{ goodsId: goods_id, count: number }], pay_money, takesPart, visit)
})

answer(cloudStockApi.previewFill, (order, visit) => {
  const lines = ordered(order, 'fill', visit)
  const total = totalOf(lines, visit)
  return {
    ...reduction,
    goods_list: priced(lines, visit).map(({ goods, count, cents: sum }) => ({
      goods_info: {
        cover_pic: goods.cover_pic,
        goods_name: goods.goods_name,
        price: priceText(count ? sum / count : 0),
      },
      num: count,
    })),
    marketing: { deduct: { shipping_fee: { money: '0.00' } } },
    total_amount: { replenish_price: total },
    total_pay_money: total,
  }
})

answer(cloudStockApi.batchFill, (order, visit) => {
  checkPayPassword(order.password, visit)
  const { pay_money } = order
  const trade = buy(
    ordered(order, 'fill', visit),
    pay_money,
    Boolean(batchReductionHint(reduction, pay_money)),
    visit,
  )
  if (!order.goods_id) visit.of(cloudStock).shelf(visit.user.user_id, 'fill').clear()
  return { ...trade, batch_order_id: trade.trade_id }
})

function replenished(id: number | string, visit: Visit) {
  const { replenishments } = visit.of(cloudStock)
  const order = orderById(replenishments, id)
  const texts = { created: timeText(order.createdAt), paid: order.paidAt ? timeText(order.paidAt) : '' }
  const amounts = {
    total: priceText(order.total),
    rand_fee: priceText(order.reduction),
    pay_fee: priceText(order.total - order.reduction),
  }
  const lines = order.lines.map(({ goodsId, count, cents: sum }, index) => {
    const { name, gallery } = visit.of(catalogue).find(goodsId)
    return {
      goods: { cover_pic: gallery[0], goods_name: name, price: priceText(sum / count) },
      num: count,
      order_no: `CS${order.id}${index + 1}`,
    }
  })
  return { lines, texts, amounts }
}

answer(cloudStockApi.replenishment, ({ trade_id }, visit) => {
  const { lines, texts, amounts } = replenished(trade_id, visit)
  const { goods, ...line } = lines[0] ?? refuse('订单不存在')
  const { total, ...fees } = amounts
  return { ...goods, ...line, ...fees, order_money: total, created_at: texts.created, pay_time: texts.paid }
})

answer(cloudStockApi.batchReplenishment, ({ batch_order_id }, visit) => {
  const { lines, texts, amounts } = replenished(batch_order_id, visit)
  const { total, ...fees } = amounts
  return {
    list: lines.map((line) => ({ ...line, created_at_text: texts.created })),
    trade: { ...fees, total_fee: total, pay_time_text: texts.paid },
  }
})

// --- having stock sent out ---

/** Larger parcels are sent for nothing. */
const freightOf = (lines: readonly StockLine[]) => (sumOf(lines, ({ count }) => count) >= 10 ? 0 : 800)

answer(cloudStockApi.previewPickUp, (order, visit) => {
  const lines = ordered(order, 'pickUp', visit)
  const freight = priceText(freightOf(lines))
  const priceOf = (id: number) => priceText(visit.of(catalogue).find(id).price)
  return {
    group_order_goods: [
      {
        goods: priced(lines, visit).map(({ goods, count }) => ({
          goods_details: [
            {
              pic_url: goods.cover_pic,
              goods_name: goods.goods_name,
              goods_price: priceOf(goods.goods_id),
              num: count,
            },
          ],
        })),
      },
    ],
    marketing: { deduct: { shipping_fee: { money: freight } } },
    total_pay_money: freight,
    pay_money: freight,
  }
})

/** A bill for the freight; the goods are sent once it is paid. */
function freightBill(order: PickUp, visit: Visit) {
  const { no } = visit.of(bills).open(order.userId, order.cents, () => {
    if (order.status !== PickUpStatus.unpaid) refuse('该提货单无需支付')
    order.status = PickUpStatus.toShip
  })
  return { trade_no: no }
}

answer(cloudStockApi.pickOffline, (request, visit) => {
  checkPayPassword(request.password, visit)
  const { user_id } = visit.user
  const lines = ordered(request, 'pickUp', visit)
  const freight = freightOf(lines)
  if (readCents(request.pay_money) !== freight) refuse('运费已变动，请重新提交')
  const address = request.addr_id
    ? visit.of(addresses).find(user_id, request.addr_id)
    : refuse('请先添加收货地址')
  const order = visit
    .of(cloudStock)
    .send({ userId: user_id, lines, address, remark: request.remark, cents: freight })
  if (!request.goods_id) visit.of(cloudStock).shelf(user_id, 'pickUp').clear()
  visit.msg = '提货单已提交'
  return freightBill(order, visit)
})

answer(cloudStockApi.list, (page, visit) => {
  const { user_id } = visit.user
  const own = visit.of(cloudStock).pickUps.filter(({ userId }) => userId === user_id)
  return {
    ...paged(
      own.map((order) => ({
        id: order.id,
        send_status: order.status,
        created_at: timeText(order.createdAt),
        details: order.lines.map(({ goodsId, count }) => {
          const { name, gallery } = visit.of(catalogue).find(goodsId)
          return { id: goodsId, goods: { cover_pic: gallery[0], goods_name: name }, num: count }
        }),
        name: order.address?.name ?? '',
        mobile: order.address?.mobile ?? '',
        address: order.address ? addressText(order.address) : '',
        remark: order.remark,
      })),
      page,
    ),
    send_status_map: { 0: '待发货', 1: '已发货', 2: '已完成', 3: '待支付', 4: '已取消', 5: '已驳回' },
    is_show_update_address: 0,
  }
})

const ownPickUp = (id: number | string, visit: Visit) =>
  visit.of(cloudStock).ownPickUp(visit.user.user_id, id)

answer(cloudStockApi.confirm, ({ order_id }, visit) => {
  ownPickUp(order_id, visit).status = PickUpStatus.completed
  return null
})
answer(cloudStockApi.cancelPickUp, ({ id }, visit) => {
  visit.of(cloudStock).cancel(ownPickUp(id, visit))
  visit.msg = '提货单已取消，商品已退回云仓'
  return null
})
answer(cloudStockApi.payAgain, ({ order_id }, visit) => {
  const order = ownPickUp(order_id, visit)
  if (order.status !== PickUpStatus.unpaid) refuse('该提货单无需支付')
  return freightBill(order, visit)
})
answer(cloudStockApi.editRemark, ({ id, remark }, visit) => {
  ownPickUp(id, visit).remark = remark
  return null
})

const orderApi = addonOrderApi('cloud-stock/v1/cs-orders')
answer(orderApi.order, ({ id }, visit) => deliveryAddress(ownPickUp(id, visit)))
answer(orderApi.modifyAddress, ({ id, address_id }, visit) => {
  ownPickUp(id, visit).address = visit.of(addresses).find(visit.user.user_id, address_id)
  return null
})
