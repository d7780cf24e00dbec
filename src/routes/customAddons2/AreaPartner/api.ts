import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface PartnerGoods {
  goods_id: number
  cover_pic: string
  goods_name: string
  /** Weights that the goods gives to its buyer. */
  reward_num: number
  price: string
}

export const areaPartnerApi = addonApi('area-partner/v1/capital', {
  getGoodsList: get<PageQuery, PageList<PartnerGoods>>('get-goods-list'),
})

/** Buyers come back to the add-on, which then knows what they may do next. */
export const submitPage = '/plugins/pages/order/submit?pageSource=AreaPartner'
