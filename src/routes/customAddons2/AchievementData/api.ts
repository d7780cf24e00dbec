import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** Two days; an empty one sets no limit. */
interface Range {
  start: string
  end: string
}

export interface AchievementDataInfo {
  person_achievement?: Amount
  team_achievement?: Amount
  small_area_achievement?: Amount
}

interface AchievementDataRow {
  user?: Member & { level_name?: string }
  total_achievement?: Amount
}

export const achievementDataApi = addonApi('achievement-data/v1/default', {
  getUserData: get<Range, AchievementDataInfo>('get-user-data'),
  getCapitalList: get<PageQuery & Range, PageList<AchievementDataRow>>('get-first-achievement'),
})
