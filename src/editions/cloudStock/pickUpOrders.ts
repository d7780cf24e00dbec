import type { Tone } from '@/modules/records/types'
import { renewable, tradeAmount } from '@/modules/cashier/trades'
import { addressButton } from '@/modules/orders/addressButton'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { askModal } from '@/platform/modal'
import { openPage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { PickUpStatus, type PickUpOrder } from '@/utils/api/records/cloudStock'
import { handleTime } from '@/utils/values/dates'
import { told } from '@/utils/values/told'
import { cloudStockApi } from './api'
import { isAgentPickUpPaid } from './pickUpPaid'
import { remarkButton } from './remarkButton'

type Button = OrderButton<PickUpOrder>

const resultPage = '/plugins/CloudStock/deliverySuccess'

const cancel: Button = {
  key: 'cancel',
  name: '取消自提',
  async act({ id }, { settle }) {
    if (await askModal({ content: '取消自提？' })) await settle(cloudStockApi.cancelPickUp.reply({ id }))
  },
}

const payAgain: Button = {
  key: 'pay',
  name: '重新支付',
  look: 'main',
  async act({ id }, { openCashier }) {
    const trade = await renewable(() => cloudStockApi.payAgain({ order_id: id }))
    const isPaid = () => isAgentPickUpPaid(id)
    const [paidPage, failPage] = [`${resultPage}?type=pickup`, `${resultPage}?type=replenish_f`]
    const subject = `提货单 ${id}`
    await openCashier({ ...trade, isPaid, subject }, (await tradeAmount(trade)) ?? '', paidPage, failPage)
  },
}

const viewLogistics: Button = {
  key: 'logistics',
  name: '查看物流',
  act: ({ id }) => openPage('./viewLogistics', { id }),
}

const confirmReceipt: Button = {
  key: 'confirm',
  name: '确认收货',
  look: 'main',
  async act({ id }, { changed }) {
    if (!(await askModal({ content: '是否对该商品进行收货？' }))) return
    await cloudStockApi.confirm({ order_id: id }, { showLoading: true })
    toast('收货成功')
    changed()
  },
}

const changeAddress = addressButton('CloudStock')
const editRemark = remarkButton(cloudStockApi.editRemark, '备注修改成功')

const buttons: Record<number, Button[]> = {
  [PickUpStatus.toShip]: [changeAddress, editRemark],
  [PickUpStatus.shipped]: [viewLogistics, confirmReceipt, changeAddress],
  [PickUpStatus.completed]: [viewLogistics],
  [PickUpStatus.unpaid]: [cancel, payAgain, changeAddress, editRemark],
}

const tones: Record<number, Tone> = {
  [PickUpStatus.toShip]: 'waiting',
  [PickUpStatus.shipped]: 'good',
  [PickUpStatus.completed]: 'over',
  [PickUpStatus.unpaid]: 'bad',
  [PickUpStatus.cancelled]: 'over',
  [PickUpStatus.refused]: 'bad',
}

/** What an agent has had sent out of the cloud. */
export default defineOrderList({
  title: '我的提货单',
  list: cloudStockApi.list,
  order: (order, { send_status_map = {} }) => ({
    head: { name: told`提货编号：${order.id}` ?? '' },
    status: { text: send_status_map[order.send_status], tone: tones[order.send_status] },
    goods: (order.details ?? []).map(({ goods, num }) => ({
      goods_name: goods?.goods_name ?? '',
      pic_url: goods?.cover_pic ?? '',
      num,
    })),
    lines: {
      提货时间: handleTime(order.created_at),
      收货人: [order.name, order.mobile].filter(Boolean).join(' '),
      收货地址: order.address,
      买家备注: order.remark || undefined,
      卖家备注: order.seller_remark || undefined,
    },
  }),
  buttons: ({ send_status }, { is_show_update_address }) =>
    (buttons[send_status] ?? []).filter((button) => button !== changeAddress || !is_show_update_address),
})
