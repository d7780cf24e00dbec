import { storePlaceApi } from '@/routes/plugins2/Store/placeApi'
import { metresBetween, readPoint } from '../engine/distance'
import { answer } from '../engine'
import { stores } from '../stock/shops/stores'

answer(storePlaceApi.associated, (query, visit) => {
  if (!query.latitude) return { store_id: '' }
  const from = readPoint(query)
  const [nearest] = visit.of(stores).toSorted((a, b) => metresBetween(a, from) - metresBetween(b, from))
  return { store_id: nearest?.id ?? '' }
})
