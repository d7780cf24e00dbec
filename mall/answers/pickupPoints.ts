import { pickupApi } from '@/routes/plugins/pages/settings/pickupPoints'
import { asPlace, knownPlaces } from '@/platform/standInPlaces'
import { nearestFirst } from '../engine/distance'
import { answer } from '../engine'
import { paged } from '../engine/paging'
import { sample } from '../engine/samples'

/** Each place of the town has a neighbour who keeps the others' parcels. */
export const points = knownPlaces.map(asPlace).map(({ name, ...place }, index) => ({
  id: index + 1,
  name: `${name}自提点`,
  logo: `/static/store/${name}自提点.svg`,
  ...place,
}))

answer(pickupApi.nearby, ({ keyword = '', ...query }) => {
  const found = points.filter(({ name }) => name.includes(keyword))
  const rows = nearestFirst(found, query).map(({ one, metres }) => ({ ...one, distance: metres }))
  return paged(rows, query)
})

sample('/plugins/pages/settings/location')
sample('/plugins/pages/settings/edit-self-promotion')
