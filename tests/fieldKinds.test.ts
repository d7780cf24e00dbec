import { readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import { fieldKinds } from '@/utils/server/fieldKinds'
import listReplyTypes, { report, type ReplyTypes } from './replyTypes'

/** What is typed `number | string` shows as it was sent: "100.00" loses its cents as a number, an id nothing. */
const isAmount = (name: string) => /(^|_)(nums?|quantity|sales|score|stock|val)$/.test(name)
/** A moment in words has no digits alone. */
const isMoment = (name: string) => name.endsWith('_at')

const wanted = {
  number: () => 'numbers',
  text: (name: string) => (isMoment(name) ? undefined : 'texts'),
  either: (name: string) => (isAmount(name) ? 'texts' : undefined),
}

it.each([
  ['a reply', 'types'],
  ['a query that is sent as text', 'sent'],
] as const)('each field of %s arrives as its type says', { timeout: 120_000 }, (_, which) => {
  listReplyTypes()
  const { kinds } = JSON.parse(readFileSync(report, 'utf8')) as ReplyTypes
  const missing = kinds.flatMap(({ place, [which]: types, given }) => {
    const kindOf = fieldKinds(...given)
    return Object.entries(types).flatMap(([name, type]) => {
      const kind = wanted[type](name)
      const isRight = !kind || kindOf(name) === kind || (type === 'either' && kindOf(name) === 'asSent')
      return isRight ? [] : [`${place} needs ${kind}: ['${name}']`]
    })
  })
  expect(missing).toEqual([])
})
