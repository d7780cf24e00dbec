import { askForm } from '@/modules/form/askForm'
import { checkMobile } from '@/modules/form/checks'
import { askToHandOut } from '@/modules/orders/afterSales'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { choose } from '@/platform/choice'
import { openPage } from '@/platform/pages'
import { callPhone } from '@/platform/phoneCall'
import { OrderStatus } from '@/utils/api/records/order'
import { checkAmount } from './checks'
import { miniMallOrderApi, type Receiver, type SoldOrder } from './orderApi'

const changeAddress = ({
  id: order_id,
  receiver_name = '',
  mobile = '',
  region_name,
  address = '',
}: SoldOrder) =>
  askForm<Receiver>({
    title: '修改地址',
    values: { receiver_name, mobile, region: null, address },
    fields: [
      { name: 'receiver_name', kind: 'text', label: '收货人', required: '请输入收货人姓名' },
      {
        name: 'mobile',
        kind: 'mobile',
        label: '手机号码',
        required: '请输入手机号码',
        check: checkMobile(),
      },
      { name: 'region', kind: 'region', label: '所在地区', placeholder: region_name },
      { name: 'address', kind: 'textarea', label: '详细地址', required: '请输入详细的收货地址' },
    ],
    send: (_, changes) =>
      miniMallOrderApi.changeAddress({ order_id, ...changes }, { showLoading: true, showDone: '修改成功' }),
  })

const changePrice = ({ id: order_id, pay_money }: SoldOrder) =>
  askForm({
    title: '修改价格',
    values: { price: pay_money },
    fields: [
      {
        name: 'price',
        kind: 'number',
        label: '订单金额',
        unit: '元',
        required: '请输入价格',
        check: checkAmount,
      },
    ],
    send: ({ price }) =>
      miniMallOrderApi.changePrice({ order_id, price }, { showLoading: true, showDone: '修改成功' }),
  })

/** What has been paid keeps its price. */
async function askWhatToChange({ order_status }: SoldOrder) {
  if (order_status !== OrderStatus.unpaid) return changeAddress
  return choose([
    { text: '修改地址', value: changeAddress },
    { text: '修改价格', value: changePrice },
  ])
}

const callphone: OrderButton<SoldOrder> = {
  key: 'callphone',
  name: '拨打电话',
  act: ({ mobile = '' }) => callPhone(mobile),
}
const update: OrderButton<SoldOrder> = {
  key: 'update',
  name: '修改',
  async act(order, { changed }) {
    const change = await askWhatToChange(order)
    if (await change?.(order)) await changed()
  },
}
const deliver: OrderButton<SoldOrder> = {
  key: 'deliver',
  name: '发货',
  look: 'main',
  async act({ id: order_id }, { changed }) {
    if (await askToHandOut(miniMallOrderApi.sale({ order_id }, { showLoading: true }), '发货'))
      openPage('/plugins2/MiniMall/deliverGoods', { order_id }, { on: { update: changed } })
  },
}
const detail: OrderButton<SoldOrder> = {
  key: 'detail',
  name: '查看物流',
  act: ({ id: order_id }) => openPage('/plugins2/MiniMall/order/logistics', { order_id }),
}

const byStatus: Record<number, OrderButton<SoldOrder>[]> = {
  [OrderStatus.unpaid]: [callphone, update],
  [OrderStatus.paid]: [callphone, update, deliver],
  [OrderStatus.shipped]: [detail],
}

/** What a seller can do with an order. */
export const sellerButtons = ({ order_status }: SoldOrder) => byStatus[order_status] ?? []
