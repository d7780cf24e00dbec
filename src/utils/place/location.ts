import { openDialogs } from '@/platform/dialogs'
import { startLoading } from '@/platform/loading'
import { choosePlace, showPlace, type Place } from '@/platform/map'
import { pageInFront } from '@/platform/pages'
import { premissionCheck } from '@/platform/permission'
import { hasPhoneServices } from '@/platform/phoneServices'
import { getPosition, type Position } from '@/platform/position'
import { makePersonal, storedText } from '@/platform/storage'
import type { LocationInfo } from '@/store/records'
import { useRootStore } from '@/store/root'
import { mallApi } from '@/utils/api'
import { placeApi } from '@/utils/api/places'
import { listed, reportFailure } from '@/utils/server/failure'
import { keepFoundPlace } from './foundPlace'
import { getAddrInfo } from './places'
import { findByName, findPlace, treeOfRecords } from './regions'

declare module '@/platform/pages/pageInstance' {
  interface PageAnswers {
    /** What the location page was left with. */
    placeChosen: LocationInfo
  }
}

export interface LocationResult extends LocationInfo {
  /** The name of the picked place. */
  poiName: string
  street: string
  fullAddress: string
  provinceId?: number
  cityId?: number
  districtId?: number
  town?: string
  town_id?: number
  /** Province, city and district as one text. */
  regionAddress?: string
}

export interface LocationOptions {
  /** Locks the page while the position is taken. */
  isLock?: boolean
  /** Also names province, city and district. */
  fetchPCD?: boolean
  /** With `fetchPCD`: also their ids, and the town. */
  fullInfo?: boolean
}

const nowhere = {
  address: '',
  poiName: '',
  province: '',
  city: '',
  district: '',
  street: '',
  fullAddress: '',
}

async function whatIsAt({ longitude, latitude }: Position) {
  const reply = await placeApi.reverseGeocoder({ longitude: `${longitude}`, latitude: `${latitude}` })
  const {
    province = '',
    city = '',
    district = '',
    street = '',
    street_number,
    town,
  } = reply.address_component ?? {}
  const fullAddress = reply.address ?? province + city + district + (street_number || street)
  return { province, city, district, street, town, address: street_number || street, fullAddress }
}

async function withRegionIds<Found extends LocationInfo & { town?: string }>(found: Found) {
  const regions = findPlace(treeOfRecords(await mallApi.user.addressInfo()), found)
  const [provinceId, cityId, districtId] = regions.map(({ id }) => id)
  const towns = districtId ? await listed(mallApi.user.townList({ district_id: districtId })) : []
  const town_id = findByName(towns, found.town ?? '')?.id
  const regionAddress = found.province + found.city + found.district
  return { ...found, provinceId, cityId, districtId, town_id, regionAddress }
}

async function whileLocked<Result>(isLock: boolean | undefined, work: () => Promise<Result>) {
  const unlock = isLock ? startLoading() : undefined
  try {
    return await work()
  } finally {
    unlock?.()
  }
}

/** Where the phone is. Rejects with a `message` for the person. */
function getLocation({ isLock, fetchPCD, fullInfo }: LocationOptions = {}): Promise<LocationResult> {
  return whileLocked(isLock, async () => {
    const position = await getPosition()
    if (!fetchPCD) return { ...nowhere, ...position }
    const found = { ...nowhere, ...position, ...(await whatIsAt(position)) }
    return fullInfo ? withRegionIds(found) : found
  })
}

/** The place's region comes with its address; the map's own server is asked only where it doesn't. */
async function describe({ name, address, latitude, longitude }: Place) {
  const point = { latitude, longitude }
  const parts = getAddrInfo({ address, name })
  if (!parts) return { ...point, ...(await whatIsAt(point)), address: name || address, poiName: name }
  const { REGION_PROVINCE: province, REGION_CITY: city, REGION_COUNTRY: district } = parts
  const street = address.slice(address.lastIndexOf(district) + district.length)
  return {
    ...point,
    province,
    city,
    district,
    street,
    address: name || address,
    poiName: name,
    fullAddress: address,
  }
}

