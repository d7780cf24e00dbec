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
