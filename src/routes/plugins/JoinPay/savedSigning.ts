import { bankInfoOf, isKnownCard, type SigningForm } from '@/modules/cards/signingForm'
import { storedRecord, storedText } from '@/platform/storage'
import type { BankInfo } from '@/utils/api/records/bankCards'

interface SavedSigning extends Pick<
  SigningForm,
  'isNext' | 'id_no' | 'mobile' | 'card_id' | 'from' | 'pay_type'
> {
  bankInfo: BankInfo
}

/** The form that waits for the face check, which may lead back to the app as if it had just been opened. */
const formEntry = storedRecord<SavedSigning | null>('joinPay_face_state', () => null, {
  personal: true,
  // Nobody's identity and card number stay on a phone where the signing was given up.
  lastsMs: 15 * 60_000,
})
/** Where the check leads that comes back once the card is signed. */
const routeEntry = storedText('joinPay_face_return_url', { personal: true })

export function saveSigning(form: SigningForm) {
  const { id_no, mobile, card_id, from, pay_type } = form
  formEntry.set({ isNext: true, id_no, mobile, card_id, from, pay_type, bankInfo: bankInfoOf(form) })
  routeEntry.set(isKnownCard(form) ? '/plugins/pages/bank/list' : '/plugins/pages/order/list?tabIndex=1')
}

/** By the form or by what follows it: a browser beside the app knows of neither. */
export const canGoOn = () => formEntry.get() !== null || routeEntry.get() !== ''
export const forgetSigning = () => formEntry.remove()

/** The form as it was left; without one the route to go on with, if there is any. Both are given once. */
export function resumeSigning(): { form?: Partial<SigningForm>; route?: string } {
  const saved = formEntry.get()
  const route = routeEntry.get()
  formEntry.remove()
  routeEntry.remove()
  if (!saved) return { route }
  const { bankInfo, ...form } = saved
  return { form: { ...form, ...bankInfo, isNext: true } }
}
