import type { Amount } from '@/utils/values/money'

/** How far a shop is: "350m", "2.5km". Some servers send it with its unit. */
export function formatDistance(kilometres: Amount | undefined) {
  const distance = Number(kilometres ?? 0)
  if (Number.isNaN(distance)) return String(kilometres)
  return distance > 0 && distance < 1 ? `${Math.round(distance * 1000)}m` : `${distance}km`
}
