import { isPaidOrder, payKey } from '@/modules/cashier/trades'
import { leaveForWebPage, webAddress } from '@/platform/browser'
import { formatAddress, onPageShow, onReturn, usePage } from '@/platform/pages'
import { isWeChat } from '@/platform/weChatBrowser'
import { mallApi } from '@/utils/api'
import { openTrades } from '@/utils/phone/openTrades'
import { hasMoney, waitForMoney } from '@/utils/phone/pay'

interface AlipayOptions {
  /** Of Alipay's payment page, as the link has it; nothing after the way back from there. */
  address: unknown
  /** "0" for what is paid without an order, such as a recharge. */
  orderId: string
  /** Looked up where the mall names no order for the payment. */
  tradeId?: string
  paid: () => void
}

/** Empty for an address that isn't Alipay's: nobody leaves the mall's own pages for a stranger's. */
function ofAlipay(given: unknown) {
  const address = webAddress(String(given))
  if (!address) return ''
  const { protocol, hostname } = new URL(address)
  // The second is that of its sandbox.
  return protocol === 'https:' && /(^|\.)alipay(dev)?\.com$/.test(hostname) ? address : ''
}

/**
 * Goes on to Alipay's payment page, which doesn't open in WeChat, and asks for the payment whenever the person comes back.
 */
export function useAlipay({ address: given, orderId, tradeId = '', paid }: AlipayOptions) {
  const page = usePage()
  const address = ofAlipay(given)
  const canPay = address !== ''
  const isStrange = Boolean(given) && !canPay
  const inWeChat = isWeChat() && !isStrange
  const hasOrder = orderId !== '0'
  const ownOrder = hasOrder && orderId
  let isPaid = false

  const isOrderPaid = async () =>
    ownOrder ? isPaidOrder(await mallApi.order.detail({ order_id: ownOrder })) : hasMoney(tradeId)

  async function check() {
    if ((!ownOrder && !tradeId) || isPaid) return
    // The mall hears of the money some time after the person is back. Who has left is told before they buy again.
    if (!(await waitForMoney(isOrderPaid, 10)) || isPaid || page.hasLeft()) return
    isPaid = true
    // Each cashier of the order has begun a trade of its own.
    openTrades.end({ trade_id: Number(tradeId), orderKey: payKey([Number(ownOrder)]) })
    paid()
  }

  function goAlipay() {
    // The way back loads this page again, which then has to ask and not to leave once more.
    page.reloadAs(formatAddress({ route: page.route, query: { orderId, trade_id: tradeId } }))
    page.moveOnLater(0, () => leaveForWebPage(address))
  }

  let isLeaving = canPay && !inWeChat
  onPageShow(() => {
    if (isLeaving) goAlipay()
    else void check()
    isLeaving = false
  })
  onReturn(check)
  return { inWeChat, canPay, isStrange, hasOrder, goAlipay }
}
