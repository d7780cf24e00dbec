import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface CarLevel {
  /** The text that is shown. */
  levelName: string
}

export interface CarBrand extends CarLevel {
  levelId: number
  imageUrl: string
}

/** What of a car has been named so far. */
export interface NamedCar {
  levelId: number
  model?: string
  displacement?: string
  year?: string
  version?: string
}

export const carModelApi = addonApi('car-model/v1/default', {
  numbers: ['levelId'],
  /** By their initial letters. */
  brands: get<{}, Record<string, CarBrand[]> | null>('brands'),
  /** What can be named next; models come in groups. */
  next: get<NamedCar, (CarLevel & { children?: CarLevel[] })[]>('next-level'),
})
