import { remarkButton } from '@/editions/cloudStock/remarkButton'
import type { Tone } from '@/modules/records/types'
import { renewable, tradeAmount } from '@/modules/cashier/trades'
import { addressButton } from '@/modules/orders/addressButton'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { askModal } from '@/platform/modal'
import { openPage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { handleTime } from '@/utils/values/dates'
import { told } from '@/utils/values/told'
import { cloudStockThreeApi, SendStatus, type CstPickOrder } from './api'

type Button = OrderButton<CstPickOrder>

const cancel: Button = {
  key: 'cancel',
  name: '取消提货',
  async act({ id }, { changed }) {
    if (!(await askModal({ title: '提示', content: '你确定取消该提货订单？' }))) return
    await cloudStockThreeApi.cancelOrder({ id })
    toast('取消提货成功')
    changed()
  },
}

const payAgain: Button = {
  key: 'pay',
  name: '重新支付',
  look: 'main',
  async act({ id, order_no }, { openCashier }) {
    const trade = await renewable(() => cloudStockThreeApi.payAgain({ order_id: id }))
    const order = { ...trade, subject: `提货订单 ${order_no}` }
    await openCashier(
      order,
      (await tradeAmount(trade)) ?? '',
      '/customAddons2/CloudStockThree/delivery-order',
    )
  },
}

const viewLogistics: Button = {
  key: 'logistics',
  name: '查看物流',
  act: ({ id }) => openPage('./viewLogistics', { order_id: id }),
}

const confirmReceipt: Button = {
  key: 'confirm',
  name: '确认收货',
  look: 'main',
  async act({ id }, { changed }) {
    if (!(await askModal({ title: '提示', content: '你确定收到货物？' }))) return
    await cloudStockThreeApi.confirm({ order_id: id })
    toast('确认收货成功')
    changed()
  },
}

const changeAddress = addressButton('CloudStockThree')
const editRemark = remarkButton(cloudStockThreeApi.editRemark, '修改备注成功')

/** In the order of their tabs. */
const states: { status: number; text: string; tab?: string; tone: Tone; buttons: Button[] }[] = [
  {
    status: SendStatus.unpaid,
    text: '待支付',
    tab: '待付款',
    tone: 'bad',
    buttons: [cancel, payAgain, editRemark],
  },
  {
    status: SendStatus.toShip,
    text: '待发货',
    tone: 'waiting',
    buttons: [cancel, changeAddress, editRemark],
  },
  {
    status: SendStatus.shipped,
    text: '已发货',
    tone: 'good',
    buttons: [viewLogistics, confirmReceipt, editRemark],
  },
  { status: SendStatus.completed, text: '已完成', tone: 'over', buttons: [viewLogistics, editRemark] },
  { status: SendStatus.cancelled, text: '已取消', tone: 'over', buttons: [] },
  {
    status: SendStatus.partlyShipped,
    text: '部分发货',
    tone: 'waiting',
    buttons: [viewLogistics, editRemark],
  },
]
const stateOf = ({ send_status }: CstPickOrder) => states.find(({ status }) => status === send_status)

export default defineOrderList({
  title: '提货订单',
  list: cloudStockThreeApi.orders,
  tabs: [
    { name: '全部', query: { status: '-1' } },
    ...states.map(({ status, text, tab = text }) => ({ name: tab, query: { status: String(status) } })),
  ],
  emptyText: '暂无提货单数据',
  order: (order) => ({
    head: { name: told`订单编号：${order.order_no}` ?? '' },
    status: { text: stateOf(order)?.text, tone: stateOf(order)?.tone },
    goods: (order.details ?? []).map(({ goods, num }) => ({
      goods_name: goods?.goods_name,
      pic_url: goods?.cover_pic,
      num,
    })),
    lines: {
      收货地址: order.address,
      收货人: order.name && `${order.name} ${order.mobile}`,
      提货时间: handleTime(order.created_at),
      买家备注: order.remark || '-',
      卖家备注: order.seller_remark || '-',
    },
  }),
  buttons: (order, { hide_addr_btn, hide_cancel_btn }) =>
    (stateOf(order)?.buttons ?? []).filter((button) => {
      if (button === changeAddress) return hide_addr_btn === 0
      return button !== cancel || hide_cancel_btn !== 1
    }),
})
