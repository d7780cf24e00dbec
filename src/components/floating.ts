export interface Point {
  x: number
  y: number
}
export interface Size {
  width: number
  height: number
}

/** A finger that moved less, in px, has tapped. */
const tapRange = 5

export function isTap(from: Point, to: Point) {
  return Math.hypot(to.x - from.x, to.y - from.y) < tapRange
}

const margin = 8

/** The nearest place at which the whole button is on the screen, with a margin all round; not above `top`. */
export function keepInside({ x, y }: Point, button: Size, screen: Size, top = margin): Point {
  const within = (at: number, room: number, least = margin) => Math.max(least, Math.min(at, room - margin))
  return { x: within(x, screen.width - button.width), y: within(y, screen.height - button.height, top) }
}
