export interface Size {
  width: number
  height: number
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
export const rpxPerDot = 2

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
