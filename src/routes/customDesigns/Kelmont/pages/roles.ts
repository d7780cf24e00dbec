import { ROLES, useKelmontStore } from './store'

/** How far a course has come. */
export const TABS_STATUS = { PENDING: 1, CONFIRMING: 2, READY: 3, ONGOING: 4, CANCELED: 5 } as const
export type CourseStatus = (typeof TABS_STATUS)[keyof typeof TABS_STATUS]

const { PENDING, CONFIRMING, READY, ONGOING, CANCELED } = TABS_STATUS

export const TABS = [
  { status: PENDING, name: '待安排' },
  { status: CONFIRMING, name: '待确认' },
  { status: READY, name: '待开课' },
  { status: ONGOING, name: '已开课' },
  { status: CANCELED, name: '已作废' },
] as const

export type CourseAction =
  'edit' | 'send' | 'cancel' | 'assign' | 'return' | 'remark' | 'confirm' | 'start' | 'details'

interface RoleTabs {
  /** The states that a role sees, in order. */
  tabs: readonly CourseStatus[]
  /** What it can do with a course in each. */
  buttons: Partial<Record<CourseStatus, readonly { key: CourseAction }[]>>
}

const actions = (...keys: CourseAction[]) => keys.map((key) => ({ key }))

const roleTabConfig: Partial<Record<number, RoleTabs>> = {
  [ROLES.BRANCH]: {
    tabs: [PENDING, CONFIRMING, READY, ONGOING, CANCELED],
    buttons: {
      [PENDING]: actions('assign', 'return', 'remark'),
      [CONFIRMING]: actions('remark'),
      [READY]: actions('remark', 'details'),
      [ONGOING]: actions('details'),
    },
  },
  [ROLES.CONSULTANT]: {
    tabs: [PENDING, CONFIRMING, READY, ONGOING, CANCELED],
    buttons: {
      [PENDING]: actions('edit', 'send', 'cancel'),
      [CONFIRMING]: actions('cancel'),
      [READY]: actions('start', 'cancel', 'details'),
      [ONGOING]: actions('details'),
    },
  },
  [ROLES.LECTURER]: {
    tabs: [CONFIRMING, READY, ONGOING, CANCELED],
    buttons: {
      [CONFIRMING]: actions('confirm', 'return'),
      [READY]: actions('details'),
      [ONGOING]: actions('details'),
    },
  },
  [ROLES.CO_ORGANIZER]: {
    tabs: [READY, ONGOING],
    buttons: { [READY]: actions('details'), [ONGOING]: actions('details') },
  },
}

/** What the person who is signed in sees of the courses, and can do with them. */
export const ownTabs = () => roleTabConfig[Number(useKelmontStore().userInfo?.group)]

/** The place of a state's tab; nothing for a role that has none. */
export function tabOf(status?: CourseStatus) {
  const place = ownTabs()?.tabs.findIndex((tab) => tab === status) ?? -1
  return place < 0 ? undefined : place
}
