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

/** A smaller JPEG of the picture; nothing when it can't be read. `quality` is 0 to 1. */
export async function compressPicture(path: string, { quality = 0.8, longestSide = 1920 } = {}) {
  const picture = await loadPicture(path)
  if (!picture) return undefined
  const { naturalWidth, naturalHeight } = picture
  const shrink = Math.min(1, longestSide / Math.max(naturalWidth, naturalHeight))
  const [width, height] = [Math.floor(naturalWidth * shrink), Math.floor(naturalHeight * shrink)]
  const file = await drawPicture({ width, height, type: 'image/jpeg', quality }, (context) => {
    context.fillStyle = '#fff'
    context.fillRect(0, 0, width, height)
    context.drawImage(picture, 0, 0, width, height)
  })
  return pickedFile(file, 'picture.jpg')
}

const smallEnough = 1024 * 1024

async function lighten(file: File) {
  const picked = pickedFile(file, file.name)
  // A moving picture would stop.
  if (file.size <= smallEnough || file.type === 'image/gif') return picked
  const smaller = await compressPicture(picked.path)
  return smaller && smaller.size < file.size ? { ...smaller, name: file.name } : picked
}

interface PictureQuestion {
  count?: number
  /** Where from; the person is asked when it is left out. */
  from?: Source
  /** Which camera. */
  side?: CameraSide
  /** The kinds of picture that are taken, when not all: "image/jpeg". */
  types?: readonly string[]
}

/** Lets the person choose pictures, big ones made smaller for the upload; an empty list when they chose none. */
export async function choosePictures({ count = 1, from, side = 'back', types }: PictureQuestion = {}) {
  const source = from ?? (await askSource())
  if (!source) return []
  const accept = types?.join() ?? 'image/*'
  const camera = source === 'camera' ? side : undefined
  const chosen = await askForFiles({ accept, multiple: count > 1, camera })
  // `accept` is only a proposal: choosers offer all other files too. Some phones name no type at all.
  const files = chosen.filter(({ type }) => !type || (types?.includes(type) ?? type.startsWith('image/')))
  if (files.length < chosen.length) toast(types ? '图片格式不支持' : '只能选择图片')
  if (files.length > count) toast(`最多选择${count}张`)
  return Promise.all(files.slice(0, count).map(lighten))
}

/** In seconds; nothing when the phone can't tell. */
function videoLength(path: string) {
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

/** Lets the person choose or record one video. */
export async function chooseVideo({ maxSeconds = 0, from }: { maxSeconds?: number; from?: Source } = {}) {
  const source = from ?? (await askSource('拍摄'))
  if (!source) return undefined
  const [file] = await askForFiles({ accept: 'video/*', camera: source === 'camera' ? 'back' : undefined })
  if (!file) return undefined
  const video = pickedFile(file, file.name)
  if (maxSeconds && ((await videoLength(video.path)) ?? 0) > maxSeconds + 1) {
    toast(`视频不能超过${maxSeconds}秒`)
    return undefined
  }
  return video
}

/** Shows pictures full screen, starting at one of them; a long press offers to save or send it. */
export async function previewPictures(pictures: readonly string[], current: number | string = 0) {
  const start = typeof current === 'number' ? current : Math.max(0, pictures.indexOf(current))
  await loadDialog(() => import('./PicturePreview.vue'), { pictures, start })
}
