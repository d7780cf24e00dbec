import { isPaidOrder } from '@/modules/orders/orderStatus'
import { leaveForWebPage } from '@/platform/browser'
import { formatAddress, onPageShow, onReturn, usePage } from '@/platform/pages'
import { isWeChat } from '@/platform/weChatBrowser'
import { mallApi } from '@/utils/api'

interface AlipayOptions {
  /** Of Alipay's payment page; empty when there is nothing to go on to. */
  address: string
  orderId: string
  paid: () => void
}

/**
 * Goes on to Alipay's payment page, which doesn't open in WeChat, and asks for the order whenever the person comes back.
 */
export function useAlipay({ address, orderId, paid }: AlipayOptions) {
  const page = usePage()
  const inWeChat = isWeChat()
  let isPaid = false

  async function check() {
    if (!orderId || isPaid) return
    try {
      const order = await mallApi.order.detail({ order_id: orderId })
      if (isPaid || !isPaidOrder(order)) return
      isPaid = true
      paid()
    } catch (error) {
      // Whoever comes back once more is told then.
      console.info('not known whether the order is paid', error)
    }
  }

  function goAlipay() {
    // The way back loads this page again, which then has to ask and not to leave once more.
    page.reloadAs(formatAddress({ route: page.route, query: { orderId } }))
    page.later(0, () => leaveForWebPage(address))
  }

  let isLeaving = Boolean(address) && !inWeChat
  onPageShow(() => {
    if (isLeaving) goAlipay()
    else void check()
    isLeaving = false
  })
  onReturn(check)
  return { inWeChat, goAlipay }
}
