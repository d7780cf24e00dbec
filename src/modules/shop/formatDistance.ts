import type { Amount } from '@/utils/values/money'

/** How far a shop is: "350m", "2.5km". */
export function formatDistance(kilometres: Amount | undefined) {
  const distance = Number(kilometres ?? 0)
  return distance > 0 && distance < 1 ? `${Math.round(distance * 1000)}m` : `${distance}km`
}
