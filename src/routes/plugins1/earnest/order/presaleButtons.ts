import { askModal } from '@/platform/modal'
import { openPage, usePage } from '@/platform/pages'
import type { OrderButton, OrderDesk } from '@/modules/orders/orderButtons'
import { mallApi } from '@/utils/api'
import { OrderStatus } from '@/utils/api/records/order'
import { given } from '@/utils/server/failure'
import { exactSubtract } from '@/utils/values/exact'
import { earnestApi, PresaleStatus, type PresaleOrder } from '../api'

const { order: mallOrder } = mallApi
const quiet = { showLoading: true }

export const presaleOrders = '/plugins1/earnest/order/list'
/** Where a payment leads: each state has its tab. */
const ordersIn = (status: number) => `${presaleOrders}?current=${status}`

const afterDeposit: number[] = [PresaleStatus.finalDue, PresaleStatus.paid, PresaleStatus.late]

/** The trade of a deposit has no number by which the mall could look it up: its order tells. */
export async function depositTrade(order_id: number) {
  const { out_trade_no: trade_no } = await earnestApi.pay_presale_payment({ order_id }, quiet)
  const order = () => given(earnestApi.order({ id: order_id }))
  return {
    trade_no,
    amount: async () => (await order()).deposit_price,
    isPaid: async () => afterDeposit.includes((await order()).order_status),
  }
}

const names = {
  cancel: '取消订单',
  pay: '付定金',
  final_pay: '付尾款',
  remind: '提醒发货',
  wuliu: '查看物流',
  confrim: '确认收货',
  comment: '去评论',
}
type PresaleAction = keyof typeof names

/** Once all is paid it depends on where the goods are. Where the mall doesn't tell, it may refuse. */
const byGoods: Record<number, PresaleAction[]> = {
  [OrderStatus.paid]: ['remind'],
  [OrderStatus.shipped]: ['wuliu', 'confrim'],
  [OrderStatus.received]: ['wuliu', 'comment'],
  [OrderStatus.completed]: ['wuliu'],
}

function actionsOf({ order_status, goods_status }: PresaleOrder): PresaleAction[] {
  if (order_status === PresaleStatus.depositDue) return ['cancel', 'pay']
  if (order_status === PresaleStatus.finalDue) return ['final_pay']
  if (order_status !== PresaleStatus.paid) return []
  return goods_status === undefined
    ? ['remind', 'wuliu', 'comment', 'confrim']
    : (byGoods[goods_status] ?? [])
}

const mainActions: PresaleAction[] = ['pay', 'final_pay', 'confrim', 'comment']

/** What can be done with a presale order, on its own page (`from` "detail") or in the list. */
export function usePresaleButtons(from?: 'detail') {
  const page = usePage()

  const handlers: Record<PresaleAction, (order: PresaleOrder, desk: OrderDesk) => unknown> = {
    async cancel({ id }, desk) {
      if (!(await askModal({ content: '您确定要取消该订单吗？' }))) return
      await desk.settle(earnestApi.order_cancel.reply({ id, order_status: OrderStatus.closed }, quiet))
      page.moveOnLater(500, () => page.redirect(presaleOrders, { current: 0 }))
    },
    async pay({ id, deposit_price }, { openCashier }) {
      openCashier(await depositTrade(id), deposit_price, ordersIn(PresaleStatus.finalDue))
    },
    async final_pay({ id, deposit_presale_price, deposit_price }, { openCashier }) {
      const { transaction } = await earnestApi.pay_final_payment({ order_id: id }, quiet)
      const { trade_no, trade_id } = transaction
      openCashier(
        { trade_no, trade_id, order_id: id },
        exactSubtract(deposit_presale_price, deposit_price),
        ordersIn(PresaleStatus.paid),
      )
    },
    remind: ({ id }) => mallOrder.remindSend({ order_id: id }, { ...quiet, showDone: true }),
    wuliu: ({ id }) => openPage('/plugins/pages/order/logistics', { order_id: id }),
    async confrim({ id }, desk) {
      if (!(await askModal({ content: '确认收到货了吗？' }))) return
      await desk.settle(earnestApi.order_receipt.reply({ id }, quiet))
      if (from === 'detail') page.backLater(500)
    },
    comment: ({ id }, { changed }) =>
      openPage('/plugins/pages/comment/edit', { order_id: id }, { on: { update: changed } }),
  }

  return (order: PresaleOrder): OrderButton<PresaleOrder>[] =>
    actionsOf(order).map((key, index, { length }) => ({
      key,
      name: names[key],
      look: index === length - 1 && mainActions.includes(key) ? 'main' : undefined,
      act: handlers[key],
    }))
}
