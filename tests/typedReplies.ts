import { readFileSync } from 'node:fs'
import { Mall } from '@mall/index'
import type { WireCall } from '@/utils/server/transport'
import { open, report, type ReplyTypes } from './replyTypes'

const modules = import.meta.glob<Record<string, unknown>>('/src/**/*.ts')

type Fields = Record<string, unknown>
export const isFields = (value: unknown): value is Fields => typeof value === 'object' && value !== null

export const pathOf = (url: string) => new URL(url, 'http://mall').pathname

/** What the types say of the calls' replies, each with its path. */
async function readReplies() {
  const { replies, records } = JSON.parse(readFileSync(report, 'utf8')) as ReplyTypes
  const calls = await Promise.all(
    replies.map(async ({ file, call, ...reply }) => {
      const found = call.reduce<unknown>(
        (at, name) => (at as Fields | undefined)?.[name],
        await modules[file]?.(),
      ) as { url: string } | undefined
      return { ...reply, path: pathOf(found?.url ?? '') }
    }),
  )
  return { calls, records }
}

const typed = await readReplies()

/** Several calls may share a path. */
export const repliesOf = (path: string) => typed.calls.filter((call) => call.path === path)

const isNamed = (name: string, known: string) =>
  known === name || (known.includes('*') && new RegExp(`^${known.replaceAll('*', '.*')}$`).test(name))

/** The paths of the fields that none of these records has. */
function fieldsBeyond(numbers: number[], value: unknown): string[] {
  if (!isFields(value) || numbers.includes(open)) return []
  const known = numbers.flatMap((number) => Object.entries(typed.records[number] ?? {}))
  return Object.entries(value).flatMap(([key, item]) => {
    const name = Array.isArray(value) ? '[]' : key
    const types = known.filter(([field]) => isNamed(name, field)).map(([, type]) => type)
    if (!types.length) return [name]
    return fieldsBeyond(types.flat(), item).map((deeper) => `${name}.${deeper}`)
  })
}

/** A real mall's pages couldn't lean on what this one sends beside the types of its calls. */
export class TypedMall extends Mall {
  private readonly replies: { path: string; text: string }[] = []

  override async handle(call: WireCall) {
    const text = await super.handle(call)
    this.replies.push({ path: pathOf(call.url), text })
    return text
  }

  /** Its fields that no type has: `/api/v1/order/order/detail user.mobile`. */
  get untypedFields() {
    const found = this.replies.flatMap(({ path, text }) => {
      const { code, msg: _, data, ...beside } = JSON.parse(text)
      const types = repliesOf(path)
      if (code !== 0 || !types.length) return []
      const sent = Object.keys(beside).length ? { ...beside, ...data } : data
      return fieldsBeyond(
        types.flatMap(({ records }) => records),
        sent,
      ).map((field) => `${path} ${field}`)
    })
    return [...new Set(found)]
  }
}
