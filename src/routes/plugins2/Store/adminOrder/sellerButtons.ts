import { askForm } from '@/modules/form/askForm'
import { askToHandOut } from '@/modules/orders/afterSales'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { carrierField } from '@/modules/refunds/carrierField'
import { OrderStatus, ShippingType, type OrderRecord } from '@/utils/api/records/order'
import { listed } from '@/utils/server/failure'
import { sellerOrderApi } from './api'

/** Asks for the parcel's number; a local delivery has none. */
async function askAndSend({ id: order_id, shipping_type }: OrderRecord) {
  const send = (waybill = {}) =>
    sellerOrderApi.send({ order_id, ...waybill }, { showLoading: true, showDone: '发货成功' })
  const isLocal = shipping_type === ShippingType.local
  const order = sellerOrderApi.detail({ order_id }, { showLoading: true })
  if (!(await askToHandOut(order, '发货', isLocal ? '确认商品已送出？' : undefined))) return false
  if (isLocal) {
    await send()
    return true
  }
  const carriers = await listed(sellerOrderApi.carriers({}, { showLoading: true }))
  return askForm({
    title: '发货',
    submitText: '确认发货',
    values: { express: '', express_no: '' },
    fields: [
      carrierField(
        'express',
        carriers.map(({ name }) => ({ text: name, value: name })),
      ),
      { name: 'express_no', kind: 'account', label: '物流单号', required: '请输入物流单号', maxlength: 40 },
    ],
    send,
  })
}

const send: OrderButton = {
  key: 'send',
  name: '发货',
  look: 'main',
  async act(order, { changed }) {
    if (await askAndSend(order)) await changed()
  },
}

/** What a store's staff can do with an order. One that is fetched in the store is written off there. */
export const sellerButtons = ({ order_status, shipping_type }: OrderRecord) =>
  order_status === OrderStatus.paid && shipping_type !== ShippingType.pickup ? [send] : []
