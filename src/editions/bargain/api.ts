import type { BargainPrice } from '@/utils/api/records/bargain'
import type { DiyPage } from '@/utils/api/records/decoration'
import type { GoodsRecord } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { DiyLink } from '@/utils/page/links'
import { addonApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'
import type { Amount } from '@/utils/values/money'

export const ActivityState = { any: -1, coming: 0, running: 1, over: 2 } as const

export interface BargainActivity {
  id: number
  cover_pic: string
  title: string
  /** `ActivityState`. */
  active_status: number
  stock: number
  min_price: Amount
  price: Amount
  /** HTML. */
  introduction?: string
}

/** A goods at its usual price, with the activity that lets friends cut it. */
export interface BargainGoods extends GoodsRecord {
  goods_id: number
  /** `ActivityState`. */
  bargain_active_status: number
  start_time?: Moment
  end_time: Moment
  min_price: Amount
  /** People who have joined. */
  participant: number
  /** HTML. */
  rules?: string
  /** The running bargain of who asks; 0: none. */
  bargain_order_id?: number
}

export interface BargainHelper {
  avatar_url: string
  nickname: string
  /** What they have cut. */
  money: Amount
  created_at: Moment
}

/** A bargain as its owner and their friends see it. */
export interface BargainRecord extends BargainPrice {
  /** Whose it is. */
  user?: { avatar_url: string; nickname: string }
  /** 1: of who asks. */
  is_owner: number
  /** 1: who asks has cut the price already. */
  is_helped: number
  goods_id: number
  /** The chosen specification, and its words. */
  attr_id: number
  attr: string
  goods_name: string
  cover_pic: string
  price: Amount
  /** What was made of it; 0: nothing yet. */
  order_id: number
  helpers?: BargainHelper[]
}

export interface BargainBanner {
  pic_path: string
  pic_link?: DiyLink
}

export interface BargainDynamic {
  /** Nobody once they have left the mall. */
  user?: { avatar_url: string; nickname: string }
  goods_name: string
  created_at: string
}

export const bargainApi = addonApi('bargain/v1', {
  numbers: ['participant', 'reset_price'],
  getBannerList: get<{}, BargainBanner[] | null>('banner/index'),
  getActiveList: get<PageQuery & { active_status: number }, PageList<BargainActivity>>('default/active-list'),
  /** Bargains that have just succeeded. */
  getDynamicsList: get<{}, BargainDynamic[]>('default/dynamics'),
  home: get<{}, DiyPage>('default/index'),
  goods: getRecord<{ active_id: number }, BargainGoods>('default/detail'),
  start: post<{ active_id: number; attr_id: number }, { bargain_order_id: number }>('default/start'),
  bargain: getRecord<{ bargain_order_id: number }, BargainRecord>('default/bargain-detail'),
  /** Cuts the price for somebody else. */
  cut: post<{ bargain_order_id: number }, { money: Amount }>('default/cut'),
})
