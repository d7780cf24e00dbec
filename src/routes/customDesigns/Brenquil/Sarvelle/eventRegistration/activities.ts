import { formatAddress, parseAddress } from '@/platform/pages'
import type { DatingActivity } from '../../community'

/** Of `activity_status`. The mall names the other four, in which nobody can register. */
const openState = 0
const closedStates: readonly unknown[] = [1, 2, 3, 4]

export function stateOf({ activity_status }: DatingActivity) {
  if (activity_status === openState) return 'open'
  return closedStates.includes(activity_status) ? 'closed' : undefined
}

export const picturesOf = ({ img }: DatingActivity) => img?.split(',').filter(Boolean) ?? []

/** How many can take part. */
export function placesText({ join_num = 0, is_limit_sex, man_num = 0, woman_num = 0 }: DatingActivity) {
  const bySex = is_limit_sex === 1 ? `（男生${man_num}人、女生${woman_num}人）` : ''
  return `参与人数：${join_num}人${bySex}`
}

/** How many have registered, in a line for each sex where the places are split. */
export function registeredLines({ is_limit_sex, sign_up_num = 0, sign_up_sex_count }: DatingActivity) {
  if (is_limit_sex === 0) return [`${sign_up_num}人`]
  if (is_limit_sex !== 1) return []
  const count = (sex: 'man' | 'woman') => (sign_up_sex_count ? `${sign_up_sex_count[sex] ?? 0}人` : '')
  return [`男生：${count('man')}`, `女生：${count('woman')}`]
}

export const limitLines = ({ limit_text = [] }: DatingActivity) => limit_text.map((limit) => `${limit}人`)

/** The page behind a poster's code names who has shared it. */
export function invitation(page: string, pid: number | undefined) {
  const { route, query } = parseAddress(page)
  return formatAddress({ route, query: { ...query, pid } })
}
