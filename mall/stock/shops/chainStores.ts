import { asPlace, mapPlaces } from '@/platform/standInPlaces'
import { brandCodes, brndName } from '@/routes/customAddons3/BigBrandOrdering/brands'
import { metresBetween } from '../../engine/distance'
import type { OrderAddress } from '../people/addresses'
import { refuse } from '../../engine'
import { regions } from '../regions'

export interface ChainStore {
  code: string
  brand: string
  name: string
  address: string
  cityId: string
  latitude: number
  longitude: number
  /** From when to when it is open. */
  hours: [from: string, to: string]
}

interface Point {
  latitude: number
  longitude: number
}

/** Every city has an id of the chains' own; most have no store yet. */
export const chainCities = regions
  .filter(({ level }) => level === 2)
  .map(({ name }, index) => ({ id: index + 1, cityId: String(index + 11), cityName: name }))

const cityIdOf = (name: string) => chainCities.find(({ cityName }) => cityName === name)?.cityId ?? ''

const [firstPlace] = mapPlaces

/** Outside restaurant chains: each at most places of the demo mall's town, and at one in the other city. */
export const chainStores: readonly ChainStore[] = brandCodes.flatMap((brand, chain) =>
  mapPlaces.flatMap((place, at) => {
    if (place.city === firstPlace?.city && (at + chain) % 3 === 2) return []
    const { address, ...point } = asPlace(place)
    return {
      ...point,
      address,
      brand,
      code: `${brand.toUpperCase()}${1001 + at}`,
      name: `${brndName(brand)}（${place.name}店）`,
      cityId: cityIdOf(place.city),
      hours: chain % 2 ? ['07:00', '23:00'] : ['08:30', '21:30'],
    }
  }),
)

export const chainStoreBy = (code: string) =>
  chainStores.find((store) => store.code === code) ?? refuse('门店不存在')

/** A chain's stores in a city, the nearest first; where nobody says from where, in any order. */
export function chainStoresIn(city: { brand: string; cityId: string }, here?: Point) {
  return chainStores
    .filter(({ brand, cityId }) => brand === city.brand && cityId === city.cityId)
    .map((store) => ({ store, metres: here ? metresBetween(store, here) : 0 }))
    .sort((one, other) => one.metres - other.metres)
}

/** Where an address lies: at the place of the map that its district has, else its city. */
export function pointOf(address: OrderAddress): Point | undefined {
  const inCity = mapPlaces.filter(({ city }) => city === address.city)
  const place = inCity.find(({ district }) => district === address.district) ?? inCity[0]
  const { latitude, longitude } = address.latitude ? address : (place ?? {})
  return latitude && longitude ? { latitude: latitude, longitude: longitude } : undefined
}
