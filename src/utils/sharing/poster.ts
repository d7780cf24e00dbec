import { asDataAddress, drawPicture, fillBox, loadPicture } from '@/platform/canvas'
import { toast } from '@/platform/toast'
import { useMall } from '@/utils/mall/mall'
import { savePicture } from './savePicture'

/** Positions and sizes are in the poster's own units. */
interface PosterItem {
  x: number
  y: number
}

export interface PosterPicture extends PosterItem {
  /** A picture's address or Base64 text. */
  url: string
  w: number
  h: number
  /** Radius of the corners. */
  r?: number
  /** The poster does without it, as without a portrait. */
  isExtra?: boolean
}

export interface PosterText extends PosterItem {
  /** What a mall hasn't sent leaves its place empty. */
  text: string | undefined
  fontSize: number
  color?: string
  /** Behind the words. */
  backgroundColor?: string
  bold?: boolean
  crossedOut?: boolean
  /** The widest that a line may be; longer texts go on below, up to `maxLines`. */
  maxW?: number
  maxLines?: number
  lineHeight?: number
  align?: 'left' | 'center' | 'right'
}

/** A picture to share, drawn item by item, the first lowest. */
export interface Poster {
  width: number
  height: number
  background?: string
  /** Of the line around it; without one there is none. */
  borderColor?: string
  items: readonly (PosterPicture | PosterText)[]
}

function traceRounded(context: CanvasRenderingContext2D, { x, y, w, h, r = 0 }: PosterPicture) {
  context.beginPath()
  context.moveTo(x + r, y)
  context.arcTo(x + w, y, x + w, y + h, r)
  context.arcTo(x + w, y + h, x, y + h, r)
  context.arcTo(x, y + h, x, y, r)
  context.arcTo(x, y, x + w, y, r)
  context.closePath()
}

/** Breaks between any two characters, as Chinese does; what doesn't fit into the last line ends in "…". */
export function breakLines(
  text: string,
  { maxW = Infinity, maxLines = 1 }: Pick<PosterText, 'maxW' | 'maxLines'>,
  widthOf: (text: string) => number,
) {
  const lines: string[] = []
  let rest = [...text]
  while (rest.length && lines.length < maxLines) {
    let length = rest.length
    while (length > 1 && widthOf(rest.slice(0, length).join('')) > maxW) length -= 1
    const isCut = lines.length === maxLines - 1 && length < rest.length
    lines.push(isCut ? `${rest.slice(0, length - 1).join('')}…` : rest.slice(0, length).join(''))
    rest = rest.slice(length)
  }
  return lines
}

function write(context: CanvasRenderingContext2D, item: PosterText) {
  const { text = '', x, y, fontSize, color = '#1f2329', bold, crossedOut, align = 'left' } = item
  context.font = `${bold ? '600 ' : ''}${fontSize}px system-ui, "PingFang SC", "Microsoft YaHei", sans-serif`
  context.fillStyle = color
  context.textBaseline = 'top'
  context.textAlign = align
  const widthOf = (part: string) => context.measureText(part).width
  breakLines(text, item, widthOf).forEach((line, index) => {
    const top = y + index * (item.lineHeight ?? fontSize * 1.4)
    if (item.backgroundColor) {
      context.fillStyle = item.backgroundColor
      context.fillRect(x - 6, top - 4, widthOf(line) + 12, fontSize + 8)
      context.fillStyle = color
    }
    context.fillText(line, x, top)
    if (crossedOut) context.fillRect(x, top + fontSize / 2, widthOf(line), 1)
  })
}

/** In dots: enough for a phone's whole width, and no more than its memory takes. */
const sharpWidth = 900

/** Draws a poster and gives it as Base64 text; nothing where its background or its code can't be fetched. */
export async function drawPoster({ width, height, background = '#fff', borderColor, items }: Poster) {
  const pictures = await Promise.all(
    items.map((item) => ('url' in item && item.url ? loadPicture(item.url) : undefined)),
  )
  const lost = items.filter((item, index) => 'url' in item && item.url && !pictures[index])
  if (lost.length) toast('图片下载异常')
  if (lost.some((item) => !('isExtra' in item && item.isExtra))) return undefined
  const file = await drawPicture({ width, height, scale: Math.max(1, sharpWidth / width) }, (context) => {
    context.fillStyle = background
    context.fillRect(0, 0, width, height)
    items.forEach((item, index) => {
      if (!('url' in item)) return write(context, item)
      const picture = pictures[index]
      context.save()
      traceRounded(context, item)
      context.fillStyle = '#fff'
      context.fill()
      context.clip()
      if (picture) fillBox(context, picture, item)
      context.restore()
    })
    if (!borderColor) return
    context.strokeStyle = borderColor
    context.lineWidth = 4
    context.strokeRect(2, 2, width - 4, height - 4)
  })
  return asDataAddress(file)
}

export interface GoodsPoster {
  picture: string
  title: string
  /** With its currency symbol. */
  price: string
  originalPrice?: string
  avatar: string
  nickname: string
  /** The QR code's picture. */
  code: string
}

/** The poster with which a member recommends goods. */
export function goodsPoster({
  picture,
  title,
  price,
  originalPrice = '',
  avatar,
  nickname,
  code,
}: GoodsPoster): Poster {
  const grey = '#8a9099'
  return {
    width: 300,
    height: 452,
    items: [
      { url: picture, x: 0, y: 0, w: 300, h: 300 },
      { text: price, x: 16, y: 314, fontSize: 22, color: useMall().textColors, bold: true },
      { text: originalPrice, x: 16, y: 344, fontSize: 11, color: grey, crossedOut: true },
      { text: title, x: 16, y: 364, fontSize: 13, maxW: 164, maxLines: 2 },
      { url: avatar, x: 16, y: 412, w: 24, h: 24, r: 12, isExtra: true },
      { text: `${nickname} 推荐`, x: 46, y: 418, fontSize: 11, color: grey, maxW: 140 },
      { url: code, x: 186, y: 308, w: 108, h: 108 },
      { text: '长按识别二维码', x: 240, y: 421, fontSize: 10, color: grey, align: 'center' },
    ],
  }
}

/** Saves a drawn poster, for callers that have it as Base64 text. */
export const imageDownloader = {
  async downloadImageFromBase64(picture: string) {
    if (!picture.startsWith('data:') || !picture.includes(',')) {
      console.info('Failed to process base64:', 'Invalid base64 format')
      return
    }
    await savePicture(picture)
  },
}
