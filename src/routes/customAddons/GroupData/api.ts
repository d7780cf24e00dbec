import type {
  RangeKey,
  TeamFigures,
  TeamList,
  TeamMember,
  TeamMemberRow,
  TeamOrderList,
  TeamQuery,
  TeamSummary,
} from '@/editions/teamData/records'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** The mall's own words, where they aren't empty. */
type GroupWords = Partial<
  Record<
    | 'custom_plugin_name'
    | 'friend_statistics'
    | 'group_statistics'
    | 'group_detail'
    | 'my_friends'
    | 'my_fans'
    | 'group_total_count'
    | 'group_order_num'
    | 'group_product_total_amount'
    | 'group_total_performance',
    string
  >
>

export interface GroupSummary extends TeamSummary {
  custom_system?: GroupWords
  /** 1: there are figures for each friend too. */
  is_show_first?: number
  /** 0 masks the friends' numbers. */
  is_hide_mobile?: number
}

interface GroupFriend extends TeamMember {
  statics_data?: TeamFigures<RangeKey>
}

export const groupDataApi = coreApi('group-data/v1/default', {
  texts: ['child_total_order_num', 'group_order_num', 'group_total_count', 'total_order_num'],
  summary: get<{}, GroupSummary>('index', { showLoading: true }),
  friends: get<TeamQuery, TeamList<GroupFriend>>('get-child-group-statistics', { showLoading: true }),
  members: get<TeamQuery, TeamList<TeamMemberRow>>('get-group-statistics', { showLoading: true }),
  orders: get<TeamQuery, TeamOrderList>('get-group-detail', { showLoading: true }),
})
