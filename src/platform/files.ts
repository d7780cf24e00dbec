import { Capacitor } from '@capacitor/core'
import { openBrowser } from './browser'
import { asDataAddress, drawPicture, loadPicture } from './canvas'
import { decodeText } from './decodeText'
import { startLoading } from './loading'
import { toast } from './toast'

export interface Progress {
  written: number
  /** 0 when the server doesn't tell. */
  expected: number
}

/** A browser reads what it saves a little later. */
const downloadMs = 60_000

/** Gives a file that was fetched to the browser's own downloads. */
function saveAsDownload(address: string, name: string) {
  const link = document.createElement('a')
  Object.assign(link, { href: address, download: name, target: '_blank', rel: 'noopener' })
  link.click()
  setTimeout(() => URL.revokeObjectURL(address), downloadMs)
}

async function readReply(reply: Response, onProgress: (progress: Progress) => void) {
  const expected = Number(reply.headers.get('content-length')) || 0
  const reader = reply.body?.getReader()
  const parts: Uint8Array<ArrayBuffer>[] = []
  let written = 0
  for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
    parts.push(part.value)
    written += part.value.length
    onProgress({ written, expected })
  }
  return new Blob(parts, { type: reply.headers.get('content-type') ?? '' })
}

/** For a further document of the same name: "report (1).pdf". */
async function freeName(name: string) {
  const { Directory, Filesystem } = await import('@capacitor/filesystem')
  const isTaken = (path: string) =>
    Filesystem.stat({ path, directory: Directory.Documents }).then(
      () => true,
      () => false,
    )
  const ending = /\.[^.]*$/.exec(name)?.[0] ?? ''
  let free = name
  for (let copy = 1; await isTaken(free); copy += 1)
    free = `${name.slice(0, name.length - ending.length)} (${copy})${ending}`
  return free
}

async function downloadOnPhone(
  url: string,
  onProgress: (progress: Progress) => void,
  folder: 'Cache' | 'Documents' = 'Cache',
) {
  const [{ FileTransfer }, { Directory, Filesystem }] = await Promise.all([
    import('@capacitor/file-transfer'),
    import('@capacitor/filesystem'),
  ])
  const path = folder === 'Documents' ? await freeName(nameOf(url)) : nameOf(url)
  const { uri } = await Filesystem.getUri({ directory: Directory[folder], path })
  const listener = await FileTransfer.addListener('progress', ({ url: of, bytes, contentLength }) => {
    if (of === url) onProgress({ written: bytes, expected: contentLength })
  })
  try {
    await FileTransfer.downloadFile({ url, path: uri, progress: true })
  } finally {
    await listener.remove()
  }
  return uri
}

function nameOf(url: string) {
  const name = decodeText(new URL(url, location.href).pathname.split('/').at(-1) || 'file')
  // An encoded slash would lead out of the folder.
  return name.replace(/[\\/]/g, '_')
}

/** Fetches a file to the phone and answers its path there; a reply other than 200 rejects. */
export async function downloadFile(url: string, onProgress: (progress: Progress) => void = () => {}) {
  if (Capacitor.isNativePlatform()) return downloadOnPhone(url, onProgress)
  const reply = await fetch(url)
  if (!reply.ok) throw new Error(`the download answered ${reply.status}`)
  return URL.createObjectURL(await readReply(reply, onProgress))
}

/** What lies at an address of the web, to be passed on. */
export async function readFromWeb(url: string) {
  const reply = await fetch(
    Capacitor.isNativePlatform() ? Capacitor.convertFileSrc(await downloadFile(url)) : url,
  )
  if (!reply.ok) throw new Error(`the download answered ${reply.status}`)
  return reply.blob()
}

/** Shows a document from the web in the phone's viewer, and answers whether it is there; a failure is told. */
export async function openDocument(
  url: string,
  { waiting = '正在打开…', failed = '文件打开失败，请稍后重试' } = {},
) {
  if (!Capacitor.isNativePlatform()) {
    openBrowser(new URL(url, location.href).href)
    return true
  }
  const stop = startLoading(waiting)
  try {
    const { FileViewer } = await import('@capacitor/file-viewer')
    await FileViewer.openDocumentFromLocalPath({ path: await downloadFile(url) })
    return true
  } catch (error) {
    console.error('the document failed to open', error)
    toast(failed)
    return false
  } finally {
    stop()
  }
}

/** Keeps a document from the web among the phone's own, and says so. */
export async function saveDocument(url: string) {
  const stop = startLoading('下载中…')
  try {
    if (Capacitor.isNativePlatform()) await downloadOnPhone(url, () => {}, 'Documents')
    else saveAsDownload(await downloadFile(url), nameOf(url))
    toast('下载成功～')
  } catch (error) {
    console.error('the document failed to download', error)
    toast('下载失败，请稍后重试')
  } finally {
    stop()
  }
}

const albumName = '商城'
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

async function saveToAlbum(given: string, kind: 'savePhoto' | 'saveVideo') {
  const path = await asPhoto(given)
  if (!Capacitor.isNativePlatform()) {
    const file = await (await fetch(path)).blob()
    const ending = file.type.split('/')[1]?.replace(/\W.*/, '') ?? 'png'
    return saveAsDownload(URL.createObjectURL(file), `${Date.now()}.${ending}`)
  }
  const { Media } = await import('@capacitor-community/media')
  // Native code can't read what the web view alone holds.
  const readable = path.startsWith('blob:') ? await asDataAddress(await (await fetch(path)).blob()) : path
  await Media[kind]({ path: readable, albumIdentifier: await albumIdentifier() })
}

interface SaveNotices {
  saved?: string
  failed?: string
}

async function saveAndTell(path: string, kind: 'savePhoto' | 'saveVideo', notices: SaveNotices = {}) {
  const { saved = '保存成功', failed = '保存失败，请稍后重试' } = notices
  try {
    await saveToAlbum(path, kind)
    toast(saved)
    return true
  } catch (error) {
    console.info('saving to the album failed', error)
    toast(failed)
    return false
  }
}

/** Saves a picture to the phone's album, whether it is an address, a picked file or Base64 text, and says so. */
export const savePicture = (path: string, notices?: SaveNotices) => saveAndTell(path, 'savePhoto', notices)
export const saveVideo = (path: string, notices?: SaveNotices) => saveAndTell(path, 'saveVideo', notices)
