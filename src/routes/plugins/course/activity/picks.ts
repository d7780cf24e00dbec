import { storedRecord, storedText } from '@/platform/storage'
import type { PickState } from '../api'

/** What has been chosen of a bundle: one slot for each course that belongs into it. */
export type Slots = readonly number[]

const free = -1

export const emptySlots = (count: number): Slots => Array.from({ length: count }, () => free)
export const isFull = (slots: Slots) => !slots.includes(free)
export const countOf = (slots: Slots) => slots.filter((slot) => slot !== free).length

/** The first free slot takes the course, unless it has one already. */
export function withCourse(slots: Slots, courseId: number): Slots {
  const place = slots.includes(courseId) ? -1 : slots.indexOf(free)
  return slots.map((slot, at) => (at === place ? courseId : slot))
}
/** Its slot is free again; the others stay where they are. */
export const withoutCourse = (slots: Slots, courseId: number): Slots =>
  slots.map((slot) => (slot === courseId ? free : slot))

/** The slots, for the course's own page. */
export const checkCourse = storedRecord<Slots>('checkCourse', () => [])
/** The place in the list of the course whose page was opened. */
export const selectIndex = storedText('selectIndex')
/** What somebody has decided on that page. */
export const purchaseStatus = storedRecord<{
  type: typeof PickState.chosen | typeof PickState.free
  courseId: number
} | null>('purchaseStatus', () => null)

export function forgetVisit() {
  selectIndex.remove()
  purchaseStatus.remove()
}
