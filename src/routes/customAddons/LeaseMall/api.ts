import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** Of either shelf. */
export interface LeaseGoodsItem {
  goods_id: number
  /** The one specification that is bought from the list. */
  attr_id: number
  goods?: { cover_pic: string; goods_name: string; price: string }
}

/** An order that has given or taken rights to take part in the activity. */
export interface LeaseCountRecord {
  id: number
  order_no: string
  order_time: string
  pay_money: string
  type_text: string
  /** "add"; anything else takes them away. */
  change_type: string
  nums: Amount
}

export const leaseMallApi = coreApi('lease/v1', {
  texts: ['nums'],
  carousel: get<{}, { url: string }[]>('goods/get-carousel-list'),
  platformGoods: get<PageQuery, PageList<LeaseGoodsItem>>('goods/get-platform-goods'),
  /** To be had by those who hold a right to take part. */
  activityGoods: get<PageQuery, PageList<LeaseGoodsItem>>('goods/get-activity-goods'),
  /** `status`: 1 settled, 0 not yet. */
  counts: get<PageQuery & { status?: 0 | 1; change_type?: 'sub' }, PageList<LeaseCountRecord>>(
    'user/get-user-num-detail',
  ),
})
