import { h } from 'vue'
import { storeCouponApi } from '@/modules/coupons/api'
import EntryList from '@/modules/ledger/EntryList.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { CouponUsedStatus } from '@/utils/api/records/coupon'
import StoreCopy from './StoreCopy.vue'

export default defineLedger({
  title: '优惠券',
  panel: () =>
    h(EntryList, {
      entries: [{ name: '领取更多好券', value: '领券中心', opens: '/plugins4/newCoupon/storeCoupon' }],
    }),
  tabs: [
    { name: '未使用', query: { used_status: CouponUsedStatus.unused } },
    { name: '已使用', query: { used_status: CouponUsedStatus.used } },
    { name: '已过期', query: { used_status: CouponUsedStatus.expired } },
    { name: '已转赠', query: { used_status: CouponUsedStatus.given } },
  ],
  list: storeCouponApi.owned,
  reload: 'show',
  emptyText: '暂无优惠券',
  row: (copy) => h(StoreCopy, { copy }),
})
