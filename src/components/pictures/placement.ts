import type { Point, Size } from '../floating'

/** Where a picture lies under a frame, in the frame's own measure: its upper left corner, and how much it is enlarged. */
export interface Placement extends Point {
  scale: number
}
/** Where the fingers are: their middle, and how far they are apart. */
export interface Grip extends Point {
  spread: number
}

const mostZoom = 8

/** The smallest picture that fills the frame. */
const coveringScale = (picture: Size, frame: Size) =>
  Math.max(frame.width / picture.width, frame.height / picture.height)

/** The picture as large as the frame, around its middle. */
export function centred(picture: Size, frame: Size): Placement {
  const scale = coveringScale(picture, frame)
  return {
    x: (frame.width - picture.width * scale) / 2,
    y: (frame.height - picture.height * scale) / 2,
    scale,
  }
}

/** Takes the picture along with the fingers, as far as it still fills the frame. */
export function dragged(placement: Placement, from: Grip, to: Grip, picture: Size, frame: Size): Placement {
  const least = coveringScale(picture, frame)
  const wanted = placement.scale * (to.spread / from.spread)
  const scale = Math.min(Math.max(wanted, least), least * mostZoom)
  const zoom = scale / placement.scale
  const along = (axis: 'x' | 'y', room: number) =>
    Math.min(0, Math.max(to[axis] - (from[axis] - placement[axis]) * zoom, room))
  return {
    x: along('x', frame.width - picture.width * scale),
    y: along('y', frame.height - picture.height * scale),
    scale,
  }
}

/** One finger alone moves the picture, and of many the first two count. */
export function gripOf([first, second = first]: readonly Point[]): Grip | undefined {
  if (!first || !second) return undefined
  return {
    x: (first.x + second.x) / 2,
    y: (first.y + second.y) / 2,
    spread: Math.hypot(second.x - first.x, second.y - first.y) || 1,
  }
}
