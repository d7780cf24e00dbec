/*
 * Describes the rebuy rewards and the calls that read them. A reward row has the totals, and its
 * `id` is then sent as `reward_id` to page through the orders or the goods behind it.
 */
import type { AccountTile, Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What the member gets for goods that the people whom they have brought have bought again. */
interface RebuyReward {
  id: number
  created_at: string
  total_goods_price: Amount
  total_goods_num: number
  total_child_num: number
  reward_type_text: string
  condition_text: string
  /**
   * May be absent; the reward list then writes 0.00.
   */
  money?: Amount
}

interface RebuyOrder {
  user?: Member | null
  /**
   * May be null, absent or hold several goods, of which the order list shows the first.
   */
  goods?: { goods_name: string; num: number }[] | null
  order_price: Amount
  order_no: string
}

interface RebuyGoods {
  pic_url: string
  goods_name: string
  goods_price: Amount
  num: number
}

/**
 * `reward_id` is required because both lists belong to one reward; `keyword` narrows them.
 */
type OfReward = PageQuery & { reward_id: number; keyword?: string }

export const rebuyApi = coreApi('rebuy-incentive/v1/default', {
  info: get<{}, Member & { accountList?: AccountTile[] }>('index'),
  rewards: get<PageQuery & { month?: string }, PageList<RebuyReward>>('reward-list'),
  orders: get<OfReward, PageList<RebuyOrder>>('order-list'),
  goods: get<OfReward, PageList<RebuyGoods>>('goods-list'),
})
