import type { AnyEndpoint, DataOf, QueryOf } from '@/utils/server/contract'
import { readFields, type KindOf } from '@/utils/server/fieldKinds'
import { Offline, type WireCall } from '@/utils/server/transport'
import { people, type Person } from '../stock/people/people'
import { written } from './writing'

/** The mall says no to a call: `refuse('库存不足')`. */
export class Refused extends Error {
  constructor(
    msg: string,
    readonly code: number,
    readonly data: unknown,
  ) {
    super(msg)
  }
}

export function refuse(msg: string, code = 1, data: unknown = null): never {
  throw new Refused(msg, code, data)
}

/** A refused session comes in a shape of its own. */
function refusal(code: number, msg: string, data: unknown = null) {
  return JSON.stringify({ code, msg, data, ...(code === -1000 && { status: 401, message: msg }) })
}

/** A part of the mall's state, made from its seed when it is first asked for: `const carts = slice(() => new Map())`. */
export interface Slice<State> {
  readonly seed: (mall: Mall) => State
}

export function slice<State>(seed: (mall: Mall) => State): Slice<State> {
  return { seed }
}

/** Where `npm start` opens the mall, unless it is told otherwise. */
export const usualAddress = 'http://127.0.0.1:5173'

/** One caller's view of the mall while it answers one call. */
export class Visit {
  /** The words of a successful reply, which many pages show. */
  msg = '操作成功'

  constructor(
    readonly mall: Mall,
    private readonly call: Pick<WireCall, 'headers' | 'upload'>,
  ) {}

  of<State>(part: Slice<State>) {
    return this.mall.of(part)
  }

  header(name: string) {
    return this.call.headers[name] ?? ''
  }

  /** Under which whoever calls has opened the mall. */
  get webAddress() {
    const host = this.header('host')
    return host ? `http://${host}` : usualAddress
  }

  /** The uploaded file of an upload call. */
  get upload() {
    return this.call.upload
  }

  get now() {
    return this.mall.now()
  }

  /** What the same person is answered on another page, so that an overview says what the pages behind it do. */
  async ask<Of extends AnyEndpoint>({ method, url }: Of, query: QueryOf<Of>): Promise<DataOf<Of>> {
    const handler = await findHandler(keyOf(method, url))
    return (await handler?.answer(query as never, new Visit(this.mall, this.call))) as DataOf<Of>
  }

  /** Who calls, when somebody is logged in. */
  get guest(): Person | undefined {
    return this.of(people).byToken(this.header('x-access-token'))
  }

  /** Who calls; a call without a valid session is refused. */
  get user(): Person {
    return this.guest ?? refuse('请先登录', -1000)
  }
}

interface Handler {
  answer: (query: never, visit: Visit) => unknown
  endpoint: AnyEndpoint
}

const handlers = new Map<string, Handler>()

// --- answers that load when they are needed ---
let laterAnswers: Record<string, () => Promise<unknown>> = {}
/** The paths whose answers have been loaded since the mall began, or since one of its files was edited. */
let asked = new Set<string>()
/** What tests answer themselves. */
let testAnswers = new Map<string, Handler>()

/**
 * The answers by file: the mall's own, `./answers/trade.ts`, and those of add-ons, whose name stands in their calls'
 * paths: `./answers/customAddons2/EqualSubsidy.ts`.
 */
export function answerLater(files: typeof laterAnswers) {
  laterAnswers = files
  asked = new Set()
}

const pathNameOf = (name: string) =>
  name
    .replace(/\B[A-Z]/g, (letter) => `-${letter}`)
    .replaceAll('_', '-')
    .toLowerCase()

/**
 * Whether a call of this path loads the file. The mall's own answers always come, an add-on's by the name of its file or
 * folder; where its calls go by another name, that stands behind its own: `Agent.proxy.ts`.
 */
export function isFoundIn(file: string, path: string) {
  const [, ...names] = file.replace(/^.*\/answers\/|\.ts$/g, '').split(/[/.]/)
  return !names.length || names.some((name) => path.split('/').includes(pathNameOf(name)))
}

/** Loads the mall's own answers and those of the add-on that a call's path names; those of all add-ons without a path. */
export async function loadAnswers(path?: string) {
  const files = Object.entries(laterAnswers).filter(([file]) => !path || isFoundIn(file, path))
  await Promise.all(files.map(([, load]) => load()))
}

async function findHandler(key: string) {
  const ofTest = testAnswers.get(key)
  if (ofTest) return ofTest
  const [, path = ''] = key.split(' ')
  // An add-on may answer in its own way what the mall answers for all.
  if (!asked.has(path)) await loadAnswers(path)
  asked.add(path)
  if (!handlers.has(key)) await loadAnswers()
  return handlers.get(key)
}

function keyOf(method: string, url: string) {
  return `${method.toUpperCase()} ${new URL(url, 'http://mall').pathname}`
}

/** Answers an endpoint of the app. A reply of another shape than the endpoint's type doesn't compile. */
export function answer<Of extends AnyEndpoint>(
  endpoint: Of,
  handler: (query: QueryOf<Of>, visit: Visit) => DataOf<Of> | Promise<DataOf<Of>>,
) {
  handlers.set(keyOf(endpoint.method, endpoint.url), { answer: handler, endpoint })
}

/** The calls that this mall answers: all that the app makes. */
export async function answeredCalls() {
  await loadAnswers()
  return [...handlers.values()].map(({ endpoint }) => endpoint)
}

