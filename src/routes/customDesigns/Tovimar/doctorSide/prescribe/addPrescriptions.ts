import { toast } from '@/platform/toast'
import type { TovimarStaff } from '@/utils/session/backOffices'
import { PrescriptionKind, type ClinicGoods, type Prescription } from '../../records/prescriptions'
import { pickFormulas, pickGoods } from './pickers'
import { addChinesePrescriptions, addProjectPrescription, addWesternMedicines } from './prescriptions'

export const kindList = [
  { text: '中药处方', value: PrescriptionKind.chinese },
  { text: '成药处方', value: PrescriptionKind.western },
  { text: '治疗项目', value: PrescriptionKind.project },
]
export type Kind = (typeof kindList)[number]['value']

/** Has the doctor pick goods or formulas, and adds what they make to the list. */
export async function addPrescriptions(kind: Kind, list: Prescription[], clinic: Partial<TovimarStaff>) {
  if (kind === PrescriptionKind.chinese) {
    const known = addChinesePrescriptions(list, (await pickFormulas()) ?? [])
    return toast(known.map((name) => `${name}已存在`).join('\n'))
  }
  const isProject = kind === PrescriptionKind.project
  const choice = isProject ? { title: '治疗项目列表' } : { title: '成药处方列表', select_type: 1 }
  // Nothing was ticked before, so that every goods has been seen.
  const picked = (await pickGoods({ ...choice, goods_type: kind })) as ClinicGoods[] | undefined
  if (!picked) return
  if (isProject) for (const item of picked) addProjectPrescription(list, item, clinic)
  else addWesternMedicines(list, picked)
}
