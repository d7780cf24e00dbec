import { coreApi } from '@/utils/server/addonApi'
import { post } from '@/utils/server/contract'

/** One parcel of an order, as its carrier reports it. */
export interface ExpressInfo {
  pic_url?: string
  status?: string
  express_name: string
  express_no: string
  /** The newest step first. */
  list?: { Traces?: { AcceptStation: string; AcceptTime: string }[] } | null
  /** What it goes through on its way, and the place of the stage that it has reached. */
  stages?: { names: readonly string[]; reached: number }
  /** Why nothing is known of its way. */
  untraced?: string
}

export interface Parcels {
  list: ExpressInfo[] | null
  /** The order's goods, where the page shows them. */
  goods_list?: { goods?: { cover_pic: string; goods_name: string }; num: number }[]
}

export const parcelApi = coreApi('v1/order/express', {
  numbers: ['reached'],
  texts: ['status'],
  /** Add-ons send their name as `type`. */
  search: post<{ order_id: number; type?: string }, Parcels | null>('search'),
})
