import { storedRecord } from '@/platform/storage'
import type { DataOf } from '@/utils/server/contract'
import type { prescriptionApi } from '../../api'
import { historyOf, revisitText } from '../../diagnosis'
import { currentMedicalHistoryType, type Prescription } from '../../records/prescriptions'

/** How the editor is opened; it stays so. */
export const EditorMode = { prescribe: 1, modify: 2, view: 3, again: 4 } as const

/** What a doctor has typed, as the phone keeps it until it is sent. */
export interface PrescriptionDraft {
  chief_complaint: string
  /** The diagnosis. */
  medical_history: string
  precautions: string
  prescription_list: Prescription[]
  /** Each kind of history: its place, its code, and what was typed. */
  currentMedicalHistoryList: { label: string; value: number; key: number; content: string }[]
  /** The kind that is shown. */
  currentMedicalIndex: number
  is_revisit: number
  /** "2027-01-05 09:30:00" */
  next_visit_time: string
  next_visit_time_display: string
  /** Since a new one was sent, unless it was refused: the visit's newest prescription before it, 0 where it had none. */
  lostAfter?: number
}

export type SentPrescription = DataOf<typeof prescriptionApi.detail>

const revisitOf = (sent: SentPrescription) => ({
  is_revisit: sent.is_revisit,
  next_visit_time: revisitText(sent),
  next_visit_time_display: revisitText(sent),
})

const withMealTime = (one: Prescription) => (one.type === 'western' ? { meal_time: 0, ...one } : one)

/** What the editor begins with. Who prescribes again takes over the diagnosis, and the revisit stays as it was. */
export function beginWith(
  mode: number,
  sent: SentPrescription | null,
  kept: Partial<PrescriptionDraft>,
): PrescriptionDraft {
  const history = sent ? historyOf(sent) : []
  const isAgain = mode === EditorMode.again
  // What got no reply is there after all: it isn't prescribed once more.
  const hasArrived = isAgain && kept.lostAfter !== undefined && kept.lostAfter !== sent?.id
  return {
    chief_complaint: sent?.chief_complaint ?? '',
    medical_history: sent?.medical_history ?? '',
    precautions: sent?.precautions ?? '',
    prescription_list: isAgain ? [] : (sent?.content ?? []).map(withMealTime),
    currentMedicalHistoryList: currentMedicalHistoryType.map(({ label, key }, value) => ({
      label,
      value,
      key,
      content: history.find((told) => told.key === key)?.value ?? '',
    })),
    currentMedicalIndex: 0,
    is_revisit: 1,
    next_visit_time: '',
    next_visit_time_display: '',
    ...(sent && revisitOf(sent)),
    ...(!hasArrived && kept),
    ...(sent && isAgain && revisitOf(sent)),
  }
}

export interface KeptDraft extends Partial<PrescriptionDraft> {
  /** The number of who has typed it. Without one nobody knows whose it is. */
  writer?: string
  /** What the editor began with, as `gist` writes it. */
  basis?: string
  /** What other doctors have typed for the same visit on this phone. */
  others?: KeptDraft[]
}

export const prescriptionDraft = (mode: number, orderId: number) =>
  storedRecord<KeptDraft>(`prescribe_draft_${mode}_${orderId}`, () => ({}))
