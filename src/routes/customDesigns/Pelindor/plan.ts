import type { Position } from '@/platform/position'
import { wayTo } from '@/utils/place/distance'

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
