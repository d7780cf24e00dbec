import { shallowRef } from 'vue'
import { onPageShowAgain } from '@/platform/pages'
import { storedRecord } from '@/platform/storage'

export interface FilmCity {
  cityCode: string
  cityName: string
}

/** The city in which somebody looks for films; empty until one is chosen. */
export const filmCity = storedRecord<FilmCity>('movie_city', () => ({ cityCode: '', cityName: '' }))

/** The same on a page, also once another one has changed it. */
export function useFilmCity() {
  const city = shallowRef(filmCity.get())
  onPageShowAgain(() => {
    const now = filmCity.get()
    if (now.cityCode !== city.value.cityCode) city.value = now
  })
  return city
}
