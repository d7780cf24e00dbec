export interface Size {
  width: number
  height: number
}

export interface Point {
  x: number
  y: number
}

/**
 * Lengths on a label are in its own dots, of which the app's width has 375: what is designed on any phone is printed as
 * it is shown.
 */
interface Placed {
  id: number
  left: number
  top: number
  width: number
  /** Clockwise, in degrees: a picture turns about its middle, a text about its top left corner. */
  rotate: number
  zIndex: number
}

export interface LabelPicture extends Placed {
  /** It has come, so that it is printed, too. */
  picture: HTMLImageElement
  height: number
}

export interface LabelText extends Placed {
  value: string
  /** Where its lines break; 0: as wide as its words, up to the label's width. */
  width: number
  fontSize: number
  color: string
  /** A font that has come; empty for the phone's own. */
  font: string
  letterSpacing: number
  textAlign: 'left' | 'center' | 'right'
  outline?: { color: string; size: number }
}

export type LabelElement = LabelPicture | LabelText

export const isText = (element: LabelElement): element is LabelText => 'value' in element

const rpxOfApp = 750
const rpxPerDot = 2

/** How large a label is edited, in rpx: as wide as the app, unless it would be too high for the page's other parts. */
export function getScaleSize(
  { width, height }: Size,
  {
    windowWidth,
    windowHeight,
    statusBarHeight,
  }: { windowWidth: number; windowHeight: number; statusBarHeight: number },
): Size {
  const rpx = windowWidth / rpxOfApp
  const room = windowHeight - statusBarHeight - 44 - (80 + 240) * rpx - 150
  const highest = Math.max(560, room / rpx - 24)
  const shape = (height > 0 ? height : 1) / (width > 0 ? width : 1)
  const widest = Math.min(726, highest / shape)
  return { width: Math.round(widest), height: Math.round(widest * shape) }
}

export const inDots = ({ width, height }: Size): Size => ({
  width: width / rpxPerDot,
  height: height / rpxPerDot,
})

/** How many dots a pixel of the screen has. */
export const dotsPerPixel = (windowWidth: number) => rpxOfApp / rpxPerDot / windowWidth

// --- texts ---

/** A text lies lower than its `top` says. */
export const textDrop = 5
const textMargin = 10

/** Where each character of a text stands, from its top left corner, and how much room they take. */
export function layOutText(
  { value, width, fontSize, letterSpacing, textAlign }: LabelText,
  label: Size,
  widthOf: (character: string) => number,
) {
  const lineHeight = Math.floor(fontSize)
  const widthOfLine = (line: readonly string[]) =>
    line.reduce((sum, character) => sum + widthOf(character) + letterSpacing, -letterSpacing)

  const lines: string[][] = [[]]
  for (const character of value) {
    const line = lines.at(-1) ?? []
    const isFull = line.length && widthOfLine([...line, character]) > (width || label.width) - textMargin
    if (isFull) lines.push([character])
    else line.push(character)
  }

  const box = {
    width: width || Math.max(...lines.map(widthOfLine)) + textMargin,
    height: lines.length * lineHeight,
  }
  const characters = lines.flatMap((line, index) => {
    const room = box.width - widthOfLine(line)
    let x = { left: 0, center: room / 2, right: room - textMargin }[textAlign]
    return line.map((character) => {
      const placed = { character, x, y: index * lineHeight }
      x += widthOf(character) + letterSpacing
      return placed
    })
  })
  return { ...box, characters }
}

// --- what a finger makes of them ---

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
