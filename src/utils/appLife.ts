import { Capacitor } from '@capacitor/core'
import { storedRecord, storedText } from '@/platform/storage'
import { getSystemInfo } from '@/platform/systemInfo'
import { randomText } from './values/random'

const deviceEntry = storedRecord('deviceType', () => ({}))
const deviceIdEntry = storedText('deviceMac')

/** Notes what the login tells the mall of this phone. Phones keep their real addresses to themselves: a number of our own does. */
export function noteDevice() {
  deviceEntry.set(getSystemInfo())
  if (!deviceIdEntry.get()) deviceIdEntry.set(randomText())
}

async function followVisibility() {
  const { startRealTimeLocation, stopRealTimeLocation } = await import('./place/realTimeLocation')
  if (document.hidden) stopRealTimeLocation()
  else startRealTimeLocation('onShow')
}

/** The first page comes first. */
const pauseMs = 2000

async function afterFirstPage() {
  const [{ startRealTimeLocation }, { appCheckVersion }] = await Promise.all([
    import('./place/realTimeLocation'),
    import('./mall/appVersion'),
  ])
  startRealTimeLocation()
  await appCheckVersion('app')
}

/** Who starts without reception gets it with the connection. */
const whenConnected = () => window.addEventListener('online', () => void afterFirstPage(), { once: true })

/** What the app does beside its pages from its start on: the phone's links and position, new versions. */
export function followAppLife() {
  if (Capacitor.isNativePlatform())
    void import('@/platform/fromPhone').then(({ followPhone }) => followPhone())
  document.addEventListener('visibilitychange', followVisibility)
  setTimeout(() => void afterFirstPage().catch(whenConnected), pauseMs)
}
