import type { RegionChoice } from '@/components/region/regions'
import type { Place } from '@/platform/map'

type RegionId = number | ''

/** Where a shop is, as applications carry it beside its address. */
export interface ShopLocation {
  province: string
  province_id: RegionId
  city: string
  city_id: RegionId
  district: string
  district_id: RegionId
  latitude: string
  longitude: string
}

/** The same as a form edits it: one answer for the region, one for the point on the map. */
export interface LocationAnswers {
  region: RegionChoice | null
  place: Place | null
}

/** A server may send ids as text. */
const idOf = (id: number | string | undefined): RegionId => Number(id) || ''

type Sent = { [Name in keyof ShopLocation]?: ShopLocation[Name] | string } & { address?: string }

/** What the form begins with: what was sent before, or nothing. */
export function locationAnswers(sent: Sent = {}): LocationAnswers {
  const { province = '', city = '', district = '', address = '', latitude, longitude } = sent
  const province_id = idOf(sent.province_id)
  const ids = { province_id, city_id: idOf(sent.city_id), district_id: idOf(sent.district_id) }
  return {
    region: province_id ? { province, city, district, ...ids, detail: '' } : null,
    place: latitude ? { name: '', address, latitude: Number(latitude), longitude: Number(longitude) } : null,
  }
}

export function locationOf({ region, place }: LocationAnswers): ShopLocation {
  return {
    province: region?.province ?? '',
    province_id: region?.province_id ?? '',
    city: region?.city ?? '',
    city_id: region?.city_id ?? '',
    district: region?.district ?? '',
    district_id: region?.district_id ?? '',
    latitude: String(place?.latitude || ''),
    longitude: String(place?.longitude || ''),
  }
}
