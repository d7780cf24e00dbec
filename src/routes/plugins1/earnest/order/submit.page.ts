import { h } from 'vue'
import { defineCheckout } from '@/modules/checkout/defineCheckout'
import { readOrder } from '@/modules/checkout/submitQuery'
import orderAddress from '@/modules/orderPieces/orderAddress.vue'
import { formatAddress } from '@/platform/pages'
import type { CouponRecord } from '@/utils/api/records/coupon'
import type { SubmitRequest } from '@/utils/api/records/checkout'
import type { CallOptions } from '@/utils/server/contract'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { earnestApi } from '../api'
import PaymentStages from './PaymentStages.vue'
import { depositTrade, presaleOrders } from './presaleButtons'

const ordersOf = (current: number) => formatAddress({ route: presaleOrders, query: { current } })

/** What is paid now is the deposit. */
export default withQuery({ params: '', type: '' }, ({ params, type }) => {
  /** Later previews may leave out what isn't chosen. */
  let coupons: CouponRecord[] | undefined

  async function preview(request: SubmitRequest, options?: CallOptions) {
    const shown = await given(earnestApi.orderpreview(request, options))
    const { coupon, ...others } = shown.marketing?.deduct ?? {}
    if (coupon?.list?.length) coupons ??= coupon.list
    return {
      ...shown,
      pay_money: shown.total_pay_money,
      marketing: { deduct: { ...others, ...(coupon && { coupon: { ...coupon, list: coupons ?? [] } }) } },
    }
  }

  return defineCheckout({
    order: { address_id: 0, ...readOrder(params) },
    type,
    preview,
    create: earnestApi.order_create,
    trade: {
      orderId: ({ open_group_id }) => open_group_id,
      marketing: 'DepositPresale',
      get: depositTrade,
    },
    successPage: ordersOf(0),
    results: ({ pay_success_page }) => ({ success: ordersOf(pay_success_page ? 1 : 0) }),
    failPage: ordersOf(0),
    remark: 'joined',
    coupons: 'one',
    price: 'goods_price',
    totalName: '定金',
    delivery: (checkout) =>
      h(orderAddress, {
        address: checkout.address,
        missing: checkout.missingAddress,
        editable: true,
        onClick: checkout.goAddress,
      }),
    panel: (_, shown) => h(PaymentStages, { preview: shown }),
  })
})
