import { payByPhone } from '@/platform/payment'
import { toast } from '@/platform/toast'
import { PayType } from '@/utils/api/records/payment'

/** The address at which the demo mall hears of the money; a real one hears it from JoinPay. */
const reported = (trxNo: string) =>
  __IS_DEMO__ ? { notify_url: `/api/v1/payment/notify?trade_no=${encodeURIComponent(trxNo)}` } : {}

/** Pays the trade in its attribute `trxNo` when it is tapped, and tells by `success` or `error` how that went. */
class JoinPayElement extends HTMLElement {
  private isPaying = false

  connectedCallback() {
    this.addEventListener('click', this.pay)
  }

  private readonly pay = async () => {
    if (this.isPaying) return
    this.isPaying = true
    const trxNo = this.getAttribute('trxNo') ?? ''
    const outcome = await payByPhone({ trxNo, ...reported(trxNo) }, String(PayType.joinPayCard))
    this.isPaying = false
    if (outcome === 'unknown') return toast('暂未收到这笔付款，请稍后再查询')
    this.dispatchEvent(new Event(outcome === 'paid' ? 'success' : 'error'))
  }
}

/** JoinPay brings the element `join-pay` along where it can; elsewhere the phone's payment stands in for it. */
export function provideJoinPay() {
  if (!customElements.get('join-pay')) customElements.define('join-pay', JoinPayElement)
}
