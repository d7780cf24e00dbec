/*
 * Answers the steward's home call with the nearest store that has an entry in homes, its page
 * content sent as JSON text.
 */
import { stewardApi } from '@/utils/shops/storeSteward'
import { stewardHome } from '../../decoration/stewardHome'
import { answer } from '../../engine'
import { nearestFirst } from '../../engine/distance'
import { sample } from '../../engine/samples'
import { stores } from '../../stock/shops/stores'

sample('/pages/Wistrel/storeIndex/index', {}, { title: '附近的门店' })
sample('/customDesigns/Wistrel/location/index')

/** The stores that have a home of this kind, and whether it opens with an alert. */
const homes = new Map([
  [2, false],
  [5, true],
])

answer(stewardApi.home, (place, visit) => {
  const withHome = visit.of(stores).filter(({ id }) => homes.has(id))
  // With no matching store the optional chaining gives undefined, and the answer is an empty
  // object.
  const store = nearestFirst(withHome, place)[0]?.one
  if (!store) return {}
  // The value in homes decides the alert: store 5 passes true to stewardHome, store 2 false.
  return {
    content: JSON.stringify(stewardHome(store, homes.get(store.id) === true, visit)),
    store: { id: store.id, store_name: store.name, logo_img: `/static/store/${store.id}.svg` },
    store_id: String(store.id),
  }
})
