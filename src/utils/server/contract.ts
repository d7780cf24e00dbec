import { buildConfig } from './buildConfig'
import { accepted, confirmed, given } from './failure'
import { fieldKinds, type FieldKinds, type KindOf } from './fieldKinds'

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'

export interface ApiReply<Data = unknown> {
  code: number
  msg: string
  data: Data
}

export interface CallOptions {
  /** Shows the loading indicator, with these words where it has some of its own. */
  showLoading?: boolean | string
  /** Added to the standard headers. `contentType` "application/x-www-form-urlencoded" sends the body as form fields. */
  header?: Record<string, string>
}

/** For a call of which only the data counts. */
interface ToldOptions extends CallOptions {
  /** Tells the success: in the server's words, else in these. */
  showDone?: boolean | string
}

/** How a call is sent and its reply read. */
export interface SentOptions extends CallOptions {
  /** Whether a second try would do something a second time, where method and path say otherwise. */
  once?: boolean
  /** Fields of the reply that stand beside its `data`, not in it. */
  beside?: readonly string[]
  kindOf?: KindOf
}

/** What the reply's fields are, at any depth, where their group and their names don't say so. */
export interface EndpointOptions extends Omit<SentOptions, 'kindOf'>, FieldKinds {}

/** What an endpoint is, before it belongs to a group: its types are those of the query and of the reply's `data`. */
export interface EndpointSpec<Query, Data> {
  readonly method: Method
  readonly path: string
  readonly options: EndpointOptions
  /** Made by `getRecord`. */
  readonly isRecord?: boolean
  /** Types only; never filled. */
  readonly types?: (query: Query) => Data
}

/** A call without fields to send may leave the query out. */
type CallArguments<Query, Options> = {} extends Query
  ? [query?: Query, options?: Options]
  : [query: Query, options?: Options]

export interface Endpoint<Query, Data> extends EndpointSpec<Query, Data> {
  /** The reply's data. A refusal is thrown, and shown by `useSubmit`, `useLoad` and the lists. */
  (...call: CallArguments<Query, ToldOptions>): Promise<Data>
  /** The whole reply, also a refusal: for pages to which a code or the server's words mean something. */
  reply(...call: CallArguments<Query, CallOptions>): Promise<ApiReply<Data>>
  readonly url: string
  readonly kindOf: KindOf
}

export type AnyEndpoint = EndpointSpec<never, unknown> & { readonly url: string; readonly kindOf: KindOf }
export type QueryOf<Of> = Of extends EndpointSpec<infer Query, infer _> ? Query : never
export type DataOf<Of> = Of extends EndpointSpec<infer _, infer Data> ? Data : never

export type Endpoints<Group> = {
  [Name in keyof Group as Exclude<Name, keyof FieldKinds>]: Group[Name] extends EndpointSpec<
    infer Query,
    infer Data
  >
    ? Endpoint<Query, Data>
    : Endpoints<Group[Name]>
}

/** Sends a call; the request service and the back offices' variants of it are of this type. */
export type Sender = (call: {
  url: string
  method: Method
  data: unknown
  options: SentOptions
}) => Promise<ApiReply>

export function get<Query = {}, Data = unknown>(
  path: string,
  options: EndpointOptions = {},
): EndpointSpec<Query, Data> {
  return { method: 'GET', path, options }
}

/** For a record without which its pages are nothing: an empty reply is a refusal, with another try. */
export function getRecord<Query = {}, Data = unknown>(
  path: string,
  options: EndpointOptions = {},
): EndpointSpec<Query, Data> {
  return { ...get(path, options), isRecord: true }
}

export function post<Query = {}, Data = unknown>(
  path: string,
  options: EndpointOptions = {},
): EndpointSpec<Query, Data> {
  return { method: 'POST', path, options }
}

/** The API root followed by the path; repeated slashes after the host count as one. */
export function apiUrl(path: string) {
  return collapseSlashes(`${buildConfig.api_root}/${path}`)
}

export function collapseSlashes(url: string) {
  const [address = '', ...query] = url.split('?')
  return [address.replace(/([^:/])\/{2,}/g, '$1/'), ...query].join('?')
}

function isSpec(entry: unknown): entry is EndpointSpec<unknown, unknown> {
  return typeof entry === 'object' && entry !== null && 'method' in entry && 'path' in entry
}

/**
 * Turns a (nested) group of specs into callable endpoints below one path prefix. What their replies' fields are, where the
 * names don't say so, stands among them: `numbers: ['radio']`.
 */
export function defineEndpoints<Group extends object>(
  prefix: string,
  group: Group,
  send: Sender,
  outer: readonly FieldKinds[] = [],
): Endpoints<Group> {
  const { numbers, texts, asSent, singles, ...calls }: FieldKinds = group
  const kinds = [{ numbers, texts, asSent, singles }, ...outer]
  const entries = Object.entries(calls).map(([name, entry]) => {
    if (!isSpec(entry)) return [name, defineEndpoints(prefix, entry as object, send, kinds)]
    const path = prefix ? `${prefix}/${entry.path}` : entry.path
    const url = apiUrl(path)
    const kindOf = fieldKinds(entry.options, ...kinds)
    const reply = (query: unknown, options: CallOptions = {}) =>
      send({
        url,
        method: entry.method,
        data: query,
        options: {
          ...entry.options,
          ...options,
          header: { ...entry.options.header, ...options.header },
          kindOf,
        },
      })
    const call = (query: unknown, { showDone, ...options }: ToldOptions = {}) => {
      const data = showDone
        ? confirmed(reply(query, options), showDone === true ? undefined : showDone)
        : accepted(reply(query, options))
      return entry.isRecord ? given(data) : data
    }
    return [
      name,
      Object.assign(call, { reply, method: entry.method, path, options: entry.options, url, kindOf }),
    ]
  })
  return Object.fromEntries(entries) as Endpoints<Group>
}
