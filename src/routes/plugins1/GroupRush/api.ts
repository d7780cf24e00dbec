import { goodsNumbers } from '@/utils/api/records/goods'
import type { GoodsRecord } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { DiyLink } from '@/utils/page/links'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface GroupRushActivity {
  id: number
  activity_name: string
  /** Whose group shows how it goes; 0: nobody's. */
  group_owner_id: number
  group_owner?: { id: number; nickname: string } | null
  region_name: string
  goods: { cover_pic: string; price: Amount; original_price: Amount }
  /** Two lines on the red packet. */
  top_text: string
  bottom_text: string
}

export interface GroupRushActivities extends PageList<GroupRushActivity | null> {
  banner: { pic_url: string; url?: DiyLink }[]
}

/** The goods at its price for groups, with the activity that sells it. */
export interface GroupRushGoods extends GoodsRecord {
  region_name: string
  /** Whose group an order joins. */
  group_owner?: { nickname: string; avatar_url: string } | null
  top_text: string
  bottom_text: string
}

export const groupRushApi = coreApi('group-rush/v1', {
  activities: get<PageQuery, GroupRushActivities>('activity/list', { numbers: ['id', 'group_owner_id'] }),
  goods: get<{ activity_id: number; group_owner_id: number }, GroupRushGoods>('activity/detail', {
    numbers: goodsNumbers,
  }),
  /** HTML. */
  rules: get<{}, { rules: string }>('activity/rules'),
})
