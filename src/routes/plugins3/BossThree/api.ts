import type { AccountTile } from '@/modules/records/recordParts'
import type { AssetLogRow } from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface BossThreeCentre {
  avatar_url?: string
  nickname: string
  level_name?: string
  /** The accounts that the mall keeps for a shareholder. */
  accountList: (AccountTile & { type: number })[]
}

export const bossThreeApi = coreApi('boss-three/v1/default', {
  texts: ['from_type'],
  centre: get<{}, BossThreeCentre>('index'),
  log: get<PageQuery & { type?: number }, PageList<AssetLogRow>>('log-list'),
})
