import { usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { Refusal } from '@/utils/server/failure'
import { hasLooked } from '@/utils/server/unanswered'
import { useSubmit } from '@/utils/session/useSubmit'
import { prescriptionApi } from '../../api'
import { EditorMode, prescriptionDraft, type PrescriptionDraft, type SentPrescription } from './draft'
import { newPrescription } from './newPrescription'
import { problemWith } from './problems'

interface Sending {
  mode: number
  orderId: number
  sent: SentPrescription | null
  typed: PrescriptionDraft
  /** Ends the draft. */
  drop: () => void
}

/** The editor's way out: a new prescription, or the change of one that isn't paid. */
export function useSending({ mode, orderId, sent, typed, drop }: Sending) {
  const page = usePage()
  /** What is changed; 0 for a new one. */
  let id = mode === EditorMode.modify ? (sent?.id ?? 0) : 0

  /** The newest of the visit, unless it was there before. */
  async function findArrived() {
    const all = (await prescriptionApi.all({ order_id: orderId })) ?? []
    const [newest] = [...all].sort((one, other) => Number(other.created_at) - Number(one.created_at))
    return newest?.id === typed.lostAfter ? 0 : (newest?.id ?? 0)
  }

  const { submit: onSubmit, busy } = useSubmit(async () => {
    const problem = problemWith(typed)
    if (problem) return toast(problem)
    // Sent once more after a lost reply, what has arrived is changed: the patient would pay for both.
    if (typed.lostAfter !== undefined) id ||= await findArrived()
    hasLooked()
    const isNew = !id
    // The reply may get lost when the page has been left, and its draft is kept.
    if (isNew) typed.lostAfter ??= sent?.id ?? 0
    try {
      await prescriptionApi.send(
        { ...newPrescription(typed, orderId), ...(id && { id }) },
        { showLoading: true, showDone: true },
      )
    } catch (failure) {
      if (isNew && failure instanceof Refusal) typed.lostAfter = undefined
      throw failure
    }
    if (mode === EditorMode.again) prescriptionDraft(EditorMode.modify, orderId).remove()
    drop()
    page.answer('update', undefined)
    page.backLater()
  })
  return { onSubmit, busy }
}
