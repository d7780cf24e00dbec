import { buildConfig } from './buildConfig'

export type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'

/** The code of a reply when the server wants to know who asks. */
export const logInFirst = -1000

export interface ApiReply<Data = unknown> {
  code: number
  msg: string
  data: Data
}

export interface CallOptions {
  showLoading?: boolean
  /** Added to the standard headers. `contentType` "application/x-www-form-urlencoded" sends the body as form fields. */
  header?: Record<string, string>
}

export interface EndpointOptions extends CallOptions {
  /** Reply fields, at any depth, that the server sends as number or as numeric text: they arrive as numbers. */
  numbers?: readonly string[]
}

/** What an endpoint is, before it belongs to a group: its types are those of the query and of the reply's `data`. */
export interface EndpointSpec<Query, Data> {
  readonly method: Method
  readonly path: string
  readonly options: EndpointOptions
  /** Types only; never filled. */
  readonly types?: (query: Query) => Data
}

/** A call without fields to send may leave the query out. */
type CallArguments<Query> = {} extends Query
  ? [query?: Query, options?: CallOptions]
  : [query: Query, options?: CallOptions]

export interface Endpoint<Query, Data> extends EndpointSpec<Query, Data> {
  (...call: CallArguments<Query>): Promise<ApiReply<Data>>
  readonly url: string
}

export type AnyEndpoint = EndpointSpec<never, unknown> & { readonly url: string }
export type QueryOf<Of> = Of extends EndpointSpec<infer Query, infer _> ? Query : never
export type DataOf<Of> = Of extends EndpointSpec<infer _, infer Data> ? Data : never

export type Endpoints<Group> = {
  [Name in keyof Group]: Group[Name] extends EndpointSpec<infer Query, infer Data>
    ? Endpoint<Query, Data>
    : Endpoints<Group[Name]>
}

/** Sends a call; the request service and the back offices' variants of it are of this type. */
export type Sender = (call: {
  url: string
  method: Method
  data: unknown
  options: EndpointOptions
}) => Promise<ApiReply>

export function get<Query = {}, Data = unknown>(
  path: string,
  options: EndpointOptions = {},
): EndpointSpec<Query, Data> {
  return { method: 'GET', path, options }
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

/** Turns a (nested) group of specs into callable endpoints below one path prefix. */
export function defineEndpoints<Group extends object>(
  prefix: string,
  group: Group,
  send: Sender,
): Endpoints<Group> {
  const entries = Object.entries(group).map(([name, entry]) => {
    if (!isSpec(entry)) return [name, defineEndpoints(prefix, entry as object, send)]
    const path = prefix ? `${prefix}/${entry.path}` : entry.path
    const url = apiUrl(path)
    const call = (query: unknown, options: CallOptions = {}) =>
      send({
        url,
        method: entry.method,
        data: query,
        options: { ...entry.options, ...options, header: { ...entry.options.header, ...options.header } },
      })
    return [name, Object.assign(call, { method: entry.method, path, options: entry.options, url })]
  })
  return Object.fromEntries(entries) as Endpoints<Group>
}
