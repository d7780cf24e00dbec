import { get, post } from '@/utils/server/contract'
import type { CartGroup } from './records/cart'
import type {
  CouponGift,
  CouponReceipt,
  ReceivedCoupon,
  SharedCoupon,
  SharedCouponQuery,
} from './records/coupon'
import type {
  GoodsComments,
  GoodsCommentsQuery,
  GoodsDetailQuery,
  GoodsListQuery,
  GoodsListReply,
  GoodsPickerQuery,
  GoodsRecord,
  GoodsRow,
} from './records/goods'
import type { CreatedOrder, OrderPreview, SubmitRequest } from './records/checkout'
import type { OrderRecord, OrderTexts } from './records/order'
import type { PageList } from './records/page'
import type { RefundRecord } from './records/refund'
import type { PaymentReply, PaymentRequest, TradeReply } from './records/payment'

/** Goods, cart, orders and coupons. */
export const tradeEndpoints = {
  goods: {
    numbers: ['good_rate'],
    categorysGoodList: get<GoodsPickerQuery, PageList<GoodsRow>>('v1/goods/goods/category-goods-list'),
    collect: get<{ goods_id: number; type: 0 | 1 }, null>('v1/goods/goods/collect'),
    commentsList: get<GoodsCommentsQuery, GoodsComments>('v1/goods/goods/comments-list'),
    detail: get<GoodsDetailQuery, GoodsRecord>('v1/goods/goods/detail'),
    list: get<GoodsListQuery, GoodsListReply>('v1/goods/goods/list'),
  },
  cart: {
    list: get<{}, CartGroup[]>('v1/goods/cart/list'),
    updateCart: post<{ goods_id: number; attr_id: number; num: number }, null>('v1/goods/cart/update-cart'),
  },
  order: {
    numbers: ['orderId'],
    cancelRefund: get<{ id: number; order_detail_id: number }, null>('v1/order/order/cancel-refund', {
      once: true,
    }),
    /** Sends what the preview was last asked, with the buyer's remarks. */
    create: post<Record<string, unknown>, CreatedOrder>('v1/order/order/create'),
    detail: get<{ order_id: number | string; out_trade_no?: string }, OrderRecord & OrderTexts>(
      'v1/order/order/detail',
    ),
    // A trade is paid once, however often it is asked for.
    payment: post<PaymentRequest, PaymentReply | null>('v1/payment/pay', { once: false }),
    preview: post<SubmitRequest, OrderPreview>('v1/order/order/preview'),
    refundCancel: get<{ id: number }, null>('v1/order/order/refund-cancel', { once: true }),
    refundDetail: get<{ id?: number; order_detail_id?: number }, RefundRecord>(
      'v1/order/order/refund-detail',
    ),
    refundTakeDelivery: get<{ id: number; order_detail_id: number }, null>(
      'v1/order/order/refund-take-delivery',
      { once: true },
    ),
    remindSend: get<{ order_id: number }, null>('v1/order/order/remind-send', { once: true }),
    toPay: get<{ id: number[] | number | string; re_pay?: 1 }, TradeReply>('v1/order/order/to-pay', {
      numbers: ['re_pay'],
    }),
    updateOrder: get<{ id: number; order_status: number }, null>('v1/order/order/update-order', {
      once: true,
    }),
  },
  coupon: {
    numbers: ['couponLink'],
    couponGive: post<CouponGift, { coupon_share_log_id: number }>('coupon/v1/default/give', {
      once: false,
    }),
    couponInfo: get<SharedCouponQuery, { coupon_info: SharedCoupon }>('coupon/v1/default/coupon-info'),
    receive: post<CouponReceipt, ReceivedCoupon>('coupon/v1/default/receive'),
  },
  cardsecret: {
    getgoods: get<{ order_id: number }, { list?: { code: string; password?: string }[]; status?: number }>(
      'cardsecret/v1/default/getgoods',
    ),
  },
}
