import { handOver, onPageShow, usePage } from '@/platform/pages'
import { previewPictures } from '@/platform/pictures'
import { toast } from '@/platform/toast'
import { PayType, type PaymentRequest } from '@/utils/api/records/payment'
import { isInstallAddons } from '@/utils/mall/addons'
import type {} from '../cards/quickPay'
import { cashierApi } from './cashierApi'
import { quickPay, type PayChoice } from './payChoice'
import type { useTradeState } from './useTradeState'

interface Cashier {
  trade: ReturnType<typeof useTradeState>
  successPage: () => string
  /** Asks whether it is paid. */
  confirm: () => void
  finish: () => void
}

/** Types that are confirmed on a page of their own, or by a picture. */
export function usePaymentElsewhere({ trade, successPage, confirm, finish }: Cashier) {
  const page = usePage()
  let heard = ''
  // The page that takes the code shows the result first. Who hasn't waited for it may have paid.
  onPageShow(() => {
    if (heard === 'paid') finish()
    if (heard === 'sent') confirm()
    heard = ''
  })

  /** The page on which the bank's code confirms a payment by card. */
  function openCodePage(route: string, order: PaymentRequest) {
    const query = {
      type: 'pay',
      card_id: order.card_id,
      pay_type: [order.pay_type].flat().join(','),
      order: handOver(order),
      success_page: successPage(),
    }
    let takeBack = () => {}
    function cardPayment(state: string) {
      heard = state
      if (state === 'sent') takeBack = trade.send()
      if (state === 'refused') takeBack()
      if (state === 'paid') trade.end()
    }
    page.open(route, query, { on: { cardPayment } })
  }

  async function payByUnionPay(request: PaymentRequest) {
    if (!isInstallAddons('UnionPay')) return toast('该支付方式暂未开通')
    const { trade_no, card_id = 0 } = request
    const applied = await cashierApi.applyForCard({ trade_no, card_id }, { showLoading: true })
    openCodePage('/plugins/JoinPay/send-code', { ...request, ...applied })
  }

  /** True when one of them took over. */
  return async (request: PaymentRequest, choice: PayChoice) => {
    const has = (type: number, tradeType?: string) =>
      choice.some((item) => item.pay_type === type && (!tradeType || item.trade_type === tradeType))
    if (has(PayType.offlineQrCode)) {
      const picture = choice.find((item) => item.qrcode_url)?.qrcode_url
      if (!picture) {
        toast('暂无收款码，请选择其他支付方式')
        return true
      }
      previewPictures([picture])
      trade.send()
    } else if (has(PayType.joinPayCard)) openCodePage('/plugins/JoinPay/send-code', request)
    else if (has(PayType.huifuCard, quickPay)) openCodePage('/plugins4/HuifuPay/send-code', request)
    else if (has(PayType.unionPayCard, quickPay)) await payByUnionPay(request)
    else return false
    return true
  }
}
