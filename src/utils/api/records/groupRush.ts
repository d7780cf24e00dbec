import type { Amount } from '@/utils/values/money'
import type { GroupResult } from './groupOrder'
import type { OrderAddressInfo } from './checkout'
import type { PageList } from './page'

export interface GroupRushResult extends GroupResult {
  order_status_msg: string
  activity_id: number
  /** Whose group it is. */
  commander_id: number
  /** The root of shared links. */
  h5_url?: string
}

/** Goods that somebody has won, before they are sent. */
export interface PrizePreview {
  goods: { cover_pic: string; goods_name: string; price: Amount; num: number }
  address_info?: (Omit<OrderAddressInfo, 'id'> & { id?: number }) | [] | null
  marketing?: { deduct?: { shipping_fee?: { money: Amount } } }
}

export interface BonusPool {
  /** What has been paid out, how the pool stands, and its rules as HTML. */
  top: { have_num: Amount; statut_text: string; rules?: string }
  list: PageList<{ desc: string; change_num: Amount }>
}
