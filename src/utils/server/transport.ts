/** One call as it leaves the phone. The demo mall takes the same record, over HTTP or in the same process. */
export interface WireCall {
  method: string
  url: string
  headers: Record<string, string>
  body?: string
  upload?: Upload
}

export interface UploadWatch {
  /** Told how much has gone: 0 to 1. */
  onProgress?: (share: number) => void
  /** Stops it. */
  signal?: AbortSignal
}

interface Upload extends UploadWatch {
  field: string
  file: Blob
  /** The file's, as servers go by its ending. */
  name: string
  fields: Record<string, string>
}

export interface WireReply {
  /** HTTP's. */
  status: number
  text: string
}

export type Transport = (call: WireCall) => Promise<WireReply>

export const refusalText = '操作失败，请稍后重试'

/** No reply arrived, or none that can be read. */
export class NoReply extends Error {
  override name = 'NoReply'
  /** What it was to change, where it may have arrived all the same. */
  change?: string
  /** Tells where to look then, better than the usual words do. */
  advice?: string

  /** The phone had no connection: nothing has left it. */
  get isUnsent() {
    return this.cause instanceof Offline
  }
}

export class Offline extends Error {
  override name = 'Offline'
}

/** Whether a call that failed has left the phone, and may have done its work. */
export const mayHaveArrived = (failure: unknown): failure is NoReply =>
  failure instanceof NoReply && !failure.isUnsent

const patienceMs = 30_000
/** How long an upload may stand still. */
const standstillMs = 2 * 60_000

/** A call that the page made while this script was still on its way, if it is the same. */
function takeEarlyCall({ url, headers }: WireCall) {
  const early = window.earlyCalls?.get(url)
  window.earlyCalls?.delete(url)
  return JSON.stringify(early?.headers) === JSON.stringify(headers) ? early : undefined
}

async function sendText(call: WireCall): Promise<WireReply> {
  const { method, url, headers, body } = call
  const early = takeEarlyCall(call)
  const control = early?.control ?? new AbortController()
  const timer = setTimeout(() => control.abort(), patienceMs)
  try {
    const reply = await (early?.reply ?? fetch(url, { method, headers, body, signal: control.signal }))
    return { status: reply.status, text: await reply.text() }
  } finally {
    clearTimeout(timer)
  }
}

/** `fetch` can't tell how much has gone. */
function sendFile({ method, url, headers }: WireCall, upload: Upload) {
  const { field, file, name, fields, signal, onProgress } = upload
  const form = new FormData()
  for (const entry of Object.entries(fields)) form.append(...entry)
  form.append(field, file, name)
  return new Promise<WireReply>((resolve, reject) => {
    const call = new XMLHttpRequest()
    const stop = () => call.abort()
    let timer = setTimeout(stop, standstillMs)
    call.upload.addEventListener('progress', ({ loaded, total }) => {
      clearTimeout(timer)
      timer = setTimeout(stop, standstillMs)
      onProgress?.(loaded / total)
    })
    call.addEventListener('load', () => resolve({ status: call.status, text: call.responseText }))
    call.addEventListener('loadend', () => {
      clearTimeout(timer)
      signal?.removeEventListener('abort', stop)
      // After a reply this says nothing any more.
      reject(new Error('the upload got no reply'))
    })
    signal?.addEventListener('abort', stop)
    call.open(method, url)
    for (const entry of Object.entries(headers)) call.setRequestHeader(...entry)
    call.send(form)
    if (signal?.aborted) stop()
  })
}

async function send(call: WireCall) {
  const isOffline = !navigator.onLine
  try {
    return await (call.upload ? sendFile(call, call.upload) : sendText(call))
  } catch (cause) {
    throw isOffline ? new Offline('no connection', { cause }) : cause
  }
}

let transport: Transport = send

export function useTransport(other: Transport) {
  transport = other
}

/** The reply's body, with HTTP's status. */
export async function exchange(call: WireCall): Promise<{ status: number; body: unknown }> {
  let reply
  try {
    reply = await transport(call)
  } catch (cause) {
    throw new NoReply(`no reply from ${call.url}`, { cause })
  }
  // A web server's own word, with a page in place of the mall's reply.
  if (reply.status === 413) return { status: 413, body: { code: -1, msg: '文件太大，请换一个' } }
  try {
    return { status: reply.status, body: JSON.parse(reply.text) }
  } catch (cause) {
    // It knows no such call: nothing has been changed.
    if (reply.status === 404 && call.method !== 'GET')
      return { status: 404, body: { code: -1, msg: refusalText } }
    throw new NoReply(`unreadable reply from ${call.url}`, { cause })
  }
}
