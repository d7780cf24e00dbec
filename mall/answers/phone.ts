import { mapPlaces } from '@/platform/standInPlaces'
import { mallApi } from '@/utils/api'
import { versionApi } from '@/utils/api/appVersion'
import { placeApi } from '@/utils/api/places'
import { newestVersion } from '../stock/appVersions'
import { answer, refuse } from '../engine'

function nearest(query: { latitude: number | string; longitude: number | string }) {
  const [lat, lng] = [Number(query.latitude), Number(query.longitude)]
  const distance = (place: { latitude: number; longitude: number }) =>
    Math.hypot(place.latitude - lat, place.longitude - lng)
  const [place] = [...mapPlaces].sort((a, b) => distance(a) - distance(b))
  return place && lat && lng ? { place, location: { lat, lng } } : refuse('位置有误')
}

answer(placeApi.reverseGeocoder, (query) => {
  const { place, location } = nearest(query)
  const { province, city, district, street, streetNumber } = place
  return {
    address: `${province}${city}${district}${street}${streetNumber}`,
    address_component: { province, city, district, street, street_number: `${street}${streetNumber}` },
    location,
  }
})

answer(placeApi.nearest, (query) => {
  const { place, location } = nearest(query)
  const { province, city, district } = place
  return { title: place.name, location, ad_info: { province, city, district } }
})

answer(versionApi.newest, (_, visit) => visit.of(newestVersion))

answer(mallApi.user.jssdkConfig, () => ({
  config: { appId: 'demo', timestamp: 1, nonceStr: 'demo', signature: 'demo', jsApiList: [], debug: false },
}))
