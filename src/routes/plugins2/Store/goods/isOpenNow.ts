import type { SellingStore } from '@/utils/api/records/store'
import { handleTime } from '@/utils/values/dates'

const clock = (time: string) => time.padStart(5, '0')

/** Whether a store is open for business: as the server says, else by its hours, which may go past midnight. */
export function isOpenNow(
  { shop_status, business_time_start, business_time_end }: SellingStore,
  now: Date = new Date(),
) {
  if (shop_status !== undefined) return shop_status === 1
  if (!business_time_start || !business_time_end) return true
  const [opens, closes, time] = [
    clock(business_time_start),
    clock(business_time_end),
    handleTime(now, 'HH:mm'),
  ]
  if (opens === closes) return true
  return opens < closes ? time >= opens && time < closes : time >= opens || time < closes
}
