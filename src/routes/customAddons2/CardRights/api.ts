import type { CreatedOrder } from '@/utils/api/records/checkout'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { PlaceQuery } from '@/utils/api/records/store'
import { addonApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type {
  CardCounts,
  CardGiftRecord,
  CardMerchant,
  CardRightsOrder,
  CardRightsOrderQuery,
  CardRightsPreview,
  CardServiceRecord,
  EntryGoodsRow,
  MainCardRecord,
  MerchantEnterStatus,
  MerchantEntryForm,
  MerchantStatistics,
  OrderPayment,
  SalesRank,
  StoreCodeContent,
  SubCardGift,
  UserMainCard,
  UserSubCard,
} from './records'

interface HeldCardQuery extends PageQuery {
  merchant_id?: number
  /** One of `CardStatus`. */
  card_status?: number
}

interface OrderListQuery extends PageQuery {
  keyword: string
}
interface ServiceOrderQuery extends OrderListQuery {
  /** 0 for all, else one more than the status that is looked for. */
  order_status?: number
}

interface GiftRecordQuery extends PageQuery {
  /** The held card's. */
  id: number
  /** 1: used, 2: not used. */
  use_status?: number
}

/** Merchants sell cards, and services to the holders of their cards; both are bought in the store. */
export const cardRightsApi = addonApi('card-rights/v1', {
  numbers: ['enter_model', 'qrCurrent'],
  texts: ['isLicense', 'latitude', 'longitude', 'num', 'total_sales'],
  // How one becomes a merchant.
  getMerchantStatus: get<{}, MerchantEnterStatus>('enter/recruit'),
  getGoodsList: get<PageQuery, PageList<EntryGoodsRow>>('enter/get-goods-list'),
  enterApply: post<MerchantEntryForm, unknown>('enter/apply', { showLoading: true }),
  enterDraft: post<MerchantEntryForm, unknown>('enter/enter-draft', { showLoading: true }),
  getEnterDraft: get<{}, Partial<MerchantEntryForm> | null>('enter/enter-draft'),

  // Merchants, and what they sell.
  getMerchantList: get<PageQuery & PlaceQuery & { merchant_keyword: string }, PageList<CardMerchant>>(
    'merchant/list',
  ),
  getMerchantInfo: getRecord<PlaceQuery & { id: number }, CardMerchant>('merchant/index'),
  getContentCode: post<{ code: string }, StoreCodeContent>('user/get-content-by-code'),
  getCardList: get<PageQuery, PageList<MainCardRecord>>('goods/main-card-list'),
  getServiceList: get<PageQuery, PageList<CardServiceRecord>>('goods/service-list'),
  getCardDetail: getRecord<{ id: number }, MainCardRecord>('goods/main-card-detail'),
  getServiceDetail: getRecord<{ id: number }, CardServiceRecord>('goods/service-detail'),

  // Ordering.
  getOrderPreview: post<CardRightsOrderQuery, CardRightsPreview>('order/preview'),
  createOrder: post<CardRightsOrderQuery, CreatedOrder>('order/create'),
  getPersonalCardOrderList: get<OrderListQuery, PageList<CardRightsOrder>>('order/main-card-order-list'),
  getPersonalServiceOrderList: get<ServiceOrderQuery, PageList<CardRightsOrder>>('order/service-order-list'),
  getPersonalCardOrderDetail: get<{ id: number }, CardRightsOrder>('order/main-card-order-detail'),
  getPersonalServiceOrderDetail: get<{ id: number }, CardRightsOrder>('order/service-order-detail'),
  handleCardPay: post<{ id: number }, OrderPayment>('order/main-card-order-to-pay', { once: false }),
  handleServicePay: post<{ id: number }, OrderPayment>('order/service-order-to-pay', { once: false }),

  // The cards that the shopper holds, and gifts of them.
  getPersonalInfo: get<{}, CardCounts>('user/index'),
  getPersonalCardList: get<HeldCardQuery, PageList<UserMainCard>>('user/main-card-list'),
  getPersonalSubCardList: get<HeldCardQuery, PageList<UserSubCard>>('user/sub-card-list'),
  getPersonalCardDetail: get<PlaceQuery & { id: number }, UserMainCard>('user/user-main-card-detail'),
  getPersonalSubCardDetail: get<PlaceQuery & { id: number }, UserSubCard>('user/user-sub-card-detail'),
  getTransferLog: get<GiftRecordQuery, PageList<CardGiftRecord>>('user/transfer-log'),
  getTransferSubLog: get<GiftRecordQuery, PageList<CardGiftRecord>>('user/sub-transfer-log'),
  getSubDetail: getRecord<{ id: number }, SubCardGift>('user/sub-detail'),
  receiveCard: post<{ user_relate_main_card_id?: number; user_relate_sub_card_id: number }, unknown>(
    'user/receive',
  ),

  // The merchant's desk.
  getMerchantStatistics: get<{ type: string }, MerchantStatistics>('merchant/statistics', {
    texts: ['type'],
  }),
  /** The rows themselves, without a frame. */
  getRankList: get<
    PageQuery & { merchant_id: number; type: string; data_type: number | string },
    SalesRank[]
  >('goods/statistics', { texts: ['type'] }),
  getMerchantCardOrderList: get<OrderListQuery, PageList<CardRightsOrder>>('merchant/main-card-order-list'),
  getMerchantServiceList: get<ServiceOrderQuery, PageList<CardRightsOrder>>('merchant/service-order-list'),
  getMerchantCardOrderDetail: get<{ id: number }, CardRightsOrder>('merchant/main-card-order-detail'),
  getMerchantServiceDetail: get<{ id: number }, CardRightsOrder>('merchant/service-order-detail'),
  /** 1: takes a service order, 2: refuses it. */
  handleOrder: post<{ id: number; result: 1 | 2 }, unknown>('merchant/handle-service-order'),
})
