import { askPayment } from '@/modules/cashier/askPayment'
import { paidNotes } from '@/modules/posts/records'
import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import type { PayOrder } from '@/utils/api/records/payment'
import { static_img_url } from '@/utils/mall/mall'
import { useAppEvent } from '@/utils/page/eventHub'
import { useSubmit } from '@/utils/server/useSubmit'
import { requireLogin } from '@/utils/session/session'
import { paidNoteApi, ViewLimit } from './api'
import type { Access } from './api'

/** Buys notes over the page that shows them; `reload` answers whether the mall has opened one. */
export function useNotePurchase(reload: (id: number) => Promise<boolean>) {
  const page = usePage()
  /** Their payments may still arrive: the cashier opens for them again. */
  const trades = new Map<number, PayOrder>()
  /** Paid for, whether the mall has opened them yet or not: nobody pays for these again. */
  const paid = new Set<number>()
  useAppEvent('loginSuccess', () => {
    trades.clear()
    paid.clear()
  })

  async function order(id: number) {
    try {
      return await paidNoteApi.buy({ id })
    } catch (failure) {
      // The person may have it by now, bought on another phone.
      await reload(id)
      throw failure
    }
  }

  async function pay({ id, view_limit, view_limit_content }: Access & { id: number }) {
    const trade = trades.get(id) ?? (await order(id))
    trades.set(id, trade)
    // The cashier writes totals as money.
    const total = view_limit === ViewLimit.points ? undefined : view_limit_content
    return askPayment(trade, { page, total })
  }

  return useSubmit(async (note: Access & { id: number }) => {
    if (!requireLogin()) return
    const { id } = note
    if (!paid.has(id) && (await pay(note)) === 'left') return
    paid.add(id)
    if (!(await reload(id))) return toast('支付结果确认中，请稍后再试')
    paidNotes.change(id, { price_text: undefined })
    toast('已解锁', 2000, static_img_url('addons/note/currency.png'))
  })
}
