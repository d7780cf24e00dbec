import { startLoading } from '@/platform/loading'
import { choosePlace, showPlace } from '@/platform/map'
import type { Place } from '@/platform/map'
import { premissionCheck } from '@/platform/permission'
import { getPosition } from '@/platform/position'
import type { Position } from '@/platform/position'
import { storedRecord, storedText } from '@/platform/storage'
import type { LocationInfo } from '@/store/records'
import { useRootStore } from '@/store/root'
import { isInstallAddons } from './addons'
import { mallApi } from './api'
import { placeApi } from './api/places'
import type { GeocoderReply } from './api/places'
import { emitAppEvent } from './eventHub'
import { accepted, reportFailure } from './failure'
import { getAddrInfo } from './places'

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
  const reply = await accepted(
    placeApi.reverseGeocoder({ longitude: `${longitude}`, latitude: `${latitude}` }),
  )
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
  const regions = Object.values(await accepted(mallApi.user.addressInfo()))
  const idOf = (name: string, parent = -1) =>
    regions.find((region) => region.name === name && region.parent_id === parent)?.id
  const provinceId = idOf(found.province, 0)
  const cityId = idOf(found.city, provinceId)
  const districtId = idOf(found.district, cityId)
  const towns = districtId ? (await accepted(mallApi.user.townList({ district_id: districtId }))).list : []
  const town_id = towns.find(({ name }) => name === found.town)?.id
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

/** Lets the person pick a place on the map. Rejects when they pick none. */
async function chooseLocation({ isLock, fetchPCD, fullInfo }: LocationOptions = {}): Promise<LocationResult> {
  const place = await choosePlace(lastPosition())
  if (!place) throw new NoPlaceChosen('没有选择位置')
  return whileLocked(isLock, async () => {
    const found = await describe(place)
    return fetchPCD && fullInfo ? withRegionIds(found) : found
  })
}

export const LocationUtil = { getLocation, chooseLocation, openLocation: showPlace }

const placeNameEntry = storedText('Store_address')

/** Where the person was last, to open the map there. */
function lastPosition(): Position | undefined {
  const { location } = useRootStore()
  return location ? { latitude: location.latitude, longitude: location.longitude } : undefined
}

/** Makes a place the app's location until another is chosen; the phone's own position no longer replaces it. */
export function keepChosenPlace(place: LocationInfo) {
  const root = useRootStore()
  root.setLocationInfo(place)
  root.setIschooseLocation(true)
  placeNameEntry.set(place.address)
}

/** Lets the person choose the app's location on the map; nothing when they didn't, or the phone may not be located. */
export async function pickPlace(): Promise<LocationResult | undefined> {
  if ((await premissionCheck('ACCESS_FINE_LOCATION')) !== 1) return undefined
  try {
    const place = await chooseLocation()
    keepChosenPlace(place)
    return place
  } catch (error) {
    if (!(error instanceof NoPlaceChosen)) reportFailure(error)
    return undefined
  }
}

/** Asks the mall what lies at a position and keeps it as the app's location, unless the person has chosen one. */
export async function getGeocoder(longitude?: number, latitude?: number): Promise<GeocoderReply> {
  const query = { longitude: String(longitude ?? ''), latitude: String(latitude ?? '') }
  const reply = await placeApi.reverseGeocoder(query)
  const { address_component: place, location } = reply.data ?? {}
  const root = useRootStore()
  const isChosen = root.ischooseLocation && root.location
  if (reply.code === 0 && place?.street && location && !isChosen) {
    const { province = '', city = '', street, street_number } = place
    root.setLocationInfo({
      latitude: location.lat,
      longitude: location.lng,
      address: street_number || street,
      province,
      city,
      district: '',
    })
  }
  return reply.data
}

const periodMs = 300_000
const configEntry = storedRecord<{ basic?: { is_real_time_location?: number } } | null>('config', () => null)

let state: 'idle' | 'running' | 'halted' = 'idle'
let timer: ReturnType<typeof setInterval> | undefined
let stoppedAt = -Infinity

async function refresh() {
  try {
    const { longitude, latitude } = await getPosition()
    if (isInstallAddons('StoreSteward')) emitAppEvent('storeSteward', { longitude, latitude })
    await getGeocoder(longitude, latitude)
  } catch (error) {
    console.info('实时位置失败:', error)
    if (state !== 'running') return
    clearInterval(timer)
    state = 'halted'
  }
}

/** Ends the following of the phone's position and notes when. */
export function stopRealTimeLocation() {
  if (state === 'idle') return
  clearInterval(timer)
  state = 'idle'
  stoppedAt = Date.now()
}

/**
 * Follows the phone's position when the mall wants that. "onShow", when the app comes to the front, takes it once if
 * nothing follows it and the last stop is long enough ago.
 */
export function startRealTimeLocation(reason?: 'onShow') {
  const config = configEntry.get()
  if (reason === 'onShow') {
    if (config && state === 'idle' && Date.now() - stoppedAt > periodMs) void refresh()
    return undefined
  }
  stopRealTimeLocation()
  if (config?.basic?.is_real_time_location !== 1) return false
  state = 'running'
  timer = setInterval(refresh, periodMs)
  void refresh()
  return true
}
