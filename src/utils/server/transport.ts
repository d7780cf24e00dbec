/** One call as it leaves the phone. The demo mall takes the same record, over HTTP or in the same process. */
export interface WireCall {
  method: string
  url: string
  headers: Record<string, string>
  body?: string
  upload?: { field: string; file: Blob; fields: Record<string, string> }
}

export interface WireReply {
  /** HTTP's. */
  status: number
  text: string
}

export type Transport = (call: WireCall) => Promise<WireReply>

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
/** A film over a slow network. */
const uploadPatienceMs = 10 * 60_000

/** A call that the page made while this script was still on its way, if it is the same. */
function takeEarlyCall({ url, headers }: WireCall) {
  const early = window.earlyCalls?.get(url)
  window.earlyCalls?.delete(url)
  return JSON.stringify(early?.headers) === JSON.stringify(headers) ? early : undefined
}

async function send(call: WireCall): Promise<WireReply> {
  const { method, url, headers, body, upload } = call
  let content: string | FormData | undefined = body
  if (upload) {
    content = new FormData()
    for (const [name, value] of Object.entries(upload.fields)) content.append(name, value)
    content.append(upload.field, upload.file, 'file')
  }
  const early = takeEarlyCall(call)
  const control = early?.control ?? new AbortController()
  const timer = setTimeout(() => control.abort(), upload ? uploadPatienceMs : patienceMs)
  const isOffline = !navigator.onLine
  try {
    const reply = await (early?.reply ??
      fetch(url, { method, headers, body: content, signal: control.signal }))
    return { status: reply.status, text: await reply.text() }
  } catch (cause) {
    throw isOffline ? new Offline('no connection', { cause }) : cause
  } finally {
    clearTimeout(timer)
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
  try {
    return { status: reply.status, body: JSON.parse(reply.text) }
  } catch (cause) {
    throw new NoReply(`unreadable reply from ${call.url}`, { cause })
  }
}
