import { shallowRef } from 'vue'
import { askModal } from '@/platform/modal'
import { onPageShowAgain, openPage, usePage } from '@/platform/pages'
import { storedRecord } from '@/platform/storage'
import type { CakeCity } from './api'

/** Where cakes are to be delivered; empty until a city is chosen. */
export const cakeCity = storedRecord<Partial<CakeCity>>('cake_city', () => ({}))

export const chooseCakeCity = () => openPage('/plugins2/Cake/selectCity')

/** The chosen city, also once another page has changed it. */
export function useCakeCity() {
  const page = usePage()
  const city = shallowRef(cakeCity.get())
  onPageShowAgain(() => {
    const now = cakeCity.get()
    if (now.third_city_id !== city.value.third_city_id) city.value = now
  })
  return {
    city,
    /** Asks for one where none is chosen; true when there is. */
    async need() {
      if (city.value.third_city_id) return true
      if (await askModal({ content: '请选择城市' })) page.open('/plugins2/Cake/selectCity')
      return false
    },
  }
}
