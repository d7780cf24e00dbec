import {
  cashierOrder,
  payResultApi,
  quickPayApi,
  storeCashierApi,
  type PaidOrder,
} from '@/routes/plugins2/Store/pay/api'
import { answer, type Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { sample } from '../../../engine/samples'
import { bills } from '../../../stock/money/bills'
import { cashierOrders, pointsFor } from '../../../stock/money/cashierOrders'
import { cardStore, cashierPreview, cashierPrice } from '../../../stock/money/cashierPrices'
import { catalogue } from '../../../stock/goods/goods'
import { orders } from '../../../stock/orders/orders'
import { storeById, storeKinds, type Store } from '../../../stock/shops/stores'
import { centsPerPoint } from '../../../stock/money/wallet'
import { asStoreCategory } from './lists'

sample('/plugins2/Store/pay/cashRegister', { store_id: 1 }, { title: '到店买单' })
sample('/plugins2/Store/pay/cashRegister', { store_id: 2, money: '88' })
sample('/plugins2/Store/pay/paysuccess', { payCode: 1 })
sample('/plugins2/Store/pay/paysuccess', { payCode: 1, submitKey: 'Store' })

answer(quickPayApi.scanCode, ({ store_id }, visit) => {
  const { id, name } = storeById(visit.mall, store_id)
  return {
    store_name: name,
    logo_img: `/static/store/${id}.svg`,
    cashier_is_open_discount: id === cardStore ? 1 : 0,
    cashier_goods_complete_direct: id === cardStore ? 1 : 0,
    advertising: {
      is_open: 1,
      type: 1,
      pic: '/static/banner/tea.svg',
      url: visit.webAddress,
    },
  }
})

answer(quickPayApi.cashierPreview, ({ store_id, ...order }, visit) =>
  cashierPreview(order, storeById(visit.mall, store_id), visit),
)

answer(quickPayApi.cashierCreate, ({ store_id, ...order }, visit) => {
  const store = storeById(visit.mall, store_id)
  const price = cashierPrice(order, store, visit)
  const { bill } = visit
    .of(cashierOrders)
    .open(store.id, visit.user.user_id, price, order.user_coupon_id ?? [])
  return { transaction: { trade_no: bill.no, trade_id: bill.id, order_ids: [] }, pay_success_page: '' }
})

answer(storeCashierApi.close, ({ trade_id }, visit) => {
  const book = visit.of(cashierOrders)
  book.close(book.find(trade_id))
  return null
})

answer(storeCashierApi.goods, ({ store_id, attr_ids }, visit) => {
  const store = storeById(visit.mall, store_id)
  const sold = attr_ids.filter(({ goods_id }) => store.goods.some(({ id }) => id === goods_id))
  return sold.map(({ goods_id, attr_id }) => {
    const sku = visit.of(catalogue).sku(goods_id, attr_id)
    return {
      id: sku.id,
      goods_id,
      goods_name: visit.of(catalogue).find(goods_id).name,
      cover_pic: sku.picture,
      attr: sku.label,
      price: priceText(sku.price),
    }
  })
})

// --- how it ended ---

function aboutStore({ id: store_id, name }: Store): PaidOrder {
  return {
    store_id,
    store_name: name,
    logo_img: `/static/store/${store_id}.svg`,
    share_title: `${name}，值得常来`,
  }
}

function paidInCashier(tradeId: string, visit: Visit): PaidOrder | undefined {
  const found = visit.of(cashierOrders).known(tradeId)
  if (!found) return undefined
  const { price, storeId } = found
  return {
    ...aboutStore(storeById(visit.mall, storeId)),
    order_type: cashierOrder,
    pay_money: priceText(found.paidAt ? price.due : 0),
    give_score: found.paidAt ? pointsFor(price) : 0,
    original_goods_price: priceText(price.asked),
    member_price: priceText(price.cardOff),
    ...(price.scoreUsed && {
      score: { num: price.scoreUsed, money: priceText(price.scoreUsed * centsPerPoint) },
    }),
  }
}

answer(payResultApi.order, ({ trade_id }, visit) => {
  const inCashier = paidInCashier(trade_id, visit)
  if (inCashier) return inCashier
  const book = visit.of(orders)
  const bill = visit.of(bills).find(trade_id)
  const made = bill.orderIds.map((id) => book.find(id))
  const sum = (part: 'goods' | 'shipping' | 'scoreUsed' | 'scoreOff') =>
    made.reduce((all, { price }) => all + price[part], 0)
  const storeId = made[0]?.storeId
  return {
    ...(storeId && aboutStore(storeById(visit.mall, storeId))),
    pay_money: priceText(bill.paidAt ? bill.cents : 0),
    original_goods_price: priceText(sum('goods')),
    shipping_money: priceText(sum('shipping')),
    ...(sum('scoreUsed') && { score: { num: sum('scoreUsed'), money: priceText(sum('scoreOff')) } }),
    remaining_seconds: bill.paidAt ? 0 : Math.min(...made.map((order) => book.secondsToPay(order))),
  }
})

answer(payResultApi.categories, () => ({ list: storeKinds.map(asStoreCategory) }))

answer(quickPayApi.getCredit, ({ trade_id }, visit) => {
  const { pay_money } = paidInCashier(trade_id, visit) ?? {}
  if (pay_money !== undefined) return { pay_money, credit_money: '0' }
  const { paidAt, cents } = visit.of(bills).find(trade_id)
  return { pay_money: paidAt ? priceText(cents) : '0', credit_money: '0' }
})
