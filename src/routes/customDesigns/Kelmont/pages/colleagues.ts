import { chooseOnWheels } from '@/components/wheels'
import type { LecturerGroup } from './api'

/** Lets somebody be chosen by their office: a lecturer, a co-organizer. */
export async function chooseColleague(groups: readonly LecturerGroup[], title: string) {
  const offices = groups.map(({ id, name, lecturer = [] }) => ({
    value: id,
    text: name,
    children: lecturer.map((one) => ({ value: one.id, text: one.user_name })),
  }))
  const [, chosen] = (await chooseOnWheels(offices, { title })) ?? []
  return chosen
}

export const nameOf = (groups: readonly LecturerGroup[], id: number | string) =>
  groups.flatMap(({ lecturer = [] }) => lecturer).find((one) => one.id === Number(id))?.user_name ?? ''
