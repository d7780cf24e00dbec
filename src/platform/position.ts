export interface Position {
  latitude: number
  longitude: number
}

const options = { enableHighAccuracy: true, timeout: 10_000, maximumAge: 30_000 }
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

/** Where the phone is, in the coordinates of the country's maps, which lie some hundred metres beside the satellites'. */
export async function getPosition(): Promise<Position> {
  const [{ Geolocation }, { default: gcoord }] = await Promise.all([
    import('@capacitor/geolocation'),
    import('gcoord'),
  ])
  try {
    const { coords } = await Geolocation.getCurrentPosition(options)
    const [longitude, latitude] = gcoord.transform(
      [coords.longitude, coords.latitude],
      gcoord.WGS84,
      gcoord.GCJ02,
    )
    return { latitude: Number(latitude.toFixed(6)), longitude: Number(longitude.toFixed(6)) }
  } catch (cause) {
    const isDenied = deniedCodes.includes((cause as { code?: unknown }).code)
    throw new NoPosition(isDenied ? '没有定位权限' : '暂时无法获取位置', { cause })
  }
}
