import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'

interface MapPoint {
  lat: number
  lng: number
}

/** What lies at a position. A field that the map doesn't know is missing. */
export interface GeocoderReply {
  address?: string
  address_component?: {
    province?: string
    city?: string
    district?: string
    town?: string
    street?: string
    street_number?: string
  }
  location?: MapPoint
}

/** The place nearest to a position. */
export interface NearestPlace {
  title: string
  location: MapPoint
  ad_info: { province: string; city: string; district: string }
}

interface PositionQuery {
  longitude: number | string
  latitude: number | string
}

export const placeApi = coreApi('v1/mall', {
  reverseGeocoder: post<PositionQuery, GeocoderReply>('reverse-geocoder', { once: false }),
  nearest: post<PositionQuery, NearestPlace>('get-near'),
})
