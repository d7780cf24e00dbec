import type { RecordContent } from '@/modules/records/types'
import { ElectronCouponStatus, type ElectronCouponRow } from './api'

const { received, activated, redeemed, expired } = ElectronCouponStatus

const count = (amount: ElectronCouponRow['active_amount']) => Number(amount) || 0

/** How many there are, as each list counts them. */
function countsOf({ receive_amount, active_amount, used_amount }: ElectronCouponRow, status: number) {
  const total = count(active_amount) + count(receive_amount)
  if (status === redeemed) return { 已兑换: count(used_amount) }
  if (status === expired) return { 已过期: total }
  if (status === activated) return { 已激活: count(active_amount) }
  return { 总数量: total, 待激活: count(receive_amount), 已激活: count(active_amount) }
}

const endings: Record<number, RecordContent['status']> = {
  [redeemed]: { text: '已兑换', tone: 'over' },
  [expired]: { text: '已过期', tone: 'over' },
}

export interface CouponActions {
  toActive(coupon: ElectronCouponRow): unknown
  qrcodeCreate(coupon: ElectronCouponRow): unknown
  showRules(coupon: ElectronCouponRow): unknown
  /** The page on which some of them are given away. */
  giving(coupon: ElectronCouponRow): string
}

interface CouponList {
  /** `ElectronCouponStatus` of all its rows. */
  status: number
  is_allow_deal: number | boolean
}

export function couponRecord(
  coupon: ElectronCouponRow,
  { status, is_allow_deal }: CouponList,
  act: CouponActions,
): RecordContent {
  const { e_coupon, is_proper, properUser, user } = coupon
  const isProper = is_proper > 0
  const mayGive = Boolean(is_allow_deal) && Boolean(e_coupon?.is_give)
  const rules = { name: '查看规则', run: () => act.showRules(coupon) }
  const actions = {
    [received]: [{ name: '立即激活', run: () => act.toActive(coupon) }, rules],
    [activated]: [
      ...(mayGive ? [{ name: '去赠送', opens: act.giving(coupon) }] : []),
      { name: '核销码', run: () => act.qrcodeCreate(coupon) },
      rules,
    ],
  }[status]
  return {
    person: { ...((isProper && properUser) || user), marks: [isProper ? '专有券' : ''] },
    status: endings[status],
    goods: [{ pic_url: e_coupon?.pic, goods_name: e_coupon?.name }],
    lines: countsOf(coupon, status),
    actions,
  }
}
