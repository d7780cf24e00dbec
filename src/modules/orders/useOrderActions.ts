import { onScopeDispose } from 'vue'
import { usePutIntoCart } from '@/components/goodsAttr/usePutIntoCart'
import { askModal } from '@/platform/modal'
import { openDialog } from '@/platform/dialogs'
import { openPage, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { orderApi } from '@/utils/api/orders'
import { OrderStatus, type OrderRecord } from '@/utils/api/records/order'
import type { ApiReply } from '@/utils/server/contract'
import { emitAppEvent, onAppEvent } from '@/utils/page/eventHub'
import { confirmed, Refusal } from '@/utils/server/failure'
import { useSubmit } from '@/utils/session/useSubmit'
import { moneyText } from '@/utils/values/money'
import { chooseInCart } from '../cart/useCart'
import { askPayment } from '../cashier/askPayment'
import { awaitsDoctor, consultationPage } from '../orderKinds/consultation'
import { mallTrade, payKey } from '../cashier/trades'
import { cartOf } from './cartOf'
import { isAwaitingGoods, type OrderButton, type OrderDesk } from './orderButtons'
import { orderRulesOf, symbolOf, type OrderAction } from '../orderKinds'
import storeOrderInspectDialog from './storeOrderInspectDialog.vue'

/**
 * Carries out what the buttons of an order say. `load` shows the order anew; `paidPage` is where its payment leads,
 * when not back to it.
 */
export function useOrderActions(load: () => unknown, paidPage?: string) {
  const page = usePage()

  /** One change may be told several times at once, also to the page that it has led to: each page loads it once. */
  let latest: { load?: unknown } | undefined = {}
  const forget = () => setTimeout(() => (latest = undefined))
  forget()
  function reload() {
    if (!latest) {
      latest = { load: load() }
      forget()
    }
    return latest.load
  }

  function changed() {
    emitAppEvent('refreshOrderList')
    return reload()
  }
  /** Another page has changed an order. */
  onScopeDispose(onAppEvent('refreshOrderList', () => void reload()))
  onScopeDispose(onAppEvent('changeAddress', () => void reload()))

  async function settle(call: Promise<ApiReply>) {
    await confirmed(call)
    await changed()
  }

  async function setStatus({ id }: OrderRecord, order_status: number, question: string) {
    if (await askModal({ content: question })) {
      await settle(mallApi.order.updateOrder.reply({ id, order_status }, { showLoading: true }))
    }
  }

  /** A clerk may write it off while it is shown. */
  async function showCode({ id: orderId }: OrderRecord, lineId?: number) {
    await openDialog(storeOrderInspectDialog, { orderId, lineId })
    await changed()
  }

  const openCashier: OrderDesk['openCashier'] = async (trade, total, successPage, failPage) => {
    await askPayment(trade, { page, total, successPage, failPage })
    // Who has left the cashier may have paid all the same. This page hears it, too, unless another has taken its place.
    emitAppEvent('refreshOrderList')
  }

  const putIntoCart = usePutIntoCart()
  async function buyAgain(order: OrderRecord) {
    const cart = cartOf(order)
    const lines = order.detail.map(({ goods_id, goods_attr_id, num }) => ({
      goods_id,
      attr_id: goods_attr_id,
      num,
    }))
    toast((await putIntoCart(lines, cart)) || '已加入购物车')
    if (page.isLeaving()) return
    chooseInCart(lines)
    page.open(cart.page)
  }

  const handlers: Record<OrderAction, (order: OrderRecord, desk: OrderDesk) => unknown> = {
    cancel: (order) => setStatus(order, OrderStatus.closed, '您确定要取消该订单吗？'),
    confrim: (order) => setStatus(order, OrderStatus.received, '确认收到货了吗？'),
    async pay(order) {
      const trade = await mallTrade([order.id])
      const successPage = (awaitsDoctor(order) && (await consultationPage(order.id))) || paidPage
      await openCashier(trade, moneyText(order.pay_money, symbolOf(order)), successPage)
    },
    async consult({ id }) {
      const doctor = await consultationPage(id)
      if (doctor) page.open(doctor)
    },
    async creditpay(order, desk) {
      const { transaction } = await addonCalls.Store.repayment(
        { order_id: order.id, type: 'order' },
        { showLoading: true },
      )
      const { trade_no, trade_id } = transaction
      const owed = moneyText(order.credit_money, symbolOf(order))
      await desk.openCashier({ trade_no, trade_id, order_ids: [order.id] }, owed)
    },
    async remind(order) {
      await mallApi.order.remindSend({ order_id: order.id }, { showLoading: true, showDone: true })
    },
    wuliu: (order) =>
      openPage(orderRulesOf(order).parcelPage ?? '/plugins/pages/order/logistics', { order_id: order.id }),
    comment: ({ id }) =>
      openPage('/plugins/pages/comment/edit', { order_id: id }, { on: { update: changed } }),
    buy_again: buyAgain,
    edit_address({ id, is_show_update_address }) {
      if (is_show_update_address === 1) toast('当前订单无法修改地址，如需修改请联系管理员')
      else openPage('/plugins7/editAddress/address', { order_id: id })
    },
    verificationCode(order) {
      if (!isAwaitingGoods(order)) return showCode(order)
      return askModal({ content: '当前商品未配货，暂时无法查看核销码', showCancel: false })
    },
    inspect: (order) => showCode(order),
    async confrim_exchange({ id }) {
      if (await askModal({ content: '您确定要放弃退换货吗？' })) {
        await settle(orderApi.giveUpExchange.reply({ order_id: id }, { showLoading: true }))
      }
    },
    async delete({ id }) {
      if (await askModal({ content: '您确定要删除该订单吗？' })) {
        await settle(orderApi.remove.reply({ id }, { showLoading: true }))
      }
    },
    invoice({ id, is_bill }) {
      const page = is_bill === 1 ? 'detail' : 'applyInvoice'
      openPage(`/plugins3/OrderInvoice/${page}`, { order_id: id }, { on: { update: changed } })
    },
  }

  const { submit: handleBtns, busy } = useSubmit(async (button: OrderButton, order: OrderRecord) => {
    const orderKey = payKey([order.id], button.key)
    const desk: OrderDesk = {
      changed,
      settle,
      openCashier: (trade, ...terms) => openCashier({ orderKey, ...trade }, ...terms),
    }
    try {
      if (button.act) await button.act(order, desk)
      else await handlers[button.key](order, desk)
    } catch (failure) {
      // The order isn't what the page shows: it may have been paid or closed since.
      if (failure instanceof Refusal) void changed()
      throw failure
    }
  })

  return { handleBtns, busy, changed, showCode }
}

export type OrderActions = ReturnType<typeof useOrderActions>
