import { get, post } from '../contract'

/** Goods, cart, orders and coupons. */
export const tradeEndpoints = {
  goods: {
    categorysGoodList: get('v1/goods/goods/category-goods-list'),
    collect: post('v1/goods/goods/collect'),
    commentsList: get('v1/goods/goods/comments-list'),
    detail: get('v1/goods/goods/detail'),
    list: get('v1/goods/goods/list'),
  },
  cart: {
    list: get('v1/goods/cart/list'),
    updateCart: post('v1/goods/cart/update-cart'),
  },
  order: {
    cancelRefund: get('v1/order/order/cancel-refund'),
    create: post('v1/order/order/create'),
    detail: get('v1/order/order/detail'),
    payment: post('v1/payment/pay'),
    preview: post('v1/order/order/preview'),
    refundCancel: get('v1/order/order/refund-cancel'),
    refundDetail: get('v1/order/order/refund-detail'),
    refundTakeDelivery: get('v1/order/order/refund-take-delivery'),
    remindSend: get('v1/order/order/remind-send'),
    toPay: get('v1/order/order/to-pay'),
    updateOrder: get('v1/order/order/update-order'),
  },
  coupon: {
    couponGive: post('coupon/v1/default/give'),
    couponInfo: get('coupon/v1/default/coupon-info'),
    receive: post('coupon/v1/default/receive'),
  },
  cardsecret: {
    getgoods: get('cardsecret/v1/default/getgoods'),
  },
  certificate: {
    claim: get('v1/order/certificate/claim'),
    list: get('v1/order/certificate/list'),
  },
}
