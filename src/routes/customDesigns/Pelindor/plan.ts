import type { Position } from '@/platform/position'

const metresPerDegree = 111_320

/** How far one place lies from another, in metres to the right and downwards, as a plan shows it. */
export function wayTo(from: Position, to: Position) {
  const narrowing = Math.cos((from.latitude * Math.PI) / 180)
  return {
    x: (to.longitude - from.longitude) * metresPerDegree * narrowing,
    y: (from.latitude - to.latitude) * metresPerDegree,
  }
}

/** What the scale's bar stands for, in metres. */
export const scales = [100, 200, 500, 1000, 2000, 5000, 10_000, 20_000, 50_000]

/** The largest plan on which all places are seen; `room` is what lies beside its middle, in bars. */
export function scaleFor(centre: Position, places: readonly Position[], room: { x: number; y: number }) {
  const needed = places.map((place) => {
    const { x, y } = wayTo(centre, place)
    return Math.max(Math.abs(x) / room.x, Math.abs(y) / room.y)
  })
  return scales.find((scale) => needed.every((metres) => metres <= scale)) ?? 50_000
}
