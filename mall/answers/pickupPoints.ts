import { pickupApi } from '@/modules/place/pickupPoints'
import { asPlace, knownPlaces } from '@/platform/standInPlaces'
import { answer } from '../engine'
import { paged } from '../paging'
import { sample } from '../samples'

const metresPerDegree = { latitude: 111_000, longitude: 96_000 }

/** Each place of the town has a neighbour who keeps the others' parcels. */
const points = knownPlaces.map(asPlace).map(({ name, ...place }, index) => ({
  id: index + 1,
  name: `${name}自提点`,
  logo: `/static/store/${index + 1}.svg`,
  ...place,
}))

answer(pickupApi.nearby, ({ keyword = '', latitude, longitude, ...page }) => {
  const from = { latitude: Number(latitude) || 30.2797, longitude: Number(longitude) || 120.1255 }
  const distanceTo = (point: typeof from) =>
    Math.round(
      Math.hypot(
        (point.latitude - from.latitude) * metresPerDegree.latitude,
        (point.longitude - from.longitude) * metresPerDegree.longitude,
      ),
    )
  const found = points
    .filter(({ name }) => name.includes(keyword))
    .map((point) => ({ ...point, distance: distanceTo(point) }))
  return paged(
    found.sort((a, b) => a.distance - b.distance),
    page,
  )
})

sample('/plugins/pages/settings/location')
sample('/plugins/pages/settings/edit-self-promotion')
