import type { AccountTile, Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface AreaRankInfo {
  avatar_url: string
  nickname: string
  /** The levels that the member has reached, in words. */
  level_map: string
  accountList: AccountTile[]
  /** The awards for which the mall ranks regions. */
  award_list: { id: number; name: string }[]
}

export const areaRankApi = coreApi('area-rank/v1/default', {
  info: get<{}, AreaRankInfo>('index'),
  /** The franchisees of the member's region; those with a part in one award where it is named. */
  franchisees: get<PageQuery & { award_id?: number }, PageList<{ user?: Member | null }>>('user-list'),
})
