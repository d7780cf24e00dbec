import type {
  TeamList,
  TeamMember,
  TeamMemberRow,
  TeamOrderList,
  TeamQuery,
  TeamSummary,
} from '@/editions/teamData/records'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface TeamPerformance extends TeamSummary {
  /** `is_hide_parent` 0: the member may see who has brought them. */
  user?: TeamMember & { is_hide_parent?: number }
}

export const userAchievementApi = coreApi('v1/user/user-achievement', {
  texts: ['child_total_order_num', 'total_order_num'],
  summary: get<{}, TeamPerformance>('index', { showLoading: true }),
  members: get<TeamQuery, TeamList<TeamMemberRow>>('get-team-statistics', { showLoading: true }),
  orders: get<TeamQuery, TeamOrderList>('get-team-detail', { showLoading: true }),
})