class NoPlaceChosen extends Error {}

/**
 * Lets the person pick a place on the map, which opens where they were last; nothing when they pick none. A browser has
 * no map: there it is where they are.
 */
export async function askPlace(around = lastPosition(), isLock = true): Promise<Place | undefined> {
  if (hasPhoneServices()) return choosePlace(around)
  const { address: name, fullAddress: address, ...here } = await getLocation({ isLock, fetchPCD: true })
  return { name, address, latitude: here.latitude, longitude: here.longitude }
}

/** The same with the place's region. Rejects when they pick none. */
async function chooseLocation({ isLock, fetchPCD, fullInfo }: LocationOptions = {}): Promise<LocationResult> {
  const place = await askPlace(lastPosition(), isLock)
  if (!place) throw new NoPlaceChosen('没有选择位置')
  return whileLocked(isLock, async () => {
    const found = await describe(place)
    return fetchPCD && fullInfo ? withRegionIds(found) : found
  })
}

export const LocationUtil = { getLocation, chooseLocation, openLocation: showPlace }

/** Where the person was last, to open the map there. */
function lastPosition(): Position | undefined {
  const { location } = useRootStore()
  return location ? { latitude: location.latitude, longitude: location.longitude } : undefined
}

/** The same place under the names by which stores' pages of other builds on this phone know it. */
const storeEntries = { lat: storedText('lat'), lng: storedText('lng'), address: storedText('Store_address') }

function keepForStores(place: LocationInfo) {
  storeEntries.lat.set(String(place.latitude))
  storeEntries.lng.set(String(place.longitude))
  storeEntries.address.set(place.address)
}

/** Makes a place the app's location until another is chosen; the phone's own position no longer replaces it. */
export function keepChosenPlace(place: LocationInfo) {
  const root = useRootStore()
  root.setLocationInfo(place)
  root.setIschooseLocation(true)
  keepForStores(place)
  // It may be where they live.
  makePersonal('comLocation', ...Object.values(storeEntries).map(({ key }) => key))
}

/** Makes where the phone is the app's location, unless the person has chosen a place. */
export async function keepPhonePlace() {
  const place = await getLocation({ fetchPCD: true })
  if (useRootStore().ischooseLocation) return
  keepFoundPlace(place)
  keepForStores(place)
}

/** For a page whose distances count from the app's location: where there is none yet, `located` loads them anew with it. */
export function locateOnce(located: () => unknown) {
  if (useRootStore().location) return
  keepPhonePlace().then(located, (error) => console.info('获取位置失败:', error))
}

export interface PickOptions {
  /** Hears of who left the map without a place. */
  cancelled?: () => void
  /** For a page that asks as it opens: who doesn't let the phone be located isn't told so each time. */
  silent?: boolean
}

/** Lets the person pick a place; nothing when they didn't, or the phone may not be located. */
export async function pickOnMap({ cancelled, silent = false }: PickOptions = {}): Promise<
  LocationResult | undefined
> {
  const page = pageInFront()
  if ((await premissionCheck('ACCESS_FINE_LOCATION', { silent })) !== 1 || page.isLeaving()) return undefined
  // Who has begun to answer something else meanwhile isn't interrupted.
  if (silent && openDialogs.length) return undefined
  try {
    return await chooseLocation({ isLock: !silent })
  } catch (error) {
    if (error instanceof NoPlaceChosen) cancelled?.()
    else if (silent) console.info('获取位置失败:', error)
    else reportFailure(error)
    return undefined
  }
}

/** The same for the app's location, which stays until another is chosen. */
export async function pickPlace(options?: PickOptions) {
  const place = await pickOnMap(options)
  if (place) keepChosenPlace(place)
  return place
}
