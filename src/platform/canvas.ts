import { pause } from './pause'

const patienceMs = 8000
/** What only this phone has, be it drawn or picked. */
export const isAtHand = (address: string) => /^(data|blob):/.test(address)

function readPicture(address: string) {
  return new Promise<HTMLImageElement | undefined>((resolve) => {
    const picture = new Image()
    picture.addEventListener('load', () => resolve(picture))
    picture.addEventListener('error', () => resolve(undefined))
    // Without it a picture of another host would lock the canvas against export.
    if (!isAtHand(address)) picture.crossOrigin = 'anonymous'
    picture.src = address
  })
}

/** A page that showed the picture has left it in the browser's store without the leave to draw it: then it comes anew. */
async function fetchPicture(address: string) {
  try {
    const reply = await fetch(address, { cache: 'reload' })
    return reply.ok ? await readPicture(await asDataAddress(await reply.blob())) : undefined
  } catch {
    return undefined
  }
}

/** Loads a picture for drawing; nothing when it can't be had in time, so that a drawing never waits for ever. */
export async function loadPicture(address: string) {
  // A big photo takes a slow phone long, but what is on the phone always comes or fails.
  if (isAtHand(address)) return readPicture(address)
  const load = async () => (await readPicture(address)) ?? (await fetchPicture(address))
  return Promise.race([load(), pause(patienceMs).then(() => undefined)])
}

export interface Drawing {
  width: number
  height: number
  /** Pixels for each unit of width and height. */
  scale?: number
  type?: 'image/png' | 'image/jpeg'
  /** 0 to 1, for JPEG. */
  quality?: number
}

/** Draws and gives the picture as a file. */
export async function drawPicture(
  { width, height, scale = 1, type = 'image/png', quality = 0.92 }: Drawing,
  draw: (context: CanvasRenderingContext2D) => unknown,
) {
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(width * scale)
  canvas.height = Math.round(height * scale)
  const context = canvas.getContext('2d')
  if (!context) throw new Error('this device draws no pictures')
  context.scale(scale, scale)
  await draw(context)
  return new Promise<Blob>((resolve, reject) => {
    const finish = (file: Blob | null) =>
      file ? resolve(file) : reject(new Error('the drawing gave no picture'))
    canvas.toBlob(finish, type, quality)
  })
}

interface DrawnBox {
  x: number
  y: number
  w: number
  h: number
}

/** Cuts the picture to the box's shape, around its middle. */
export function fillBox(
  context: CanvasRenderingContext2D,
  picture: HTMLImageElement,
  { x, y, w, h }: DrawnBox,
) {
  const scale = Math.min(picture.naturalWidth / w, picture.naturalHeight / h)
  const [cutW, cutH] = [w * scale, h * scale]
  const [left, top] = [(picture.naturalWidth - cutW) / 2, (picture.naturalHeight - cutH) / 2]
  context.drawImage(picture, left, top, cutW, cutH, x, y, w, h)
}

/** The file as a `data:` address: Base64 text that can be stored, sent or drawn. */
export function asDataAddress(file: Blob) {
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader()
    reader.addEventListener('load', () => resolve(String(reader.result)))
    reader.addEventListener('error', () => reject(reader.error ?? new Error('unreadable file')))
    reader.readAsDataURL(file)
  })
}
