import { get, post } from '@/utils/server/contract'
import type { CartGroup } from './records/cart'
import type {
  CouponGift,
  CouponReceipt,
  ReceivedCoupon,
  SharedCoupon,
  SharedCouponQuery,
} from './records/coupon'
import type { DiyPage } from './records/decoration'
import type { CreatedOrder, Transaction } from './records/checkout'
import type { MerchantInfo, MerchantPickups, MerchantRow, MerchantsQuery } from './records/merchant'
import type { PageList, PageQuery } from './records/page'
import type { PosterQuery, PosterReply } from './records/poster'
import type { PurchaserApplication } from './records/purchaser'
import type {
  MerchantRecruitment,
  ShopApplication,
  StoreApplication,
  StoreRecruitment,
} from './records/recruitment'
import type { QuickPayOrder, QuickPayPreview, QuickPayShop, QuickPayTrade } from './records/quickPay'
import type {
  PlaceQuery,
  StoreCategoryLevel,
  StoreGoodsDetail,
  StoreGoodsQuery,
  StoreGoodsRecord,
  StoreInfo,
  StoreKind,
  StoreListQuery,
  StoreRecord,
} from './records/store'
import type { StoreRefunds, StoreRefundsQuery, StoreSales, StoreSalesQuery } from './records/storeSales'
import type { StoreVideo } from './records/storeVideo'
import type { Amount } from '../values/money'

/** Shops inside the mall: stores, merchants and purchasers. */
export const shopEndpoints = {
  MembersCard: {
    list: get('members-card/v1/default/list'),
  },
  Store: {
    numbers: [
      'cashier_goods_complete_direct',
      'cashier_is_open_discount',
      'couponLink',
      'max_platform_ratio',
      'mode',
      'sales_volume',
      'store_service_ratio',
      'upload_license_image',
    ],
    texts: ['latitude', 'longitude'],
    addCart: post<{ goods_id: number; attr_id: number; store_id: number; num: number }, null>(
      'store/v1/store/add-cart',
    ),
    cashierCreate: post<QuickPayOrder & { store_id: number }, QuickPayTrade>('store/v1/store/cashier-create'),
    CashierLog: get('store/v1/store/cashier-log'),
    cashierPreview: post<QuickPayOrder & { store_id: number }, QuickPayPreview>(
      'store/v1/store/cashier-preview',
    ),
    cateGoodsList: get<StoreGoodsQuery, PageList<StoreGoodsRecord>>('store/v1/store/cate-goods-list'),
    couponGive: post<CouponGift, { coupon_share_log_id: number }>('store/v1/store/coupon-give'),
    couponInfo: get<SharedCouponQuery, { coupon_info: SharedCoupon }>('store/v1/store/coupon-info'),
    createorder: post<Record<string, unknown>, CreatedOrder>('store/v1/store/createorder'),
    delVideo: post<{ id: number }, null>('store/v1/store/del-video'),
    enterApply: post<StoreApplication, null>('store/v1/store/enter-apply'),
    /** The stores that the mall recommends. */
    excellentList: get<PlaceQuery, StoreRecord[]>('store/v1/store/excellent-list'),
    /** The store that a scanned code belongs to, and who shared it. */
    getCode: post<{ code: string }, { store_id: number | string; pid?: number | string }>(
      'store/v1/store/get-code',
    ),
    /** What of a trade has been paid, and what is left on credit. */
    getCredit: post<{ trade_id: string }, { pay_money?: Amount; credit_money?: Amount }>(
      'store/v1/store/get-credit',
    ),
    /** A category of stores with what lies below it. */
    levelCate: get<PageQuery & { cate_id: number | string }, StoreCategoryLevel>('store/v1/store/level-cate'),
    /** What the person's own store has sold. */
    ordersaleslist: get<StoreSalesQuery, StoreSales>('store/v1/store/ordersaleslist'),
    posterIndex: get<PosterQuery & { store_id: number }, PosterReply>('store/v1/store/poster-index'),
    receiveCoupon: post<CouponReceipt, ReceivedCoupon>('store/v1/store/receive-coupon'),
    /** What of it shoppers want to give back. */
    refundslist: get<StoreRefundsQuery, StoreRefunds>('store/v1/store/refundslist'),
    repayment: post<{ order_id: number; type: string }, { transaction: Transaction }>(
      'store/v1/store/repayment',
      { once: false },
    ),
    /** A store as its quick-pay cashier needs it. */
    scanCode: get<{ store_id: number }, QuickPayShop>('store/v1/store/scan-code'),
    sellerOrderList: get('store/v1/store/seller-order-list'),
    /** A goods of a store. */
    storeDetail: get<
      { store_id: number | string; goods_id: number | string; latitude?: Amount; longitude?: Amount },
      StoreGoodsDetail
    >('store/v1/store/store-detail'),
    storeIndex: get<{ store_id: number | string; latitude?: Amount; longitude?: Amount }, StoreInfo>(
      'store/v1/store/store-index',
      { numbers: ['latitude', 'longitude'] },
    ),
    storeInfo: get('store/v1/store/store-info'),
    storeList: get<StoreListQuery, PageList<StoreRecord>>('store/v1/store/store-list'),
    storeRecruit: get<{}, StoreRecruitment>('store/v1/store/store-recruit'),
    storeType: get<{}, StoreKind[]>('store/v1/store/store-type'),
    /** Those of the person's own store. */
    videoList: get<PageQuery, PageList<StoreVideo>>('store/v1/store/video-list'),
  },
  Mch: {
    numbers: ['mode', 'upload_license_image'],
    texts: ['latitude', 'longitude'],
    diyInfo: get<{}, DiyPage>('mch/v1/store/diy-info'),
    enterApply: post<ShopApplication, null>('mch/v1/store/enter-apply'),
    historyList: get<{ mch_id?: number | string }, MerchantPickups>('mch/v1/store/history-list'),
    storeDetail: get<{ mch_id: number | string }, MerchantInfo>('mch/v1/store/store-detail'),
    storeList: get<MerchantsQuery, PageList<MerchantRow>>('mch/v1/store/store-list'),
    storeRecruit: get<{}, MerchantRecruitment>('mch/v1/store/store-recruit'),
  },
  Purchase: {
    addCart: post<{ goods_id: number; attr_id: number; num: number }, null>('purchase/v1/default/add-cart'),
    apply: post<PurchaserApplication, null>('purchase/v1/default/apply'),
    /** Nothing before somebody has applied. */
    applyIndex: get<{}, PurchaserApplication | null>('purchase/v1/default/apply-index'),
    list: get<{}, CartGroup[]>('purchase/v1/default/list'),
  },
  MiniMall: {
    create: post<Record<string, unknown>, CreatedOrder>('mini-mall/v1/default/create'),
  },
}
