import { fillBox } from '@/platform/canvas'
import { isText, layOutText, textDrop, type LabelElement, type LabelText, type Size } from './labels'

export interface Label {
  size: Size
  background: HTMLImageElement
  elements: readonly LabelElement[]
}

const fontOf = ({ fontSize, font }: LabelText) => `${Math.floor(fontSize)}px ${font || 'sans-serif'}`

let pen: CanvasRenderingContext2D | null | undefined

/** A text as it stands on the label, on the screen and in print. */
export function measureText(text: LabelText, label: Size) {
  pen ??= document.createElement('canvas').getContext('2d')
  if (pen) pen.font = fontOf(text)
  return layOutText(text, label, (character) => pen?.measureText(character).width ?? text.fontSize)
}

function write(context: CanvasRenderingContext2D, text: LabelText, label: Size, scale: number) {
  Object.assign(context, {
    font: fontOf(text),
    textBaseline: 'top',
    textAlign: 'left',
    fillStyle: text.color,
  })
  if (text.outline) {
    context.shadowColor = text.outline.color
    // A shadow doesn't grow with the drawing.
    context.shadowBlur = text.outline.size * scale
  }
  for (const { character, x, y } of measureText(text, label).characters) context.fillText(character, x, y)
}

/** Draws a label from the origin; `scale`: pixels for each of its dots. */
export function drawLabel(
  context: CanvasRenderingContext2D,
  { size, background, elements }: Label,
  scale: number,
) {
  context.save()
  context.beginPath()
  context.rect(0, 0, size.width, size.height)
  context.clip()
  fillBox(context, background, { x: 0, y: 0, w: size.width, h: size.height })
  for (const element of [...elements].sort((a, b) => a.zIndex - b.zIndex)) {
    const { left, top, rotate } = element
    context.save()
    if (isText(element)) {
      context.translate(left, top + textDrop)
      context.rotate((rotate * Math.PI) / 180)
      write(context, element, size, scale)
    } else {
      const { width: w, height: h, picture } = element
      context.translate(left + w / 2, top + h / 2)
      context.rotate((rotate * Math.PI) / 180)
      fillBox(context, picture, { x: -w / 2, y: -h / 2, w, h })
    }
    context.restore()
  }
  context.restore()
}
