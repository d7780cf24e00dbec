/*
 * Lets a buyer pay a merchant directly: a preview prices the order, create prices it again and
 * opens a bill, and close ends that bill by its trade id. Both pricing steps build the payee the
 * same way, which keeps the previewed and the billed sum on the same basis.
 */
import { merchantCashierApi } from '@/routes/plugins/Mch/api'
import { answer, type Visit } from '../../../engine'
import { sample } from '../../../engine/samples'
import { cashierOrders } from '../../../stock/money/cashierOrders'
import { cashierPreview, cashierPrice, type Payee } from '../../../stock/money/cashierPrices'
import { catalogue } from '../../../stock/goods/goods'
import { tenant } from '../../../stock/shops/merchants'

sample('/plugins/Mch/pay/cashRegister', { mch_id: 3 }, { title: '商户买单' })
sample('/plugins/Mch/pay/paysuccess')
sample('/plugins/Mch/pay/paysuccess', { type: 'cashier' })

/**
 * The id is 0 whichever merchant is paid, as in the `open` call below; the merchant shows in the
 * goods, which come from its own shelf.
 */
const payee = (id: number, visit: Visit): Payee => ({
  id: 0,
  goods: visit.of(catalogue).search({ categoryId: tenant(id).shelf }),
})

answer(merchantCashierApi.preview, ({ mch_id, ...order }, visit) =>
  cashierPreview(order, payee(mch_id, visit), visit),
)

answer(merchantCashierApi.create, ({ mch_id, ...order }, visit) => {
  const price = cashierPrice(order, payee(mch_id, visit), visit)
  // Coupons the order doesn't mention are passed as an empty list.
  const { bill } = visit.of(cashierOrders).open(0, visit.user.user_id, price, order.user_coupon_id ?? [])
  return { transaction: { trade_no: bill.no, trade_id: bill.id, order_ids: [] }, pay_success_page: '' }
})

answer(merchantCashierApi.close, ({ trade_id }, visit) => {
  const book = visit.of(cashierOrders)
  book.close(book.find(trade_id))
  return null
})
