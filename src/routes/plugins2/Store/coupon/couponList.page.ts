import { h } from 'vue'
import { storeCouponApi } from '@/modules/coupons/api'
import EntryList from '@/modules/records/EntryList.vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { CouponUsedStatus } from '@/utils/api/records/coupon'
import StoreCopy from './StoreCopy.vue'

const tab = (name: string, used_status: number) => ({
  name,
  own: ledgerList({
    list: storeCouponApi.owned,
    query: { used_status },
    emptyText: '暂无优惠券',
    row: (copy) => h(StoreCopy, { copy, used_status }),
  }),
})

export default defineLedger({
  title: '优惠券',
  panel: () =>
    h(EntryList, {
      entries: [{ name: '领取更多好券', value: '领券中心', opens: '/plugins4/newCoupon/storeCoupon' }],
    }),
  tabs: [
    tab('未使用', CouponUsedStatus.unused),
    tab('已使用', CouponUsedStatus.used),
    tab('已过期', CouponUsedStatus.expired),
    tab('已转赠', CouponUsedStatus.given),
  ],
  reload: 'show',
})
