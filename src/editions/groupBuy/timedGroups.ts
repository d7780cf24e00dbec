import { inSeconds } from '@/utils/values/dates'
import type { OpenGroup } from './api'

/** The server counts the seconds that are left, a clock wants the moment. */
export const endOf = ({ surplus_time }: { surplus_time: number }) => inSeconds(surplus_time)

export type TimedGroup = OpenGroup & { endsAt: number }

export const numberOf = ({ id, open_group_id }: OpenGroup) => open_group_id ?? id

export const timedGroups = (groups: readonly OpenGroup[] = []): TimedGroup[] =>
  groups.map((group) => ({ ...group, endsAt: endOf(group) }))
