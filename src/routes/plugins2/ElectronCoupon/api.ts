import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export const ElectronCouponStatus = { received: -1, activated: 0, redeemed: 1, expired: 2 } as const

interface Owner {
  id: number
  nickname: string
  avatar_url?: string
}

/** What a member holds of one kind of coupon. */
export interface ElectronCouponRow {
  id?: number
  e_coupon?: {
    pic: string
    name: string
    /** Set: this kind may be given to others. */
    is_give: number | boolean
    /** When and where it counts, as HTML. */
    rule?: string
  }
  /** Above 0: it belongs to `properUser` alone. */
  is_proper: number
  properUser?: Owner
  user?: Owner
  receive_amount?: Amount
  active_amount?: Amount
  used_amount?: Amount
}

export interface ElectronCouponList extends PageList<ElectronCouponRow> {
  /** Set: the member may give coupons away. */
  is_allow_deal: number | boolean
  /** The mall's name for these coupons. */
  customize_name: string
}

/** What has to be paid before coupons count. */
export interface ActivationBill {
  trade: { trade_no: string; trade_id: number }
  pay_money: string
}

interface OneHolding {
  id?: number
  /** The list that it stands in: what waits and what is activated are given away separately. */
  status: number
}

export const electronCouponApi = addonApi('electron-coupon/v1/coupon', {
  singles: ['properUser'],
  list: get<PageQuery & { status: number }, ElectronCouponList>('list'),
  detail: getRecord<OneHolding, { listItem: ElectronCouponRow; customize_name: string }>('detail'),
  /** Answers no bill where activation is free. */
  activate: post<Pick<OneHolding, 'id'>, ActivationBill | null>('activate', { showLoading: true }),
  give: post<OneHolding & { user_id: string; amount: string }, null>('give', { showLoading: true }),
  /** The code with which one coupon is written off at the counter. */
  code: get<Pick<OneHolding, 'id'>, { code: string }>('write-off-code', { showLoading: true }),
})
