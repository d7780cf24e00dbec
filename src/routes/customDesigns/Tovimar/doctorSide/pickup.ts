import { dayText } from '@/utils/values/dates'
import type { PickupCounts, PickupLine, PickupOrder, PickupRecord } from '../records/tasks'

const herbal = 'chinese'
const fetched = 2

/** The number that a text begins with, as in "10盒". */
const wholeNumber = (value: unknown) => Number.parseInt(String(value)) || 0

/** How many of a line the patient has still to get; herbs are counted in doses. */
export function leftOf({ pick_num }: PickupOrder, { id, num, extra_data }: PickupLine) {
  const prescribed = extra_data?.type === herbal ? extra_data.prescription_amount : num
  return wholeNumber(prescribed) - wholeNumber(pick_num?.[id])
}

const isFetched = ({ shipping_type }: PickupOrder) => Number(shipping_type) === fetched
const isFinished = ({ is_pick_finish = 0 }: PickupOrder) => Number(is_pick_finish) > 0

/** How many can be chosen: a parcel takes all that it owes. */
export const mostOf = (order: PickupOrder, line: PickupLine) =>
  isFetched(order) && !isFinished(order) ? leftOf(order, line) : 0

export const linesOf = ({ order }: PickupOrder) => order?.detail ?? []

/** Of what was chosen as much as can still be. */
export const upToLeft = ({ order_list = [] }: PickupRecord, chosen: Readonly<Record<number, number>>) =>
  Object.fromEntries(
    order_list.flatMap((order) =>
      linesOf(order).map((line) => [line.id, Math.min(chosen[line.id] ?? 0, mostOf(order, line))]),
    ),
  )

function countsOf({ order_list = [] }: PickupRecord, countOf: typeof leftOf) {
  const counts: PickupCounts = {}
  for (const order of order_list)
    for (const line of linesOf(order)) {
      const count = countOf(order, line)
      if (count > 0) (counts[line.order_id] ??= {})[line.id] = count
    }
  return counts
}

/** What goes out now: of what the patient fetches as much as was chosen, by line, and all that is delivered. */
export const pickupCounts = (record: PickupRecord, chosen: Readonly<Record<number, number>>) =>
  countsOf(
    record,
    (order, line) => chosen[line.id] || (isFetched(order) || isFinished(order) ? 0 : leftOf(order, line)),
  )

export const leftCounts = (record: PickupRecord) => countsOf(record, leftOf)

/** "酸枣仁汤 7剂", a text for each line. */
export const countTexts = ({ order_list = [] }: PickupRecord, counts: PickupCounts) =>
  order_list.flatMap(linesOf).flatMap(({ id, order_id, goods_name, unit = '' }) => {
    const count = counts[order_id]?.[id]
    return count ? [`${goods_name} ${count}${unit}`] : []
  })

/** What the pharmacist is asked about: the medicine, and whose it is. */
export const questionText = ({ patient }: PickupRecord, texts: readonly string[]) =>
  [patient ? `患者：${patient.name}` : '', ...texts].filter(Boolean).join('\n')

/** What a line was prescribed as: a count, or doses with the herbs of each. */
export function prescribedText({ order }: PickupOrder, { num = 0, unit = '', extra_data = {} }: PickupLine) {
  if (order?.extra_data?.type !== herbal) return `共${num}${unit}`
  const { goods = [], prescription_amount = 0 } = extra_data
  if (!goods.length) return ''
  const herbs = goods.map((herb) => ` ，${herb.goods_name}${herb.num ?? 0}${herb.unit ?? ''} `)
  return `共${prescription_amount}${unit}${herbs.join('')}`
}

/** What was written on another day isn't called today's. */
export function writtenAt({ created_at = '' }: PickupRecord) {
  const [day] = /^\d{4}-\d\d-\d\d/.exec(created_at) ?? []
  return !day || day === dayText(new Date()) ? created_at && `今天 ${created_at}` : created_at
}
