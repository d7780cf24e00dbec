import {
  isText,
  rpxPerDot,
  textDrop,
  type LabelElement,
  type LabelPicture,
  type LabelText,
  type Size,
} from './labels'

interface Point {
  x: number
  y: number
}

/** Where an element is taken: by itself, to turn it, at its lower right corner, or at an edge. */
export type Grip = 'move' | 'turn' | 'corner' | 'left' | 'right' | 'top' | 'bottom'

interface Box extends Size {
  left: number
  top: number
}

/** An element may be drawn over the label's edge, but not out of reach. */
const reach = 20

const between = (least: number, value: number, most: number) => Math.min(most, Math.max(least, value))
const apart = (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y })
const angleOf = ({ x, y }: Point) => (Math.atan2(y, x) * 180) / Math.PI

function turned({ x, y }: Point, degrees: number): Point {
  const angle = (degrees * Math.PI) / 180
  const [sin, cos] = [Math.sin(angle), Math.cos(angle)]
  return { x: x * cos - y * sin, y: x * sin + y * cos }
}

/** An edge follows the finger up to the label's, while the opposite one stays. */
function pullEdge(
  { left, top, width, height }: Box,
  grip: Grip,
  by: Point,
  label: Size,
  least: Size,
): Partial<Box> {
  const [right, bottom] = [left + width, top + height]
  switch (grip) {
    case 'left': {
      const edge = between(Math.max(0, right - label.width), left + by.x, right - least.width)
      return { left: edge, width: right - edge }
    }
    case 'right':
      return { width: between(least.width, width + by.x, Math.max(least.width, label.width - left)) }
    case 'top': {
      const edge = between(Math.max(0, bottom - label.height), top + by.y, bottom - least.height)
      return { top: edge, height: bottom - edge }
    }
    default:
      return { height: between(least.height, height + by.y, Math.max(least.height, label.height - top)) }
  }
}

/** What changes of an element, as large as `size`, that a finger has taken at `from` and drawn to `to`. */
export function dragged(
  element: LabelElement,
  size: Size,
  grip: Grip,
  [from, to]: readonly [Point, Point],
  label: Size,
): Partial<Omit<LabelPicture, 'picture'> & Pick<LabelText, 'fontSize'>> {
  const { left, top, rotate } = element
  const way = apart(to, from)
  if (grip === 'move')
    return {
      left: between(reach - size.width, left + way.x, label.width - reach),
      top: between(reach - size.height, top + way.y, label.height - reach),
    }

  const corner = { x: left, y: isText(element) ? top + textDrop : top }
  const middle = { x: left + size.width / 2, y: top + size.height / 2 }
  const pivot = isText(element) ? corner : middle
  if (grip === 'turn') return { rotate: rotate + angleOf(apart(to, pivot)) - angleOf(apart(from, pivot)) }

  if (grip === 'corner') {
    const fromCorner = (finger: Point) => {
      const { x, y } = apart(turned(apart(finger, pivot), -rotate), apart(corner, pivot))
      return Math.hypot(x, y)
    }
    // Both sides alike, and half as far as the finger goes.
    const grown = (fromCorner(to) - fromCorner(from)) / rpxPerDot
    if (!isText(element))
      return { width: Math.max(10, size.width + grown), height: Math.max(10, size.height + grown) }
    const fontSize = Math.max(10, element.fontSize * (1 + grown / size.width))
    return { fontSize, width: (element.width * fontSize) / element.fontSize }
  }

  const along = turned(way, -rotate)
  if (!isText(element)) return pullEdge({ left, top, ...size }, grip, along, label, { width: 10, height: 10 })
  const box = { left, top, width: size.width, height: element.fontSize }
  const { height: fontSize, ...place } = pullEdge(box, grip, along, label, { width: 20, height: 10 })
  return fontSize ? { ...place, fontSize } : place
}