/** What tests call as `answer`, see `tests/engine.ts`: theirs come before the mall's, and go with the test. */
export const answerInTest: typeof answer = (endpoint, handler) =>
  void testAnswers.set(keyOf(endpoint.method, endpoint.url), { answer: handler, endpoint })

/** Until the returned function is called, tests answer anew. */
export function keepAnswers() {
  const before = testAnswers
  testAnswers = new Map(before)
  return () => (testAnswers = before)
}

function decodeFields(text: string) {
  const fields = new URLSearchParams(text)
  const read = (name: string) => (name.endsWith('[]') ? fields.getAll(name) : (fields.get(name) ?? ''))
  return Object.fromEntries([...fields.keys()].map((name) => [name, read(name)]))
}

/** An address and a form bring text alone; `kindOf` tells which of it are numbers. */
function readQuery(call: WireCall, kindOf: KindOf = () => 'texts'): Record<string, unknown> {
  const isForm = (call.headers['content-type'] ?? '').includes('urlencoded')
  const { body = '', upload } = call
  const texts = {
    ...decodeFields(new URL(call.url, 'http://mall').search),
    ...(isForm && decodeFields(body)),
    ...upload?.fields,
  }
  return { ...readFields(texts, kindOf), ...(body && !isForm && JSON.parse(body)) }
}

export interface SeenCall {
  method: string
  path: string
  query: Record<string, unknown>
  headers: Record<string, string>
}

/** What befalls the next calls of an endpoint. */
interface Mishap {
  endpoint: AnyEndpoint
  times: number
  /** Given what the mall would do and answer. */
  how: (work: () => Promise<string>) => Promise<string | void>
}

const reviewMs = 60_000

/** A small mall with state. Each test gets its own; `npm start` keeps one for as long as it runs. */
export class Mall {
  readonly calls: SeenCall[] = []
  private readonly state = new Map<Slice<unknown>, unknown>()
  private readonly mishaps: Mishap[] = []
  private reviews: { at: number; decide: () => void }[] = []
  private ids = 1000

  constructor(readonly now = () => Date.now()) {}

  of<State>(part: Slice<State>): State {
    if (!this.state.has(part)) this.state.set(part, part.seed(this))
    return this.state.get(part) as State
  }

  nextId() {
    return ++this.ids
  }

  /** The mall's staff look at what somebody has sent them within a minute. */
  review(decide: () => void) {
    this.reviews.push({ at: this.now() + reviewMs, decide })
  }

  private endReviews() {
    const due = this.reviews.filter(({ at }) => at <= this.now())
    this.reviews = this.reviews.filter((review) => !due.includes(review))
    for (const { decide } of due) decide()
  }

  /** The next calls of an endpoint don't leave the phone, as in a tunnel. */
  lose(endpoint: AnyEndpoint, times = 1) {
    this.mishaps.push({ endpoint, times, how: () => Promise.reject(new Offline()) })
  }

  /** The mall does what the next call asks, but its reply gets lost on the way. */
  loseReply(endpoint: AnyEndpoint) {
    this.mishaps.push({
      endpoint,
      times: 1,
      how: async (work) => {
        await work()
        throw new Error('connection lost')
      },
    })
  }

  /** The next calls of an endpoint are refused. */
  refuseNext(endpoint: AnyEndpoint, msg: string, { code = 1, times = 1 } = {}) {
    this.mishaps.push({ endpoint, times, how: async () => refusal(code, msg) })
  }

  /** The next call of an endpoint is answered only when the returned function is called. */
  hold(endpoint: AnyEndpoint) {
    let release = () => {}
    const held = new Promise<void>((resolve) => (release = resolve))
    this.mishaps.push({ endpoint, times: 1, how: () => held })
    return release
  }

  /** The calls that an endpoint has had, with what they sent. */
  callsOf(endpoint: AnyEndpoint) {
    const key = keyOf(endpoint.method, endpoint.url)
    return this.calls.filter((call) => `${call.method} ${call.path}` === key)
  }

  async handle(call: WireCall): Promise<string> {
    const key = keyOf(call.method, call.url)
    const [method = '', path = ''] = key.split(' ')
    this.calls.push({ method, path, query: readQuery(call), headers: call.headers })
    const work = () => this.reply(key, call)
    return (await this.meetMishap(key, work)) ?? work()
  }

  private async reply(key: string, call: WireCall): Promise<string> {
    const handler = await findHandler(key)
    if (!handler) {
      console.error(`the demo mall has no answer for ${key}`)
      return JSON.stringify({ code: 404, msg: `演示商城暂不支持：${key.split(' ')[1]}`, data: null })
    }
    this.endReviews()
    try {
      const visit = new Visit(this, call)
      const data = await handler.answer(readQuery(call, handler.endpoint.kindOf) as never, visit)
      return JSON.stringify({ code: 0, msg: visit.msg, ...written(data ?? null, handler.endpoint) })
    } catch (error) {
      if (!(error instanceof Refused)) throw error
      return refusal(error.code, error.message, written(error.data, handler.endpoint).data)
    }
  }

  private async meetMishap(key: string, work: () => Promise<string>) {
    const mishap = this.mishaps.find(
      ({ endpoint, times }) => times > 0 && keyOf(endpoint.method, endpoint.url) === key,
    )
    if (!mishap) return undefined
    mishap.times -= 1
    return (await mishap.how(work)) ?? undefined
  }
}
