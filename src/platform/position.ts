import { Capacitor } from '@capacitor/core'

export interface Position {
  latitude: number
  longitude: number
}

const options = { timeout: 10_000, maximumAge: 30_000 }
const deniedCodes: unknown[] = [1, 'OS-PLUG-GLOC-0003', 'OS-PLUG-GLOC-0008']

/** Why there is no position, in words for the person. */
export class NoPosition extends Error {
  override name = 'NoPosition'
  constructor(
    readonly msg: string,
    options: ErrorOptions,
  ) {
    super(msg, options)
  }
}

/** Since Android 12 people may tell an app only roughly where they are; who is asked for more is asked each time. */
async function isToldRoughly() {
  if (Capacitor.getPlatform() !== 'android') return false
  const { Geolocation } = await import('@capacitor/geolocation')
  try {
    const { location, coarseLocation } = await Geolocation.checkPermissions()
    return location !== 'granted' && coarseLocation === 'granted'
  } catch (error) {
    console.info('location service is off', error)
    return false
  }
}

/** Where the phone is, in the coordinates of the country's maps, which lie some hundred metres beside the satellites'. */
export async function getPosition(): Promise<Position> {
  const [{ Geolocation }, { default: gcoord }] = await Promise.all([
    import('@capacitor/geolocation'),
    import('gcoord'),
  ])
  try {
    const enableHighAccuracy = !(await isToldRoughly())
    const { coords } = await Geolocation.getCurrentPosition({ ...options, enableHighAccuracy })
    const [longitude, latitude] = gcoord.transform(
      [coords.longitude, coords.latitude],
      gcoord.WGS84,
      gcoord.GCJ02,
    )
    return { latitude: Number(latitude.toFixed(6)), longitude: Number(longitude.toFixed(6)) }
  } catch (cause) {
    const isDenied = deniedCodes.includes((cause as { code?: unknown }).code)
    throw new NoPosition(isDenied ? '请先在设置中允许定位' : '暂时无法获取位置', { cause })
  }
}
