import { fileAt } from '@/platform/fileInput'
import { startLoading } from '@/platform/loading'
import { formatQuery } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import {
  apiUrl,
  collapseSlashes,
  type ApiReply,
  type CallOptions,
  type Method,
  type Sender,
  type SentOptions,
} from './contract'
import { emitAppEvent } from '@/utils/page/eventHub'
import { fieldKinds, readFields } from './fieldKinds'
import { signEntry } from './buildConfig'
import { isNothing, refusalText, logInFirst } from './failure'
import { readInviter } from '@/store/inviter'
import { getPlatform } from '@/utils/server/platformCode'
import { isRecord } from '@/utils/values/data'
import { exchange, NoReply, type UploadWatch } from './transport'
import { sendChange } from './unanswered'

export interface RequestOptions extends SentOptions {
  url: string
  /** In either case; GET when absent. */
  method?: string
  data?: unknown
}

export interface UploadOptions extends UploadWatch {
  url: string
  /** A picked picture or video as the phone names it: a `blob:`, `data:` or file address. */
  filePath: string
  name?: string
  formData?: Record<string, string>
}

const formContent = 'application/x-www-form-urlencoded'

function standardHeaders(): Record<string, string> {
  return {
    'x-mall-sign': signEntry.get() || '5',
    'x-access-token': useRootStore().token,
    'x-parent-id': readInviter() || '-1',
    'x-app-platform': getPlatform(),
  }
}

function withQuery(url: string, query: string) {
  return query ? `${url}${url.includes('?') ? '&' : '?'}${query}` : url
}

/**
 * A server that breaks down may have done the work before, whatever code and words it still sends: that is no answer.
 * Words of a refusal are kept, for callers that show them.
 */
function brokenDown({ code, msg }: ApiReply) {
  const failure = new NoReply('the server broke down')
  return code !== 0 && msg ? Object.assign(failure, { msg }) : failure
}

/** What a reply says, but for its code and words. */
function dataOf(said: Record<string, unknown>, beside: readonly string[]) {
  const besideData = Object.entries(said).filter(([name]) => beside.includes(name))
  if (besideData.length) return { ...(isRecord(said.data) && said.data), ...Object.fromEntries(besideData) }
  // Some calls answer without `data`: what they have to say stands beside the code.
  if (!('data' in said)) return Object.keys(said).length ? said : null
  return said.data
}

/** `token` is the one that the call carried: a late refusal of an earlier session doesn't end the present one. */
function readReply(
  reply: Awaited<ReturnType<typeof exchange>>,
  token: string | undefined,
  { kindOf = fieldKinds(), beside = [] }: SentOptions = {},
): ApiReply {
  const { code, msg, message, status, ...said } = isRecord(reply.body) ? reply.body : {}
  const [data] = readFields([dataOf(said, beside)], kindOf, 'data')
  const read = { code: Number(code ?? -1), msg: String(msg ?? message ?? ''), data }
  const isRefused = read.code === logInFirst && [reply.status, Number(status)].includes(401)
  if (isRefused && token === useRootStore().token) emitAppEvent('sessionRefused')
  const error = Math.max(reply.status, Number(status) || 0)
  if (error >= 500) throw brokenDown(read)
  return read.code === 0 && error >= 400 ? { code: -1, msg: refusalText, data } : read
}

async function whileLoading<Result>(shown: CallOptions['showLoading'], work: () => Promise<Result>) {
  const stop = shown ? startLoading(shown === true ? undefined : shown) : undefined
  try {
    return await work()
  } finally {
    stop?.()
  }
}

/** Posts that only read, or write once more what is there already, by their last words. */
const repeatable =
  /\b(\w*preview|list|detail|info|status|overview|login|code|get|check|search|set|setting|config|draft|edit|update|modify|change|read)\b[^/]*$/
const saves = /\b(save|edit|update)\b[^/]*$/

const asksForPage = (data: unknown) => isRecord(data) && typeof data.page === 'number'

