import { healthApi, staffHealthApi } from '../../api'

export interface WatchedPatient {
  medical_no?: string
  user_id?: string
}

/** Whose data are asked for: a patient's by the staff, in their own name, else the member's own. */
export const healthOf = ({ medical_no, user_id }: WatchedPatient) =>
  medical_no
    ? { api: staffHealthApi, patient: { medical_no, user_id }, manager: { is_manager: 1 } as const }
    : { api: healthApi }
