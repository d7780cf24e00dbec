import { openDialog } from '@/platform/dialogs'
import { askModal } from '@/platform/modal'
import ModalDialog from '@/platform/ModalDialog.vue'
import type { OwnPage } from '@/platform/pages'
import { NotSentAgain, Refusal } from '@/utils/server/failure'
import { moneyText } from '@/utils/values/money'
import type { Trade } from './askPayment'
import { refusalOf } from './paymentReply'
import { tradeAmount } from './trades'

/** What became of the last purchase is told before the next one. By its amount nobody takes the one for the other. */
async function nameOf(trade?: Trade) {
  const fee = await tradeAmount(trade).catch(() => undefined)
  return Number(fee) ? `上一笔 ${moneyText(fee)} ` : '上一笔'
}

/** Of one that has been paid late. Answers whether people go on to its result; else they buy what they want now. */
export async function looksAtPaid(page: OwnPage, trade?: Trade) {
  const content = `${await nameOf(trade)}已支付成功`
  if (page.isLeaving()) throw new NotSentAgain()
  const answer = await openDialog<boolean>(ModalDialog, {
    title: '提示',
    content,
    confirmText: '查看',
    cancelText: '继续购买',
    showCancel: true,
  })
  if (answer === undefined) throw new NotSentAgain()
  return answer
}

/** Of one that a payment app still has. Who waits for it buys nothing. */
export async function askPastSent(page: OwnPage, trade?: Trade) {
  const content = `${await nameOf(trade)}还没有支付结果，可能稍后到账。确定要继续购买吗？`
  if (page.isLeaving()) throw new NotSentAgain()
  if (!(await askModal({ content, confirmText: '继续购买' }))) throw new NotSentAgain()
}

/** Of one that couldn't be closed: what the mall refuses is closed already, unless it is paid. */
export const mayBeOpen = (failure: unknown) => !(failure instanceof Refusal && refusalOf(failure.reply))
