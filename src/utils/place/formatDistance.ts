import type { Amount } from '@/utils/values/money'

/** How far a shop is: "350m", "2.5km". Some servers count in metres, 1000 to a kilometre; some send the unit along. */
export function formatDistance(sent: Amount | undefined, perKilometre = 1) {
  const distance = Number(sent ?? 0) / perKilometre
  if (Number.isNaN(distance)) return String(sent)
  return distance > 0 && distance < 1 ? `${Math.round(distance * 1000)}m` : `${Number(distance.toFixed(2))}km`
}
