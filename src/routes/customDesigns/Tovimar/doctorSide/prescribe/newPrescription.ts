import type { NewPrescription } from '../../api'
import type { Prescription } from '../../records/prescriptions'
import type { PrescriptionDraft } from './draft'

/** What the page alone needs: the clinic knows its packs. */
const pageFields = new Set(['expire_warn_batches', 'expire_warn_days', 'expire_warn'])
const sendable = (list: readonly Prescription[]) =>
  JSON.parse(
    JSON.stringify(list, (name, value: unknown) => (pageFields.has(name) ? undefined : value)),
  ) as Prescription[]

/** What goes out of what a doctor has typed. */
export const newPrescription = (typed: PrescriptionDraft, order_id: number): NewPrescription => ({
  order_id,
  prescription_list: sendable(typed.prescription_list),
  chief_complaint: typed.chief_complaint,
  medical_history: typed.medical_history,
  current_medical_history: typed.currentMedicalHistoryList.map(({ key, content }) => ({
    key,
    value: content,
  })),
  next_visit_time: typed.next_visit_time,
  precautions: typed.precautions,
  is_revisit: Number(typed.is_revisit),
})
