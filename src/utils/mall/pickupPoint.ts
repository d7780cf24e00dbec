import { storedRecord } from '@/platform/storage'

/** Where neighbours collect what they have bought together. */
export interface PickupPoint {
  id: number
  name: string
  logo: string
  address: string
  /** In metres, on foot. */
  distance: number
  longitude: number
  latitude: number
}

/** The point that the home page's goods follow. */
export const chosenPickupPoint = storedRecord<PickupPoint | null>('community', () => null)
