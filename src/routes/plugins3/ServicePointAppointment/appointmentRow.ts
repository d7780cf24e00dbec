import { personOf } from '@/modules/records/recordParts'
import type { RecordContent } from '@/modules/records/types'
import { told } from '@/utils/values/told'
import type { AppointmentLogRow } from './api'

export const isWrittenOff = ({ underwrite_user_id }: AppointmentLogRow) => underwrite_user_id > 0

/** An appointment, and what became of it. */
export function appointmentRow(row: AppointmentLogRow): RecordContent {
  const isDone = isWrittenOff(row)
  const { underwriter } = row
  return {
    title: told`预约时间：${row.reserve_at}`,
    status: isDone ? { text: '已核销', tone: 'good' } : { text: '未核销', tone: 'waiting' },
    person:
      isDone && underwriter ? personOf({ ...underwriter.user, user_id: underwriter.user_id }) : undefined,
    lines: {
      核销时间: row.underwrite_at || undefined,
      核销服务点: row.servicePoint?.name || undefined,
      核销次数: isDone ? row.reserve_num : undefined,
      核销后剩余盒数: isDone ? row.remaining_num : undefined,
    },
  }
}
