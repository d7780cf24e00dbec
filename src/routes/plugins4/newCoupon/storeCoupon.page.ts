import { h } from 'vue'
import { storeCouponApi } from '@/modules/coupons/api'
import { offerTabs } from '@/modules/coupons/couponTabs'
import { defineLedger } from '@/modules/ledger/defineLedger'
import StoreOffer from './StoreOffer.vue'

export default defineLedger({
  title: '门店优惠券',
  tabs: offerTabs,
  list: storeCouponApi.offers,
  emptyText: '暂无可领取的优惠券',
  row: (coupon) => h(StoreOffer, { coupon }),
})
