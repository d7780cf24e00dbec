import { onMounted, onScopeDispose, reactive } from 'vue'
import { askModal } from '@/platform/modal'
import { onPageHide, onPageShow } from '@/platform/pages'
import { beginWith, prescriptionDraft, type PrescriptionDraft, type SentPrescription } from './draft'
import { newPrescription } from './newPrescription'

/** What changes without a doctor. */
const passing = new Set(['stock', 'schedule_list'])
/** What a prescription says, whether its numbers come as text or not. */
const gist = (typed: PrescriptionDraft) =>
  JSON.stringify(newPrescription(typed, 0), (name, value: unknown) => {
    if (passing.has(name)) return undefined
    return typeof value === 'number' ? String(value) : value
  })

interface Visit {
  mode: number
  orderId: number
  /** What was sent before. */
  sent: SentPrescription | null
  /** The number of who types; empty where the mall doesn't tell. */
  writer: string
}

/** What a doctor types, which the phone keeps for them when the page or the app is left. */
export function useDraft({ mode, orderId, sent, writer }: Visit) {
  const entry = prescriptionDraft(mode, orderId)
  const { others = [], ...latest } = entry.get()
  const drafts = [latest, ...others]
  const { basis: keptBasis, ...own } = drafts.find((one) => one.writer === writer) ?? {}
  // Where the mall doesn't say who writes, it may have been somebody else: only a lost reply counts for all.
  const unsent = writer ? own : { lostAfter: own.lostAfter }
  const ofOthers = drafts.filter((one) => one.writer && one.writer !== writer)

  const fresh = beginWith(mode, sent, {})
  const basis = gist(fresh)
  const resumed = beginWith(mode, sent, unsent)
  // Sent from another phone meanwhile, a change would be undone by the draft.
  let isInDoubt = keptBasis !== basis && gist(resumed) !== basis
  const typed = reactive(isInDoubt ? fresh : resumed)

  /** Where a reply got lost counts too: else the same would be prescribed twice. */
  const state = () => gist(typed) + typed.lostAfter
  let saved = ''
  // Fields write some values in their own way as they are drawn, which nobody has typed.
  onMounted(() => (saved = state()))

  onPageShow(async () => {
    if (!isInDoubt) return
    isInDoubt = false
    const content = '处方在您上次编辑后已有改动，要继续编辑未提交的草稿吗？'
    if (await askModal({ content, confirmText: '用草稿', cancelText: '看最新处方' }))
      Object.assign(typed, resumed)
  })

  let isSent = false
  function saveDraft() {
    const now = state()
    if (isSent || now === saved) return
    entry.set({ ...typed, writer, basis, others: ofOthers })
    saved = now
  }
  const followVisibility = () => document.hidden && saveDraft()
  onPageHide(saveDraft)
  document.addEventListener('visibilitychange', followVisibility)
  onScopeDispose(() => document.removeEventListener('visibilitychange', followVisibility))

  return {
    typed,
    /** It has arrived: nothing of it is kept any more. */
    drop() {
      isSent = true
      entry.remove()
    },
  }
}
