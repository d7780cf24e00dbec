import type { DayMark } from '@/components/calendar/MonthCalendar.vue'
import type { CheckInColumn, CheckInDay } from './api'

const marks: Record<number, DayMark> = { 1: 'done', 2: 'missed' }

/** How the days of a month stand out. Today isn't over yet: it is marked once it is. */
export function marksOf(days: readonly CheckInDay[], today: string) {
  const marked = days.filter(({ date, is_over }) => date !== today || is_over === 1)
  return Object.fromEntries(marked.map(({ date, is_over }) => [date, marks[is_over]]))
}

interface Asked {
  title: string
  required: boolean
  /** It has kept the form from being sent, or was emptied. */
  isMissing: boolean
}

/** What a column of the form is filled with. A heading is sent along as it is. */
export type CheckInField =
  | { type: 'form-title'; value: string }
  | (Asked & { type: 'form-input'; value: string; placeholder?: string })
  | (Asked & { type: 'form-img'; value: string[]; limit?: number })

/** The form's fields; columns of a kind that this app doesn't know are left out. */
export function fieldsOf(columns: readonly CheckInColumn[]) {
  return columns.flatMap((column): CheckInField[] => {
    const { form_components_code: type, title, tips: placeholder, limit } = column
    const asked = { title, required: Boolean(column.required), isMissing: false }
    if (type === 'form-title') return [{ type, value: title }]
    if (type === 'form-input') return [{ ...asked, type, value: column.default ?? '', placeholder }]
    // Malls that set no limit leave it empty.
    if (type === 'form-img') return [{ ...asked, type, value: [], limit: limit || undefined }]
    return []
  })
}

/** Blanks are an answer. */
export const isLeftOut = (field: CheckInField) =>
  field.type !== 'form-title' && field.required && field.value.length === 0
