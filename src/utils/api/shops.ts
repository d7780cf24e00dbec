import { get, getRecord, post } from '@/utils/server/contract'
import type { CartGroup } from './records/cart'
import type {
  CouponGift,
  CouponReceipt,
  ReceivedCoupon,
  SharedCoupon,
  SharedCouponQuery,
} from './records/coupon'
import type { CreatedOrder, Transaction } from './records/checkout'
import type { PageList } from './records/page'
import type { StoreRecruitment } from './records/recruitment'
import type {
  StoreGoodsDetail,
  StoreGoodsQuery,
  StoreGoodsRecord,
  StoreKind,
  StoreListQuery,
  StoreRecord,
} from './records/store'
import type { Amount } from '../values/money'

/** Shops inside the mall: stores, merchants and purchasers. */
export const shopEndpoints = {
  Store: {
    numbers: [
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
    cateGoodsList: get<StoreGoodsQuery, PageList<StoreGoodsRecord>>('store/v1/store/cate-goods-list'),
    couponGive: post<CouponGift, { coupon_share_log_id: number }>('store/v1/store/coupon-give', {
      once: false,
    }),
    couponInfo: get<SharedCouponQuery, { coupon_info: SharedCoupon }>('store/v1/store/coupon-info'),
    createorder: post<Record<string, unknown>, CreatedOrder>('store/v1/store/createorder'),
    receiveCoupon: post<CouponReceipt, ReceivedCoupon>('store/v1/store/receive-coupon'),
    repayment: post<{ order_id: number; type: string }, { transaction: Transaction }>(
      'store/v1/store/repayment',
      { once: false },
    ),
    /** A goods of a store. */
    storeDetail: getRecord<
      { store_id: number | string; goods_id: number | string; latitude?: Amount; longitude?: Amount },
      StoreGoodsDetail
    >('store/v1/store/store-detail'),
    storeList: get<StoreListQuery, PageList<StoreRecord>>('store/v1/store/store-list'),
    storeRecruit: get<{}, StoreRecruitment>('store/v1/store/store-recruit'),
    storeType: get<{}, StoreKind[]>('store/v1/store/store-type'),
  },
  Purchase: {
    addCart: post<{ goods_id: number; attr_id: number; num: number }, null>('purchase/v1/default/add-cart'),
    list: get<{}, CartGroup[]>('purchase/v1/default/list'),
  },
  MiniMall: {
    create: post<Record<string, unknown>, CreatedOrder>('mini-mall/v1/default/create'),
  },
}
