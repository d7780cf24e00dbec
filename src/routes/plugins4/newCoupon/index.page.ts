import { h } from 'vue'
import { couponApi } from '@/modules/coupons/api'
import { offerTabs } from '@/modules/coupons/couponTabs'
import { couponPage, offerQuery } from '@/modules/coupons/links'
import OfferCard from '@/modules/coupons/OfferCard.vue'
import { offerWording } from '@/modules/coupons/wording'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { openPage } from '@/platform/pages'
import { CouponFromType } from '@/utils/api/records/coupon'

const from = CouponFromType.platform

export default defineLedger({
  title: '领券中心',
  tabs: offerTabs,
  list: couponApi.offers,
  emptyText: '暂无可领取的优惠券',
  row: (coupon) =>
    h(OfferCard, {
      coupon,
      wording: offerWording,
      from,
      onOpen: () => openPage(couponPage(offerQuery(coupon, from))),
    }),
})
