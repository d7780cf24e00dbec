import { storedRecord } from '@/platform/storage'

export interface FilmCity {
  cityCode: string
  cityName: string
}

/** The city in which somebody looks for films; empty until one is chosen. */
export const filmCity = storedRecord<FilmCity>('movie_city', () => ({ cityCode: '', cityName: '' }))
