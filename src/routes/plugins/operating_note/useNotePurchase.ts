import { refuseOtherPrice, useTrade } from '@/modules/cashier/useTrade'
import { paidNotes } from '@/modules/posts/records'
import { toast } from '@/platform/toast'
import { whenSignedOut } from '@/store/signedOut'
import { static_img_url } from '@/utils/mall/mall'
import { useSubmit } from '@/utils/session/useSubmit'
import { requireLogin } from '@/utils/session/session'
import { paidNoteApi, ViewLimit, type Access } from './api'

type Note = Pick<Access, 'view_limit' | 'view_limit_content'> & { id: number }

/** Buys notes over the page that shows them; `reload` answers whether the mall has opened one. */
export function useNotePurchase(reload: (id: number) => Promise<boolean>) {
  async function order({ id, view_limit_content }: Note) {
    try {
      refuseOtherPrice(view_limit_content, (await paidNoteApi.detail({ id })).view_limit_content)
      return await paidNoteApi.buy({ id })
    } catch (failure) {
      // It costs something else, or the person has it by now, bought on another phone.
      await reload(id)
      throw failure
    }
  }
  const { pay } = useTrade(order, {
    // The cashier writes totals as money.
    payment: (_, { view_limit, view_limit_content }) => ({
      total: view_limit === ViewLimit.points ? undefined : view_limit_content,
    }),
  })

  /** Paid for, whether the mall has opened them yet or not: nobody pays for these again. */
  const paid = new Set<number>()
  whenSignedOut(() => paid.clear())

  async function buy({ id, view_limit, view_limit_content }: Note) {
    if (paid.has(id)) return id
    const bought = await pay({ id, view_limit, view_limit_content })
    if (bought) paid.add(bought.wish.id)
    return bought?.wish.id
  }

  return useSubmit(async (note: Note) => {
    if (!requireLogin()) return
    const id = await buy(note)
    if (!id) return
    if (!(await reload(id))) return toast('支付结果确认中，请稍后再试')
    paidNotes.change(id, { price_text: undefined })
    toast('已解锁', 2000, static_img_url('addons/note/currency.png'))
  })
}
