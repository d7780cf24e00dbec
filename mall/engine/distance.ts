interface Point {
  latitude: number
  longitude: number
}

/** In the demo mall's town. */
const metresPerDegree = { latitude: 111_000, longitude: 96_000 }

export function metresBetween(one: Point, other: Point) {
  return Math.round(
    Math.hypot(
      (one.latitude - other.latitude) * metresPerDegree.latitude,
      (one.longitude - other.longitude) * metresPerDegree.longitude,
    ),
  )
}

/** "350m", "1.2km" */
export const distanceText = (metres: number) =>
  metres < 1000 ? `${metres}m` : `${(metres / 1000).toFixed(1)}km`

const townCentre: Point = { latitude: 30.2797, longitude: 120.1255 }
const farAway = 300_000

export interface From {
  latitude?: number | string
  longitude?: number | string
}

/** Where a call says that it comes from; the middle of the town for whoever hasn't named a place in it. */
export function readPoint(query: From): Point {
  const point = { latitude: Number(query.latitude), longitude: Number(query.longitude) }
  return metresBetween(point, townCentre) < farAway ? point : townCentre
}

/** What lies around there, each with how far it is. */
export function nearestFirst<One extends Point | { place: Point }>(all: readonly One[], query: From) {
  const here = readPoint(query)
  return all
    .map((one) => ({ one, metres: metresBetween('place' in one ? one.place : one, here) }))
    .toSorted((a, b) => a.metres - b.metres)
}
