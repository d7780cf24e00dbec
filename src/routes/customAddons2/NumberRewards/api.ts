/*
 * Describes the requests for the commission totals and for the rewards by order, which can be
 * narrowed by settlement. Money comes as text in both replies.
 */
import { addonApi } from '@/utils/server/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get } from '@/utils/server/contract'

interface NumberRewardsInfo {
  frozen_commission: string
  commission: string
  total_commission: string
}

/**
 * A row may lack its buyer, goods or payment as whole objects, so code that reads inside them
 * needs a fallback for each.
 */
interface NumberRewardsRow {
  /** Who bought. */
  orderUser?: { avatar_url: string; nickname: string; id: number; level_text: string; mobile: string }
  /** 0: not settled. */
  settlement_status?: number
  settlement_status_text: string
  order_no: string
  orderDetail?: { goods_price: string }
  /** What the member earns by the order. */
  money: string
  order?: { pay_time_text: string }
}

export const numberRewardsApi = addonApi('number-rewards/v1/default', {
  getNumberRewards: get<{}, NumberRewardsInfo>('index'),
  getNumberRewardsList: get<PageQuery & { status: '' | 'unsettled' | 'settled' }, PageList<NumberRewardsRow>>(
    'list',
  ),
})
