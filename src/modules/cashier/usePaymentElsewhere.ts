import { handOver, onPageShow, openPage } from '@/platform/pages'
import { previewPictures } from '@/platform/pictures'
import { toast } from '@/platform/toast'
import { PayType, type PaymentRequest } from '@/utils/api/records/payment'
import { isInstallAddons } from '@/utils/mall/addons'
import type {} from '../cards/quickPay'
import { cashierApi } from './cashierApi'
import { quickPay, type PayChoice } from './payChoice'

interface Cashier {
  successPage: () => string
  /** A picture was shown by which the trade can be paid. */
  sent: () => void
  finish: () => void
}

/** Types that are confirmed on a page of their own, or by a picture. */
export function usePaymentElsewhere({ successPage, sent, finish }: Cashier) {
  let isPaidByCode = false
  // The page that takes the code shows the result first.
  onPageShow(() => {
    if (!isPaidByCode) return
    isPaidByCode = false
    finish()
  })

  /** The page on which the bank's code confirms a payment by card. */
  function openCodePage(route: string, order: PaymentRequest) {
    isPaidByCode = false
    const query = {
      type: 'pay',
      card_id: order.card_id,
      pay_type: [order.pay_type].flat().join(','),
      order: handOver(order),
      success_page: successPage(),
    }
    openPage(route, query, { on: { paidByCode: () => (isPaidByCode = true) } })
  }

  async function payByUnionPay(request: PaymentRequest) {
    if (!isInstallAddons('UnionPay')) return toast('该支付方式暂未开通')
    const { trade_no, card_id = 0 } = request
    const applied = await cashierApi.applyForCard({ trade_no, card_id }, { showLoading: true })
    openCodePage('/plugins/JoinPay/send-code', { ...request, ...applied })
  }

  /** True when one of them took over. */
  return async (request: PaymentRequest, choice: PayChoice) => {
    const has = (type: number, trade?: string) =>
      choice.some((item) => item.pay_type === type && (!trade || item.trade_type === trade))
    if (has(PayType.offlineQrCode)) {
      const picture = choice.find((item) => item.qrcode_url)?.qrcode_url
      if (picture) previewPictures([picture])
      sent()
    } else if (has(PayType.joinPayCard)) openCodePage('/plugins/JoinPay/send-code', request)
    else if (has(PayType.huifuCard, quickPay)) openCodePage('/plugins4/HuifuPay/send-code', request)
    else if (has(PayType.unionPayCard, quickPay)) await payByUnionPay(request)
    else return false
    return true
  }
}
