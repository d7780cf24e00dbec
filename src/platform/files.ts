import { Capacitor } from '@capacitor/core'
import { openBrowser } from './browser'
import { decodeText } from './decodeText'
import { startLoading } from './loading'
import { toast } from './toast'
import { isWeChat } from './weChatBrowser'

export interface Progress {
  written: number
  /** 0 when the server doesn't tell. */
  expected: number
}

/** A browser reads what it saves a little later. */
const downloadMs = 60_000

/** Gives a file that was fetched to the browser's own downloads. */
export function saveAsDownload(address: string, name: string) {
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

interface Download {
  onProgress?: (progress: Progress) => void
  folder?: 'Cache' | 'Documents'
  /** The one in the address when it is left out. */
  name?: string
}

async function downloadOnPhone(
  address: string,
  { onProgress = () => {}, folder = 'Cache', name = nameOf(address) }: Download = {},
) {
  // Older iPhones take none with Chinese or a space in it.
  const url = new URL(address, location.href).href
  const [{ FileTransfer }, { Directory, Filesystem }] = await Promise.all([
    import('@capacitor/file-transfer'),
    import('@capacitor/filesystem'),
  ])
  const path = folder === 'Documents' ? await freeName(name) : name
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
  if (Capacitor.isNativePlatform()) return downloadOnPhone(url, { onProgress })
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

/** What a phone shows and neither runs nor installs. */
const shown = new Set(
  [
    'pdf ofd txt csv rtf md epub doc docx xls xlsx ppt pptx wps et dps odt ods odp pages numbers key',
    'jpg jpeg png gif webp bmp heic tif tiff',
    'mp3 m4a aac wav amr ogg flac',
    'mp4 m4v mov avi mkv webm 3gp',
    'zip rar 7z tar gz',
  ]
    .join(' ')
    .split(' '),
)

/** Of a file: neither a number ("报告 12.30") nor the server's program that sends it. */
const endingOf = (name: string) =>
  /\.(?!(?:\d+|php|aspx?|ashx|jsp|do)$)(\w+)$/i.exec(name)?.[1]?.toLowerCase()

interface DocumentOptions {
  /** As the person reads it. */
  name?: string
  waiting?: string
  failed?: string
}

/** Shows a document from the web in the phone's viewer, and answers whether it is there; a failure is told. */
export async function openDocument(
  url: string,
  { name = '', waiting = '正在打开…', failed = '文件打开失败，请稍后重试' }: DocumentOptions = {},
) {
  if (!Capacitor.isNativePlatform()) {
    openBrowser(new URL(url, location.href).href)
    return true
  }
  // Links and senders call a file what they like: the phone would install a package in the mall's name.
  const ending = endingOf(nameOf(url)) ?? endingOf(name) ?? 'pdf'
  if (!shown.has(ending)) {
    toast('手机无法打开此类文件')
    return false
  }
  const stop = startLoading(waiting)
  try {
    const { FileViewer } = await import('@capacitor/file-viewer')
    await FileViewer.openDocumentFromLocalPath({
      path: await downloadOnPhone(url, { name: `document.${ending}` }),
    })
    return true
  } catch (error) {
    console.error('the document failed to open', error)
    toast(failed)
    return false
  } finally {
    stop()
  }
}

/** WeChat's browser drops downloads without a word; the phone's own takes them. */
export function takesNoDownload() {
  if (isWeChat()) toast('请点击右上角，在浏览器中打开后保存')
  return isWeChat()
}

/** Keeps a document from the web among the phone's own, and says so. */
export async function saveDocument(url: string) {
  if (takesNoDownload()) return
  const stop = startLoading('下载中…')
  try {
    if (Capacitor.isNativePlatform()) await downloadOnPhone(url, { folder: 'Documents' })
    else saveAsDownload(await downloadFile(url), nameOf(url))
    toast('下载成功～')
  } catch (error) {
    console.error('the document failed to download', error)
    toast('下载失败，请稍后重试')
  } finally {
    stop()
  }
}
