import { storedRecord } from '@/platform/storage'
import type { WineBox, WineChoice } from './api'

/** The box that was chosen last, for which the labels are designed. */
export const boxChoice = storedRecord<Partial<WineChoice & { id: number; goods: WineBox['goods'] }>>(
  'customProBoxData',
  () => ({}),
)
