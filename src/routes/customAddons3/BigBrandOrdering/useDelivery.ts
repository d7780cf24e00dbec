import { watch } from 'vue'
import { onPageShow } from '@/platform/pages'
import type { AddressRecord } from '@/utils/api/records/account'
import { reportFailure } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { findAddress } from './api'
import { findCityId } from './cities'
import { addressIdEntry, cartEntry, cityIdEntry } from './storage'

interface Delivery {
  address: AddressRecord | null
  /** Empty while it isn't known. */
  cityId: string
}

const isSamePlace = (one: Delivery['address'], other: Delivery['address'] = null) =>
  one?.id === other?.id && one?.city === other?.city

/** Where food is ordered to. The address may have been changed or deleted meanwhile: each showing of the page asks anew. */
export function useDelivery() {
  const delivery = useLoad(
    async (): Promise<Delivery> => {
      const address = await findAddress(addressIdEntry.get())
      if (!address) return { address, cityId: '' }
      const known = delivery.data
      const formerId = known && isSamePlace(address, known.address) ? known.cityId : ''
      const cityId = await findCityId(address.city).catch((failure) => {
        reportFailure(failure)
        return formerId
      })
      return { address, cityId }
    },
    { immediate: false },
  )
  onPageShow(delivery.load)

  watch(
    () => delivery.data,
    (now, before) => {
      if (!now) return
      // What is in the cart is sold by a store of the former place.
      if (!isSamePlace(now.address, before?.address)) cartEntry.remove()
      addressIdEntry.set(String(now.address?.id ?? ''))
      cityIdEntry.set(now.cityId)
    },
    { flush: 'sync' },
  )
  return delivery
}
