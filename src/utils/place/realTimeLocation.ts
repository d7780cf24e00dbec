import { getPosition } from '@/platform/position'
import { useRootStore } from '@/store/root'
import { isInstallAddons } from '@/utils/mall/addons'
import { placeApi, type GeocoderReply } from '@/utils/api/places'
import { emitAppEvent } from '@/utils/page/eventHub'
import { keepFoundPlace } from './foundPlace'

/** Asks the mall what lies at a position and keeps it as the app's location, unless the person has chosen one. */
export async function getGeocoder(longitude?: number, latitude?: number): Promise<GeocoderReply> {
  const query = { longitude: String(longitude ?? ''), latitude: String(latitude ?? '') }
  const reply = await placeApi.reverseGeocoder.reply(query)
  const { address_component: place, location } = reply.data ?? {}
  if (reply.code === 0 && place?.street && location) {
    const { province = '', city = '', street, street_number } = place
    keepFoundPlace({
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
  const { basic } = useRootStore().mallConfig
  if (reason === 'onShow') {
    if (basic && state === 'idle' && Date.now() - stoppedAt > periodMs) void refresh()
    return undefined
  }
  stopRealTimeLocation()
  if (basic?.is_real_time_location !== 1) return false
  state = 'running'
  timer = setInterval(refresh, periodMs)
  void refresh()
  return true
}
