import { couponApi, storeCouponApi } from '@/modules/coupons/api'
import { couponTypeNames } from '@/modules/coupons/couponTabs'
import { CouponFromType, CouponUsedStatus } from '@/utils/api/records/coupon'

export const tabs = [
  { id: CouponFromType.platform, name: '平台优惠券' },
  { id: CouponFromType.store, name: '门店优惠券' },
]

export const statusNames = [
  { id: CouponUsedStatus.all, name: '全部' },
  { id: CouponUsedStatus.unused, name: '未使用' },
  { id: CouponUsedStatus.used, name: '已使用' },
  { id: CouponUsedStatus.expired, name: '已过期' },
  { id: CouponUsedStatus.given, name: '已转赠' },
]

export interface CouponFilter {
  /** `CouponFromType`. */
  from_type: number
  /** `CouponType`s; none means any. */
  types: number[]
  /** `CouponUsedStatus`. */
  used_status: number
}

export const allTypes: number[] = couponTypeNames.map(({ id }) => id)

/** What the page opens with: what is still good. */
export const newFilter = (): CouponFilter => ({
  from_type: CouponFromType.platform,
  types: allTypes,
  used_status: CouponUsedStatus.unused,
})

/** The mall and its stores keep their coupons apart. */
export const backEndOf = (from_type: number) =>
  from_type === CouponFromType.store ? storeCouponApi : couponApi

const isNarrow = ({ types }: CouponFilter) => types.length > 0 && types.length < allTypes.length

export function queryOf(filter: CouponFilter) {
  const { types, used_status } = filter
  return { used_status, types: isNarrow(filter) ? types.join() : undefined }
}

const nameIn = (names: readonly { id: number; name: string }[], id: number) =>
  names.find((one) => one.id === id)?.name ?? ''

/** "平台优惠券 · 未使用 · 满减券、兑换券" */
export function filterLabel(filter: CouponFilter) {
  const types = isNarrow(filter) ? couponTypeNames.filter(({ id }) => filter.types.includes(id)) : []
  return [
    nameIn(tabs, filter.from_type),
    nameIn(statusNames, filter.used_status),
    types.map(({ name }) => name).join('、'),
  ]
    .filter(Boolean)
    .join(' · ')
}

export const isActive = (filter: CouponFilter) => filterLabel(filter) !== filterLabel(newFilter())
