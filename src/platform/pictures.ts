import { Capacitor } from '@capacitor/core'
import type { CameraSide } from './camera'
import { drawPicture, loadPicture } from './canvas'
import { choose } from './choice'
import { loadDialog } from './dialogs'
import { askForFiles, pickedFile, type PickedFile } from './fileInput'
import { toast } from './toast'

export type { PickedFile }

type Source = 'album' | 'camera'

/** Android's file chooser has no camera in it; other phones and browsers offer it by themselves. */
async function askSource(camera = '拍照'): Promise<Source | undefined> {
  if (Capacitor.getPlatform() !== 'android') return 'album'
  return choose<Source>([
    { text: camera, value: 'camera' },
    { text: '从相册选择', value: 'album' },
  ])
}

/** iOS draws no more pixels. */
const mostPixels = 16_000_000

/** The rule for the longer side alone would leave nothing to read of a long screenshot. */
function sizeFor({ naturalWidth, naturalHeight }: HTMLImageElement, longestSide?: number) {
  const [shorter = 1, longer = 1] = [naturalWidth, naturalHeight].sort((a, b) => a - b)
  const wanted = longestSide ? longestSide / longer : Math.max(1920 / longer, 1080 / shorter)
  const shrink = Math.min(1, wanted, Math.sqrt(mostPixels / (naturalWidth * naturalHeight)))
  return {
    width: Math.max(1, Math.floor(naturalWidth * shrink)),
    height: Math.max(1, Math.floor(naturalHeight * shrink)),
  }
}

function hasTransparentPixels(context: CanvasRenderingContext2D, width: number, height: number) {
  const { data } = context.getImageData(0, 0, width, height)
  for (let at = 3; at < data.length; at += 4) if (data[at] !== 255) return true
  return false
}

interface Lightening {
  /** 0 to 1. */
  quality?: number
  /** In pixels, when not the usual size, which keeps long screenshots readable. */
  longestSide?: number
  /** A picture with transparent pixels becomes a PNG in place of a JPEG on white. */
  keepsTransparency?: boolean
}

/** A smaller JPEG of the picture; nothing when it can't be read. */
export async function compressPicture(
  path: string,
  { quality = 0.8, longestSide, keepsTransparency = false }: Lightening = {},
) {
  const picture = await loadPicture(path)
  if (!picture) return undefined
  const { width, height } = sizeFor(picture, longestSide)
  let isTransparent = false
  const photo = await drawPicture({ width, height, type: 'image/jpeg', quality }, (context) => {
    context.drawImage(picture, 0, 0, width, height)
    isTransparent = keepsTransparency && hasTransparentPixels(context, width, height)
    context.globalCompositeOperation = 'destination-over'
    context.fillStyle = '#fff'
    context.fillRect(0, 0, width, height)
  })
  if (!isTransparent) return pickedFile(photo, 'picture.jpg')
  const logo = await drawPicture({ width, height }, (context) =>
    context.drawImage(picture, 0, 0, width, height),
  )
  return pickedFile(logo, 'picture.png')
}

const smallEnough = 1024 * 1024
/** What every phone shows, and servers know. */
const commonTypes = ['image/jpeg', 'image/png', 'image/gif', 'image/webp']

/** Makes a chosen picture ready for its upload, a big one smaller. One that can't be opened is refused with words to show. */
export async function lightenPicture(picture: PickedFile, options?: Lightening) {
  const isCommon = commonTypes.includes(picture.type)
  // A moving picture would stop.
  const staysAsItIs = isCommon && (picture.size <= smallEnough || picture.type === 'image/gif')
  const ready = staysAsItIs
    ? (await loadPicture(picture.path)) && picture
    : await compressPicture(picture.path, options)
  if (!ready) throw Object.assign(new Error('unreadable picture'), { msg: '图片无法打开，请换一张' })
  return isCommon && ready.size >= picture.size ? picture : ready
}

export interface PictureQuestion {
  count?: number
  /** Where from; the person is asked when it is left out. */
  from?: Source
  /** Which camera. */
  side?: CameraSide
  /** The kinds of picture that are taken, when not all: "image/jpeg". */
  types?: readonly string[]
}

/**
 * Lets the person choose pictures; an empty list when they chose none. Some phones tell nothing then: nobody may wait for
 * it. What comes is as the phone has it: `lightenPicture` makes it ready.
 */
export async function choosePictures({ count = 1, from, side = 'back', types }: PictureQuestion = {}) {
  const source = from ?? (await askSource())
  if (!source) return []
  const camera = source === 'camera' ? side : undefined
  // Asked for certain kinds, Android opens the files in place of the camera.
  const accept = (!camera && types?.join()) || 'image/*'
  const chosen = await askForFiles({ accept, multiple: count > 1, camera })
  // `accept` is only a proposal: choosers offer all other files too. Some phones name no type at all.
  const files = chosen.filter(({ type }) => !type || (types?.includes(type) ?? type.startsWith('image/')))
  if (files.length < chosen.length) toast(types ? '图片格式不支持' : '只能选择图片')
  if (files.length > count) toast(`最多选择${count}张`)
  return files.slice(0, count).map((file) => pickedFile(file, file.name))
}

/** In seconds; nothing when the phone can't tell. */
export function videoLength(path: string) {
  return new Promise<number | undefined>((resolve) => {
    const video = document.createElement('video')
    const settle = () => resolve(Number.isFinite(video.duration) ? video.duration : undefined)
    video.addEventListener('loadedmetadata', settle)
    video.addEventListener('error', settle)
    setTimeout(settle, 3000)
    video.preload = 'metadata'
    video.src = path
  })
}

/** Lets the person choose or record one video; nothing when they didn't. */
export async function chooseVideo() {
  const source = await askSource('拍摄')
  if (!source) return undefined
  const [file] = await askForFiles({ accept: 'video/*', camera: source === 'camera' ? 'back' : undefined })
  if (!file) return undefined
  if (file.size && (!file.type || file.type.startsWith('video/'))) return pickedFile(file, file.name)
  toast(file.size ? '只能选择视频' : '视频无法打开，请换一个')
  return undefined
}

/** Shows pictures full screen, starting at one of them; a long press offers to save or send it. */
export async function previewPictures(pictures: readonly string[], current: number | string = 0) {
  const start = typeof current === 'number' ? current : Math.max(0, pictures.indexOf(current))
  await loadDialog(() => import('./PicturePreview.vue'), { pictures, start })
}
