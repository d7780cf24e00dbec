import { useRootStore } from '@/store/root'
import { told } from '@/utils/values/told'
import type { Amount } from '@/utils/values/money'

/** How far a shop is: "350m", "2.5km"; nothing where the server doesn't tell. Some send it with its unit. */
export function formatDistance(kilometres: Amount | undefined) {
  if (kilometres === undefined || kilometres === '') return undefined
  const distance = Number(kilometres)
  if (Number.isNaN(distance)) return String(kilometres)
  return distance > 0 && distance < 1 ? `${Math.round(distance * 1000)}m` : `${distance}km`
}

/** "距您2.5km", in the unit of the page; nothing where the server doesn't tell. */
export const awayText = (distance: Amount | undefined, unit = 'km') =>
  told`距您${distance === '' ? undefined : distance}${unit}`

/** The same from the app's location: servers count from a place of their own for whoever hasn't named theirs. */
export const awayFromHere = (distance: Amount | undefined, unit?: string) =>
  useRootStore().location ? awayText(distance, unit) : undefined
