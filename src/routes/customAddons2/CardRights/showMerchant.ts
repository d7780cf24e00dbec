import { copyText } from '@/platform/clipboard'
import { showPlace } from '@/platform/map'
import type { CardMerchant } from './records'

/** Where the mall doesn't tell its place, the address can be taken to a map. */
export function showMerchant({ merchant_name: name, address = '', ...place }: CardMerchant) {
  const [latitude, longitude] = [Number(place.latitude), Number(place.longitude)]
  if (latitude && longitude) return showPlace({ name, address, latitude, longitude })
  return copyText(address || name, '地址已复制')
}
