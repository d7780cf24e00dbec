import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** What a member may choose after reaching a new level. */
export interface UpgradeGift {
  is_have: boolean
  level?: number
  level_name?: string
  /** The goods that is the gift. */
  goods_id?: number
  goods_name?: string
  cover_pic?: string
}

export const upgradeGiftApi = addonApi('upgrade-gift/v1', {
  unclaimed: get<{}, { gift_info?: UpgradeGift }>('default/get-unclaimed-gift'),
})
