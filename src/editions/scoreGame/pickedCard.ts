import { storedRecord } from '@/platform/storage'

/** A held service card, as far as an order that it pays has to know it. */
export interface PickedCard {
  id: number
  /** Uses left. */
  num?: number
  card?: { name?: string; background?: string; background_type?: number }
}

/** The card that was chosen for the order that is being made. */
export const pickedCard = storedRecord<PickedCard | null>('ScoreSecondaryCardData', () => null, {
  personal: true,
})
