import { cardRightsApi } from './api'
import { CardRightsOrderKind } from './records'

/** Each kind of order has calls of its own, for who placed it and for the merchant who got it. */
export const orderCalls = {
  [CardRightsOrderKind.card]: {
    own: { list: cardRightsApi.getPersonalCardOrderList, detail: cardRightsApi.getPersonalCardOrderDetail },
    desk: { list: cardRightsApi.getMerchantCardOrderList, detail: cardRightsApi.getMerchantCardOrderDetail },
    pay: cardRightsApi.handleCardPay,
  },
  [CardRightsOrderKind.service]: {
    own: {
      list: cardRightsApi.getPersonalServiceOrderList,
      detail: cardRightsApi.getPersonalServiceOrderDetail,
    },
    desk: { list: cardRightsApi.getMerchantServiceList, detail: cardRightsApi.getMerchantServiceDetail },
    pay: cardRightsApi.handleServicePay,
  },
}
