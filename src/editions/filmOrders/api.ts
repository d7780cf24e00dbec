import type { Transaction } from '@/utils/api/records/checkout'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const FilmOrderStatus = {
  unpaid: 0,
  ticketing: 1,
  ticketed: 2,
  done: 3,
  cancelled: -1,
  /** It can be paid once more. */
  paymentFailed: -2,
  refunded: 6,
  /** The cinema has sent it back. */
  returned: 7,
} as const

export interface FilmOrderRow {
  id: number
  order_sub_title: string
  status: number
  status_text: string
  /** 0: not paid. */
  is_pay: number
  order_pic_url: string
  order_title: string
  order_desc: string
  total_pay_price: Amount
}

export const filmOrderApi = coreApi('cordwyn-movie/v1/order', {
  list: get<PageQuery & { order_status: number }, PageList<FilmOrderRow>>('list'),
  cancel: post<{ id: number }, null>('cancel', { showLoading: true }),
  pay: post<{ id: number }, Transaction>('pay', { showLoading: true, once: false }),
})