/** Whether a post would do something a second time. A record with a number is written over, one without it is made. */
function isAnew(url: string, data: unknown) {
  if (saves.test(url) && isRecord(data) && data.id !== undefined) return !data.id
  return !asksForPage(data) && !repeatable.test(url)
}

/**
 * What is noted of a change would give six digits away: they are soon tried out. By the bank's code, another one each time,
 * the same payment would pass for a new one; so would a withdrawal by the address of a picture that is picked anew.
 */
const unnoted = /password|pwd|sms_?(code|str)|unique_code|wechat_qrcode|pic_list|payment_evidence/i
const toNote = (name: string, value: unknown) => (unnoted.test(name) ? undefined : value)

let writes = 0
/** How many calls may have changed something in the mall: what was loaded before them may not be so any more. */
export const writesSoFar = () => writes

/** Resolves with the server's reply whatever its `code`; rejects with `NoReply` only. */
export async function request<Data = unknown>(options: RequestOptions): Promise<ApiReply<Data>> {
  const { url, data, showLoading, header = {}, once } = options
  const method = (options.method ?? 'GET').toUpperCase()
  const { contentType, ...ownHeaders } = header
  const isForm = contentType === formContent
  const hasBody = method !== 'GET'
  const address = hasBody ? collapseSlashes(url) : withQuery(collapseSlashes(url), formatQuery(data ?? {}))
  const body = hasBody ? (isForm ? formatQuery(data ?? {}) : JSON.stringify(data ?? {})) : undefined
  const send = () =>
    whileLoading(showLoading, async () => {
      const headers: Record<string, string> = {
        ...standardHeaders(),
        ...(hasBody && { 'content-type': isForm ? formContent : 'application/json' }),
        ...ownHeaders,
      }
      const answer = await exchange({ method, url: address, headers, body })
      const reply = readReply(answer, headers['x-access-token'], options)
      // Servers have many ways to write that a page of a list is empty.
      if (asksForPage(data) && reply.code === 0 && isNothing(reply.data)) reply.data = { list: [] }
      return reply as ApiReply<Data>
    })
  const isChange = once ?? (hasBody && isAnew(url, data))
  if (hasBody || isChange) writes += 1
  return isChange ? sendChange(`${url} ${JSON.stringify(data, toNote)}`, send) : send()
}

function verb(method: Method) {
  return <Data = unknown>(path: string, data?: unknown, options: CallOptions = {}) =>
    request<Data>({ ...options, method, url: apiUrl(path), data })
}

export const verbs = { get: verb('GET'), post: verb('POST'), put: verb('PUT'), delete: verb('DELETE') }

/** Sends the calls of a group of endpoints. */
export const sendToMall: Sender = ({ url, method, data, options }) =>
  request({ ...options, url, method, data })

const endings: Record<string, string> = { jpeg: 'jpg', quicktime: 'mov' }

/** A name that tells what is really sent, whatever the file is called on the phone: "picture.jpg". */
function sentName(file: Blob) {
  const [kind, subtype = ''] = file.type.split(/[/;]/)
  const own = file instanceof File ? /\.(\w+)$/.exec(file.name)?.[1] : undefined
  const ending = endings[subtype] ?? (subtype.replace(/^x-|\+.*$/g, '') || own || 'bin')
  return `${kind === 'image' ? 'picture' : kind || 'file'}.${ending}`
}

/** Rejects with `{msg}`, which the caller shows. */
export async function uploadFile({ url, filePath, name = 'file', formData = {}, ...watch }: UploadOptions) {
  try {
    const file = await fileAt(filePath)
    const upload = { field: name, file, name: sentName(file), fields: formData, ...watch }
    const headers = standardHeaders()
    const reply = await exchange({ method: 'POST', url: collapseSlashes(url), headers, upload })
    return readReply(reply, headers['x-access-token']) as ApiReply<{ url: string; id: number }>
  } catch (cause) {
    throw Object.assign(new Error('upload failed', { cause }), { msg: '上传失败，请稍后重试' })
  }
}
