import type { ScaleMeasurement } from './parseStandard'

/** What the scale itself measures beside the weight, in the order of its frame. */
const bodyFields = ['bfr', 'rom', 'moi', 'bm', 'bmr', 'uvi', 'sfr', 'pp', 'bodyAge'] as const
export type BodyValues = Pick<ScaleMeasurement, (typeof bodyFields)[number]>

type ScaleFrame =
  /** In kg; it still moves until it has settled. */
  | { kind: 'weight'; weight: number; hasSettled: boolean }
  /** After the settled weight; without values nothing could be measured. */
  | { kind: 'body'; values?: BodyValues }

const mark = 0xa5
const kinds = { weight: 1, body: 2 }

/** Reads one notification: mark, kind, length, numbers of two bytes each, sum. Nothing when it is none. */
export function readScaleFrame(bytes: readonly number[]): ScaleFrame | undefined {
  const [first, kind, length = 0] = bytes
  const end = 3 + length
  const sum = bytes.slice(0, end).reduce((total, byte) => total + byte, 0) & 0xff
  if (first !== mark || bytes[end] !== sum) return undefined

  const numbers = Array.from(
    { length: length / 2 },
    (_, place) => (bytes[3 + 2 * place] ?? 0) * 256 + (bytes[4 + 2 * place] ?? 0),
  )
  if (kind === kinds.weight) {
    const [settled, weight = 0] = numbers
    return { kind: 'weight', weight: weight / 100, hasSettled: settled === 1 }
  }
  if (kind !== kinds.body) return undefined
  if (!numbers.length) return { kind: 'body' }
  const values = Object.fromEntries(bodyFields.map((field, place) => [field, (numbers[place] ?? 0) / 10]))
  return { kind: 'body', values }
}
