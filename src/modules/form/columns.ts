import type { BranchArea, FormColumn } from '@/utils/api/records/form'
import { dayAhead, handleTime } from '@/utils/values/dates'
import type { Option } from './fieldTypes'

/** What a composed form is filled with, by column id; a branch stands beside its city. */
export type Answers = Record<string, unknown>

/** Form templates have names of their own for the kinds of decorated pages. */
const templateKinds: Record<string, string> = {
  'single-link-text': 'text',
  'multi-text': 'textarea',
  'radio-tool': 'radio',
  'id-card': 'idcard',
  'drow-box': 'select',
  'checked-tool': 'checkbox',
  'upload-photo': 'file',
  'date-tool': 'date',
  'date-range': 'daterange',
  'city-chose': 'region',
}

export const ContentType = { name: 1, mobile: 2, address: 3 } as const

export const kindOf = ({ type }: FormColumn) => templateKinds[type] ?? type
export const contentOf = ({ content_type }: FormColumn) => Number(content_type)
export const nameOf = ({ id }: FormColumn) => String(id)
export const branchNameOf = ({ id }: FormColumn) => `${id}/branch`
export const textOf = (value: unknown) =>
  typeof value === 'string' || typeof value === 'number' ? String(value) : ''
export const listOf = (value: unknown): unknown[] => (Array.isArray(value) ? value : [])

export function now() {
  return {
    // Without zeros in front, as malls know a default day; one that is picked has them.
    date: dayAhead(0).replaceAll('-0', '-'),
    time: handleTime(new Date(), 'HH:mm'),
  }
}

/** The city of a branch column, by its id as text. */
export const areaAt = ({ areas = [] }: FormColumn, id: unknown) =>
  areas.find(({ district_id }) => String(district_id) === id)

/** Two cities may have branches of one name: another city empties the branch all the same. */
export function branchOptions(area: BranchArea | undefined): Option[] {
  return (area?.branchs ?? []).map((branch) => ({
    text: String(branch),
    value: `${area?.district_id}/${branch}`,
  }))
}
