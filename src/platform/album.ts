import { Capacitor } from '@capacitor/core'
import { asDataAddress, drawPicture, loadPicture } from './canvas'
import { readFromWeb, saveAsDownload, takesNoDownload } from './files'
import { askForPermission } from './permission'
import { toast } from './toast'

const albumName = '商城'
const accessDenied = 'accessDenied'

/** Android keeps an app's pictures in an album of its own; other phones need none. */
async function albumIdentifier() {
  if (Capacitor.getPlatform() !== 'android') return undefined
  const { Media } = await import('@capacitor-community/media')
  const find = async () => (await Media.getAlbums()).albums.find(({ name }) => name === albumName)?.identifier
  const known = await find()
  if (known) return known
  await Media.createAlbum({ name: albumName })
  return find()
}

/** An album takes no picture that is made of lines, as codes are. */
async function asPhoto(path: string) {
  const lines = path.startsWith('data:image/svg') ? await loadPicture(path) : undefined
  if (!lines) return path
  const { naturalWidth: width, naturalHeight: height } = lines
  return asDataAddress(await drawPicture({ width, height }, (context) => context.drawImage(lines, 0, 0)))
}

/** What the web view alone holds as Base64 text: native code can't read it there. */
const asText = async (path: string) =>
  path.startsWith('blob:') ? asDataAddress(await (await fetch(path)).blob()) : path

/** A picture that only this phone has, to be sent to the mall. */
export const pictureText = async (path: string) => asText(await asPhoto(path))

async function saveToAlbum(given: string, kind: 'savePhoto' | 'saveVideo') {
  const path = await asPhoto(given)
  if (!Capacitor.isNativePlatform()) {
    const file = await readFromWeb(path)
    const ending = file.type.split('/')[1]?.replace(/\W.*/, '') ?? 'png'
    return saveAsDownload(URL.createObjectURL(file), `${Date.now()}.${ending}`)
  }
  const { Media } = await import('@capacitor-community/media')
  await Media[kind]({ path: await asText(path), albumIdentifier: await albumIdentifier() })
}

export interface SaveNotices {
  saved?: string
  failed?: string
}

async function saveAndTell(path: string, kind: 'savePhoto' | 'saveVideo', notices: SaveNotices = {}) {
  if (takesNoDownload()) return false
  const { saved = '保存成功', failed = '保存失败，请稍后重试' } = notices
  try {
    await saveToAlbum(path, kind)
    toast(saved)
    return true
  } catch (error) {
    console.info('saving to the album failed', error)
    const { code } = error as { code?: string }
    if (code === accessDenied) void askForPermission('需要保存到相册，请先在设置中允许访问照片')
    else toast(failed)
    return false
  }
}

/** Saves a picture to the phone's album, whether it is an address, a picked file or Base64 text, and says so. */
export const savePicture = (path: string, notices?: SaveNotices) => saveAndTell(path, 'savePhoto', notices)
export const saveVideo = (path: string, notices?: SaveNotices) => saveAndTell(path, 'saveVideo', notices)
