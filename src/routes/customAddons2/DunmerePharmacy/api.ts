import type { MedicationPerson } from '@/utils/api/records/order'
import { coreApi } from '@/utils/server/addonApi'
import { getRecord, post } from '@/utils/server/contract'

/** What the doctor wants to know before a prescription. */
export const historyQuestions = {
  is_medical_history: '过往病史',
  is_allergy_history: '过敏史',
  is_family_history: '家族病史',
  is_organ_disorder: '肝肾功能异常',
  is_pregnancy: '备孕、怀孕或哺乳',
}
/** "1" is yes, "0" no; empty while it hasn't been answered. */
export type MedicalHistory = Record<keyof typeof historyQuestions, string>

export interface RecipientForm {
  name: string
  sex: number
  age: string
  id_card: string
  mobile: string
  history: MedicalHistory
  sickness_detail: string
  allergy_history_detail: string
}

type Illnesses = Partial<Pick<RecipientForm, 'sickness_detail' | 'allergy_history_detail'>> & {
  /** The answered questions. */
  history?: Partial<MedicalHistory>
}

export const recipientApi = coreApi('v1/user/medication-recipient', {
  texts: [
    'is_allergy_history',
    'is_family_history',
    'is_medical_history',
    'is_organ_disorder',
    'is_pregnancy',
  ],
  recipient: getRecord<{ id: number }, MedicationPerson & Illnesses>('detail'),
  /** Without an id somebody new. */
  save: post<Omit<RecipientForm, keyof Illnesses> & Illnesses & { id?: number }>('save'),
  remove: post<{ id: number }>('del'),
})
