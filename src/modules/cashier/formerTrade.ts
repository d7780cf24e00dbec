import { openDialog } from '@/platform/dialogs'
import { askModal } from '@/platform/modal'
import ModalDialog from '@/platform/ModalDialog.vue'
import type { PayOrder } from '@/utils/api/records/payment'
import { NotSentAgain } from '@/utils/server/failure'
import { moneyText } from '@/utils/values/money'
import type { Trade } from './askPayment'
import { tradeAmount } from './trades'

/** What became of the last purchase is told before the next one: nobody takes the one for the other. */
async function nameOf(trade: Trade = { trade_no: '' }) {
  const { amount }: PayOrder = trade
  const fee = await (amount?.() ?? tradeAmount(trade)).catch(() => undefined)
  return Number(fee) ? `上一笔 ${moneyText(fee)} ` : '上一笔'
}

/** Of one that has been paid late. Answers whether people go on to its result; else they buy what they want now. */
export async function looksAtPaid(trade?: Trade) {
  const answer = await openDialog<boolean>(ModalDialog, {
    title: '提示',
    content: `${await nameOf(trade)}已支付成功`,
    confirmText: '查看',
    cancelText: '继续购买',
    showCancel: true,
  })
  if (answer === undefined) throw new NotSentAgain()
  return answer
}

/** Of one that a payment app still has. Who waits for it buys nothing. */
export async function askPastSent(trade?: Trade) {
  const content = `${await nameOf(trade)}还没有支付结果，可能稍后到账。确定要继续购买吗？`
  if (!(await askModal({ content, confirmText: '继续购买' }))) throw new NotSentAgain()
}
