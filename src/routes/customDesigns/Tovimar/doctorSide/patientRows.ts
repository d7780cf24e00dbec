import { formatAddress } from '@/platform/pages'
import { OrderStatus } from '@/utils/api/records/order'
import { StaffPosition } from '../records/clinics'
import type { RegistrationRow } from '../records/registrations'
import { EditorMode } from './prescribe/draft'

/** Who isn't here yet, or never came. */
export function absenceOf({ order_status, nurse_id }: RegistrationRow) {
  if (order_status === OrderStatus.awaitingPickup) return '未报到'
  return order_status === OrderStatus.awaitingComment && !nurse_id ? '未报到(已过期)' : undefined
}

/** What a doctor can write for a patient whom a nurse has checked in. */
function prescribing({ nurse_id, medical_record_id, is_pay }: RegistrationRow) {
  if (!nurse_id) return undefined
  if (!medical_record_id) return { name: '开药', flag: EditorMode.prescribe }
  return is_pay === 1
    ? { name: '再次开药', flag: EditorMode.again }
    : { name: '修改处方', flag: EditorMode.modify }
}

/** What staff can do with a patient, by their position: a button for each page. */
export function patientActions(row: RegistrationRow, position: number) {
  const { patient, user, medical_no, main_order_id, record_id } = row
  if (!patient) return []
  const { name } = patient
  const detail = {
    name: '查看病情',
    opens: formatAddress({
      route: '/customDesigns/Tovimar/doctorSide/patientDetail',
      query: { medical_no, name, user_id: user?.id },
    }),
  }
  const editor = position === StaffPosition.doctor ? prescribing(row) : undefined
  if (!editor) return [detail]
  const query = { order_id: main_order_id, name, flag: editor.flag, record_id, medical_no }
  const route = '/customDesigns/Tovimar/doctorSide/prescribe'
  return [{ name: editor.name, opens: formatAddress({ route, query }) }, detail]
}
