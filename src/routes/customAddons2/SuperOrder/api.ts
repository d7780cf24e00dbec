import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

export interface DeclarationOrder {
  id: number
  order_no: string
  /** `SendStatus`; `send_text` is its text. */
  send_status: number
  send_text: string
  details: { goods: { cover_pic: string; goods_name: string }; num: number }[]
  region_name: string
  address: string
  name: string
  mobile: string
  created_at: string
  /** Who ships the order. */
  shippingUser?: { nickname: string }
  remark?: string
  seller_remark?: string
  isDeliveryLog: boolean
  isEditRemark: boolean
  isSign: boolean
  isShipping: boolean
  isEditAddress: boolean
}

export const SendStatus = { waiting: 0, shipped: 1, received: 2, partlyShipped: 3 } as const

export interface DeclarationOrdersQuery extends PageQuery {
  status: 'all' | 'wait' | 'shipping' | 'sign'
  /** "send": those that the member has to ship; empty: those they bought. */
  type: '' | 'send'
  keyword?: string
}

export const superOrderApi = addonApi('super-order/v1/order', {
  list: get<DeclarationOrdersQuery, PageList<DeclarationOrder> & { need_shipping_count: number }>('list', {
    numbers: ['send_status', 'need_shipping_count'],
  }),
  confirm: post<{ order_id: number }, null>('confirm'),
  editRemark: post<{ id: number; remark: string }, null>('edit-remark'),
})
