import { storePlaceApi } from '@/routes/plugins2/Store/placeApi'
import { nearestFirst } from '../engine/distance'
import { answer } from '../engine'
import { stores } from '../stock/shops/stores'

answer(storePlaceApi.associated, (query, visit) => {
  if (!query.latitude) return { store_id: '' }
  const [nearest] = nearestFirst(visit.of(stores), query)
  return { store_id: nearest?.one.id ?? '' }
})
