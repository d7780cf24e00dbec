import { showText } from '@/platform/modal'
import { isJSON, safeParseJSON } from '@/utils/values/data'
import { handleTime } from '@/utils/values/dates'
import {
  currentMedicalHistoryType,
  type ClinicGoods,
  type Diagnosis,
  type HistoryEntry,
} from './records/prescriptions'

/** A diagnosis comes in several forms: its history as a list, the same as JSON, or the present illness alone. */
export function historyOf({ current_medical_history: told = [] }: Partial<Diagnosis>): HistoryEntry[] {
  const read = typeof told === 'string' && isJSON(told) ? safeParseJSON<unknown>(told) : told
  if (Array.isArray(read)) return read.map(({ key, value }: HistoryEntry) => ({ key: Number(key), value }))
  return read ? [{ key: currentMedicalHistoryType[0].key, value: String(read) }] : []
}

/** A revisit's time as text; an empty one where none is known. */
export const revisitText = ({ next_visit_time }: Partial<Diagnosis>) => handleTime(next_visit_time)

/** "18天后过期" */
export function expireWarnBatchesDay(days: number) {
  return days > 0 ? `${days}天后过期` : days === 0 ? '今天过期' : '已过期'
}

/** What a pharmacist is told of packs that have to be used soon: one text for each. */
export const expiryNotes = ({ expire_warn_batches: batches }: Pick<ClinicGoods, 'expire_warn_batches'>) =>
  (Array.isArray(batches) ? batches : []).map(
    ({ batch_no, days }) => `${batch_no} (${expireWarnBatchesDay(days ?? 0)})`,
  )

/** Tells them; a tap beside the notice closes it. */
export async function onSeeGoodsExpire(goods: Pick<ClinicGoods, 'expire_warn_batches'>) {
  const notes = expiryNotes(goods)
  if (notes.length) await showText(notes.join('\n'))
}
