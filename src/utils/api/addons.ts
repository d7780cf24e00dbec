import { defineEndpoints, get, post } from '@/utils/server/contract'
import { sendToMall } from '@/utils/server/request'
import type { FoundMember } from './records/account'
import type { AchievementQuery, AchievementRewards, AchievementSummary } from './records/achievement'
import type { AssetLogRow } from './records/assets'
import { blindBoxCalls } from './blindBox'
import { bargainNumbers } from './records/bargain'
import type { BargainOrderRow } from './records/bargain'
import { cartNumbers } from './records/cart'
import type { CartGroup } from './records/cart'
import { columnNumbers, slotNumbers } from './records/checkIn'
import type {
  CheckInDay,
  CheckInForm,
  CheckInSetting,
  CheckInSlot,
  CheckInSubmission,
} from './records/checkIn'
import type { ContributionAccount } from './records/contribution'
import { stockRowNumbers } from './records/cloudStock'
import type {
  AgentBelow,
  AgentCentre,
  AgentHome,
  PickUpOrders,
  StockGift,
  StockKind,
  StockList,
  StockOrderRequest,
  StockScore,
  StockTrade,
} from './records/cloudStock'
import { sharedCouponNumbers } from './records/coupon'
import type {
  CouponGift,
  CouponReceipt,
  ReceivedCoupon,
  SharedCoupon,
  SharedCouponQuery,
} from './records/coupon'
import type { DiyPage } from './records/decoration'
import { goodsNumbers, rowNumbers } from './records/goods'
import type { FlashSaleGoods, GoodsDetailQuery, GoodsRecord } from './records/goods'
import { groupOrderNumbers } from './records/groupOrder'
import type { GroupOrder } from './records/groupOrder'
import type { BonusPool, GroupRushResult, PrizePreview } from './records/groupRush'
import type { LuckyMember, LuckyMoney, LuckyProfit, LuckyRankRow } from './records/luckyGroup'
import { orderNumbers, previewNumbers } from './records/order'
import type { CreatedOrder, SubmitRequest, Transaction } from './records/order'
import { merchantNumbers } from './records/merchant'
import type { MerchantInfo, MerchantPickups, MerchantRow, MerchantsQuery } from './records/merchant'
import type { PageList, PageQuery } from './records/page'
import type { TradeReply } from './records/payment'
import type { PosterQuery, PosterReply } from './records/poster'
import type { PresalePreview } from './records/presale'
import { distributionNumbers } from './records/promotion'
import type {
  BonusShop,
  CommissionList,
  CommissionRow,
  DistributionApplication,
  DistributionInfo,
} from './records/promotion'
import type { PurchaserApplication } from './records/purchaser'
import { joinedRebateNumbers, promotedOrderNumbers } from './records/rebate'
import type {
  JoinedRebate,
  PromotedOrder,
  RebateHome,
  RebateInvited,
  RebateRecordQuery,
  RebateReward,
} from './records/rebate'
import { recruitmentNumbers, storeRecruitmentNumbers } from './records/recruitment'
import type {
  MerchantRecruitment,
  ShopApplication,
  StoreApplication,
  StoreRecruitment,
} from './records/recruitment'
import type { TownRecord } from './records/region'
import { quickPayShopNumbers } from './records/quickPay'
import type { QuickPayOrder, QuickPayPreview, QuickPayShop, QuickPayTrade } from './records/quickPay'
import type { RedpackAccount, RedpackCampaigns, RedpackGoods } from './records/redpack'
import { refundTermsNumbers } from './records/refund'
import type { RefundRequest, RefundTerms } from './records/refund'
import type { ScoreGoods, ScorePurchase } from './records/scoreMall'
import type { SeedPool } from './records/seed'
import { shareholderNumbers } from './records/shareholder'
import type { ShareholderCentre } from './records/shareholder'
import {
  storeGoodsDetailNumbers,
  storeGoodsNumbers,
  storeInfoNumbers,
  storeRowNumbers,
} from './records/store'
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
import type {
  CashRecord,
  CashSummary,
  CommissionLogRow,
  CustomerFilter,
  CustomerLevel,
  CustomerRow,
  HidingList,
} from './records/team'
import type { StoreRefunds, StoreRefundsQuery, StoreSales, StoreSalesQuery } from './records/storeSales'
import type { StoreVideo } from './records/storeVideo'
import type {
  ReservationBill,
  ReservationRequest,
  SubscribeActivities,
  SubscribeStore,
} from './records/subscription'
import { regionAgentCalls } from './regionAgents'
import type { Amount } from '../values/money'

/** Calls of add-ons that other add-ons and shared modules make too. */
export const addonCalls = defineEndpoints(
  '',
  {
    MembersCard: {
      list: get('members-card/v1/default/list'),
    },
    Store: {
      addCart: post<{ goods_id: number; attr_id: number; store_id: number; num: number }, null>(
        'store/v1/store/add-cart',
      ),
      cashierCreate: post<QuickPayOrder & { store_id: number }, QuickPayTrade>(
        'store/v1/store/cashier-create',
      ),
      CashierLog: get('store/v1/store/cashier-log'),
      cashierPreview: post<QuickPayOrder & { store_id: number }, QuickPayPreview>(
        'store/v1/store/cashier-preview',
        { numbers: previewNumbers },
      ),
      cateGoodsList: get<StoreGoodsQuery, PageList<StoreGoodsRecord>>('store/v1/store/cate-goods-list', {
        numbers: storeGoodsNumbers,
      }),
      couponGive: post<CouponGift, { coupon_share_log_id: number }>('store/v1/store/coupon-give'),
      couponInfo: get<SharedCouponQuery, { coupon_info: SharedCoupon }>('store/v1/store/coupon-info', {
        numbers: sharedCouponNumbers,
      }),
      createorder: post<Record<string, unknown>, CreatedOrder>('store/v1/store/createorder'),
      delVideo: post<{ id: number }, null>('store/v1/store/del-video'),
      enterApply: post<StoreApplication, null>('store/v1/store/enter-apply'),
      /** The stores that the mall recommends. */
      excellentList: get<PlaceQuery, StoreRecord[]>('store/v1/store/excellent-list', {
        numbers: storeRowNumbers,
      }),
      /** The store that a scanned code belongs to, and who shared it. */
      getCode: post<{ code: string }, { store_id: number | string; pid?: number | string }>(
        'store/v1/store/get-code',
      ),
      /** What of a trade has been paid, and what is left on credit. */
      getCredit: post<{ trade_id: string }, { pay_money?: Amount; credit_money?: Amount }>(
        'store/v1/store/get-credit',
      ),
      /** A category of stores with what lies below it. */
      levelCate: get<PageQuery & { cate_id: number | string }, StoreCategoryLevel>(
        'store/v1/store/level-cate',
        { numbers: ['id', 'is_hide_hotkey'] },
      ),
      /** What the person's own store has sold. */
      ordersaleslist: get<StoreSalesQuery, StoreSales>('store/v1/store/ordersaleslist', {
        numbers: orderNumbers,
      }),
      posterIndex: get<PosterQuery & { store_id: number }, PosterReply>('store/v1/store/poster-index'),
      receiveCoupon: post<CouponReceipt, ReceivedCoupon>('store/v1/store/receive-coupon'),
      /** What of it shoppers want to give back. */
      refundslist: get<StoreRefundsQuery, StoreRefunds>('store/v1/store/refundslist', {
        numbers: [...orderNumbers, 'refund_status'],
      }),
      repayment: post<{ order_id: number; type: string }, { transaction: Transaction }>(
        'store/v1/store/repayment',
      ),
      /** A store as its quick-pay cashier needs it. */
      scanCode: get<{ store_id: number }, QuickPayShop>('store/v1/store/scan-code', {
        numbers: quickPayShopNumbers,
      }),
      sellerOrderList: get('store/v1/store/seller-order-list'),
      /** A goods of a store. */
      storeDetail: get<
        { store_id: number | string; goods_id: number | string; latitude?: Amount; longitude?: Amount },
        StoreGoodsDetail
      >('store/v1/store/store-detail', { numbers: storeGoodsDetailNumbers }),
      storeIndex: get<{ store_id: number | string; latitude?: Amount; longitude?: Amount }, StoreInfo>(
        'store/v1/store/store-index',
        { numbers: storeInfoNumbers },
      ),
      storeInfo: get('store/v1/store/store-info'),
      storeList: get<StoreListQuery, PageList<StoreRecord>>('store/v1/store/store-list', {
        numbers: storeRowNumbers,
      }),
      storeRecruit: get<{}, StoreRecruitment>('store/v1/store/store-recruit', {
        numbers: storeRecruitmentNumbers,
      }),
      storeType: get<{}, StoreKind[]>('store/v1/store/store-type', { numbers: ['id'] }),
      /** Those of the person's own store. */
      videoList: get<PageQuery, PageList<StoreVideo>>('store/v1/store/video-list', { numbers: ['id'] }),
    },
    Mch: {
      diyInfo: get<{}, DiyPage>('mch/v1/store/diy-info'),
      enterApply: post<ShopApplication, null>('mch/v1/store/enter-apply'),
      historyList: get<{ mch_id?: number | string }, MerchantPickups>('mch/v1/store/history-list', {
        numbers: [...orderNumbers, 'order_id'],
      }),
      storeDetail: get<{ mch_id: number | string }, MerchantInfo>('mch/v1/store/store-detail', {
        numbers: merchantNumbers,
      }),
      storeList: get<MerchantsQuery, PageList<MerchantRow>>('mch/v1/store/store-list', { numbers: ['id'] }),
      storeRecruit: get<{}, MerchantRecruitment>('mch/v1/store/store-recruit', {
        numbers: recruitmentNumbers,
      }),
    },
    Purchase: {
      addCart: post<{ goods_id: number; attr_id: number; num: number }, null>('purchase/v1/default/add-cart'),
      apply: post<PurchaserApplication, null>('purchase/v1/default/apply'),
      /** Nothing before somebody has applied. */
      applyIndex: get<{}, PurchaserApplication | null>('purchase/v1/default/apply-index', {
        numbers: ['is_poss'],
      }),
      list: get<{}, CartGroup[]>('purchase/v1/default/list', { numbers: cartNumbers }),
    },
    promotion: {
      achievement: {
        infoList: get<{}, AchievementSummary>('v1/promotion/achievement/info-list'),
        rewardList: get<AchievementQuery, AchievementRewards>('v1/promotion/achievement/reward-list', {
          showLoading: true,
        }),
      },
      achievementB: {
        infoList: get<{}, AchievementSummary>('v1/promotion/achievement-b/info-list'),
        rewardList: get<AchievementQuery, AchievementRewards>('v1/promotion/achievement-b/reward-list', {
          showLoading: true,
        }),
      },
      boss: {
        index: get<PageQuery, ShareholderCentre>('v1/promotion/boss/index', { numbers: shareholderNumbers }),
      },
      CircleDistribution: {
        apply: post<DistributionApplication, null>('v1/promotion/circle-distribution/apply'),
        info: get<{}, DistributionInfo>('v1/promotion/circle-distribution/info', {
          numbers: distributionNumbers,
        }),
      },
      detail: {
        cashDetail: get<{}, CashSummary>('v1/promotion/detail/cash-detail'),
        cashList: get<PageQuery & { status: number | '' }, PageList<CashRecord>>(
          'v1/promotion/detail/cash-list',
          { numbers: ['status'] },
        ),
        /** "frozen": those that are yet to be settled. */
        commissionList: get<PageQuery & { type?: 'frozen' }, PageList<CommissionLogRow>>(
          'v1/promotion/detail/commission-list',
          { numbers: ['show_detail'] },
        ),
        myCustomerList: get<
          PageQuery & { level: CustomerLevel; keyword: string; type: CustomerFilter },
          HidingList<CustomerRow>
        >('v1/promotion/detail/my-customer-list', { numbers: ['is_hide_mobile'] }),
      },
      distribution: {
        apply: post<DistributionApplication, null>('v1/promotion/distribution/apply'),
        info: get<{}, DistributionInfo>('v1/promotion/distribution/info', { numbers: distributionNumbers }),
        logList: get<PageQuery & { list_type: CommissionList }, PageList<CommissionRow>>(
          'v1/promotion/distribution/log-list',
          { numbers: ['is_regular_bonus'] },
        ),
      },
    },
    BusinessBonus: {
      storeList: post<{}, BonusShop[]>('business-bonus/v1/default/store-list'),
    },
    area: regionAgentCalls('area/v1/default', 'list'),
    areaAgent: {
      ...regionAgentCalls('area-agent/v1/default', 'identity-list'),
      communityList: get<{ town_id: number }, TownRecord[]>('area-agent/v1/default/community-list', {
        numbers: ['id'],
      }),
    },
    GroupRush: {
      bonusPools_list: get<PageQuery, BonusPool>('group-rush/v1/default/bonus-pools-list'),
      create: post<Record<string, unknown>, CreatedOrder>('group-rush/v1/default/create'),
      groupOrderList: get<PageQuery & { group_status: number | '' }, PageList<GroupOrder>>(
        'group-rush/v1/default/group-order-list',
        { numbers: groupOrderNumbers },
      ),
      /** By the number of an order, or with `is_system` by that of a group. */
      paidSuccess: get<{ order_id: number; is_system?: string }, GroupRushResult>(
        'group-rush/v1/default/paid-success',
      ),
      reward_create: post<{ id: number; address_id: number; activity_id: number; remark: string }, {}>(
        'group-rush/v1/default/reward-create',
      ),
      reward_Order_preview: get<{ id: number; address_id: number | ''; activity_id: number }, PrizePreview>(
        'group-rush/v1/default/reward-order-preview',
        { numbers: ['id', 'num'] },
      ),
      toPay: get<{ id: number }, TradeReply>('group-rush/v1/default/to-pay'),
    },
    LuckyGroup: {
      create: post<Record<string, unknown>, CreatedOrder>('lucky-group/v1/default/create'),
      /** An empty list before the mall has decorated it. */
      index: get<{}, DiyPage | []>('lucky-group/v1/default/index'),
      myProfitList: get<
        PageQuery & { send_type: 'wait' | 'finish'; money_type: LuckyMoney },
        PageList<LuckyProfit>
      >('lucky-group/v1/default/my-profit-list'),
      rankList: get<PageQuery, PageList<LuckyRankRow>>('lucky-group/v1/default/rank-list'),
      userDetail: get<{}, LuckyMember>('lucky-group/v1/default/user-detail'),
    },
    bargain: {
      bargainList: get<PageQuery & { order_status: number }, PageList<BargainOrderRow>>(
        'bargain/v1/default/bargain-list',
        { numbers: [...bargainNumbers, 'order_status', 'status'] },
      ),
      create: post<Record<string, unknown>, CreatedOrder>('bargain/v1/default/create'),
    },
    earnest: {
      order_cancel: post<{ id: number; order_status: number }, null>('earnest/v1/default/order-cancel'),
      order_create: post<SubmitRequest, CreatedOrder>('earnest/v1/default/order-create'),
      order_receipt: post<{ id: number }, null>('earnest/v1/default/order-receipt'),
      orderpreview: post<SubmitRequest, PresalePreview>('earnest/v1/default/orderpreview', {
        numbers: previewNumbers,
      }),
      pay_final_payment: post<{ order_id: number }, { transaction: Transaction }>(
        'earnest/v1/default/pay-final-payment',
      ),
      /** The trade of the deposit. */
      pay_presale_payment: post<{ order_id: number }, { out_trade_no: string }>(
        'earnest/v1/default/pay-presale-payment',
      ),
    },
    subscribe: {
      create: post<Record<string, unknown>, CreatedOrder>('subscribe/v1/default/create'),
      index: get<PageQuery & { cate_id: string }, SubscribeActivities>('subscribe/v1/default/index', {
        numbers: ['type', 'goods_type'],
      }),
      payNum: post<ReservationRequest, ReservationBill>('subscribe/v1/default/pay-num'),
      storeCreate: post<Record<string, unknown>, CreatedOrder>('subscribe/v1/default/store-create'),
      storeList: get<{ id: number; lat: number | string; lng: number | string }, SubscribeStore[]>(
        'subscribe/v1/default/store-list',
      ),
    },
    group_buy: {
      create: post<Record<string, unknown>, CreatedOrder>('group-buy/v1/default/create'),
    },
    Seckill: {
      createorder: post<Record<string, unknown>, CreatedOrder>('seckill/v1/default/createorder'),
      goodsDetail: get<GoodsDetailQuery, FlashSaleGoods>('seckill/v1/default/goods-detail', {
        numbers: goodsNumbers,
      }),
    },
    imgClokin: {
      getConfig: get<{}, CheckInSetting>('img-clockin/v1/default/get-config', { numbers: ['is_enable'] }),
      getFormColumn: get<{}, CheckInForm>('img-clockin/v1/default/get-form-column', {
        numbers: columnNumbers,
      }),
      /** The days of "2026-03". */
      getMonthData: get<{ month: string }, CheckInDay[]>('img-clockin/v1/default/get-month-data', {
        numbers: ['is_over'],
      }),
      /** The time slots of "2026-03-05". */
      myUserForm: get<{ day_time: string }, CheckInSlot[]>('img-clockin/v1/default/my-user-form', {
        numbers: slotNumbers,
      }),
      setMyuserForm: post<CheckInSubmission, null>('img-clockin/v1/default/set-myuser-form'),
    },
    BlindBox: blindBoxCalls('blind-box/v1/default'),
    BlindBoxs: blindBoxCalls('blind-boxs/v1/default'),
    rebate: {
      detail: get<GoodsDetailQuery, GoodsRecord>('rebate/v1/default/detail', { numbers: goodsNumbers }),
      index: get<PageQuery, RebateHome>('rebate/v1/default/index'),
      inviteNum: post<RebateRecordQuery, PageList<RebateInvited>>('rebate/v1/default/invite-num'),
      myActivity: get<PageQuery, { list: PageList<JoinedRebate> }>('rebate/v1/default/my-activity', {
        numbers: joinedRebateNumbers,
      }),
      payNum: post<RebateRecordQuery, PageList<PromotedOrder>>('rebate/v1/default/pay-num', {
        numbers: promotedOrderNumbers,
      }),
      rewardLog: post<RebateRecordQuery, PageList<RebateReward>>('rebate/v1/default/reward-log', {
        numbers: ['status'],
      }),
    },
    redpack: {
      activityGoodsList: get<PageQuery & { rid: number }, PageList<RedpackGoods> | RedpackGoods[]>(
        'redpack/v1/default/activity-goods-list',
      ),
      redpackindex: get<PageQuery, RedpackAccount>('redpack/v1/default/redpackindex', {
        numbers: ['direction'],
      }),
      redpackList: post<PageQuery & { type?: number }, RedpackCampaigns>('redpack/v1/default/redpack-list', {
        numbers: ['start_time', 'end_time'],
      }),
    },
    scoreMall: {
      exchangeLog: get<PageQuery, PageList<ScorePurchase>>('score-mall/v1/default/exchange-log'),
      goodsDetail: get<GoodsDetailQuery, GoodsRecord>('score-mall/v1/default/goods-detail', {
        numbers: goodsNumbers,
      }),
      list: get<PageQuery & { cate_id?: string }, PageList<ScoreGoods>>('score-mall/v1/default/list', {
        numbers: rowNumbers,
      }),
    },
    contribution: {
      create: post<Record<string, unknown>, CreatedOrder>('contribution/v1/default/create'),
      index: get<{}, ContributionAccount>('contribution/v1/default/index'),
      /** Contributions, points moved and bonuses: which, `type` says. */
      records: get<PageQuery & { type: number }, PageList<AssetLogRow>>('contribution/v1/default/log'),
    },
    scratch: {
      orderSubmit: post<Record<string, unknown>, CreatedOrder>('scratch/v1/default/order-submit'),
    },
    EightOutTwo: {
      order_source: post<{ order_id: number[] }, null>('eight-out-two/v1/default/order-source'),
    },
    Seed: {
      poolIndex: get<PageQuery, SeedPool>('seed/v1/default/pool-index', { numbers: ['next_release_at'] }),
    },
    cloud_stock: {
      /** Buys what lies in the cart for it. */
      batchFill: post<StockOrderRequest, StockTrade & { batch_order_id: number }>(
        'cloud-stock/v1/default/batch-fill',
        { numbers: ['is_enable_rand_fee'] },
      ),
      confirm: post<{ order_id: number }, null>('cloud-stock/v1/default/confirm'),
      create: post<{ goods_id: number; number: number; pay_money: string }, StockTrade>(
        'cloud-stock/v1/default/create',
        { numbers: ['is_enable_rand_fee'] },
      ),
      index: get<{}, AgentCentre>('cloud-stock/v1/default/index', {
        numbers: ['is_show_my_service', 'is_show_agent_service', 'is_show_parent'],
      }),
      InventoryList: get<PageQuery & { type?: StockKind }, StockList>(
        'cloud-stock/v1/default/inventory-list',
        {
          numbers: [...stockRowNumbers, 'count', 'is_enable_cloud'],
        },
      ),
      issueGive: post<StockGift, null>('cloud-stock/v1/default/issue-give'),
      list: get<PageQuery, PickUpOrders>('cloud-stock/v1/default/list', {
        numbers: ['send_status', 'is_show_update_address'],
      }),
      /** Has stock sent out of the cloud. */
      pickOffline: post<StockOrderRequest, StockTrade>('cloud-stock/v1/default/pick-offline'),
      scoreDetails: get<PageQuery & { date: string }, PageList<StockScore>>(
        'cloud-stock/v1/default/score-details',
      ),
      subAgentList: get<{ goods_id: number; keyword: string }, AgentBelow[] | null>(
        'cloud-stock/v1/default/sub-agent-list',
      ),
      userInfo: get<{ user_keyword: string }, FoundMember>('cloud-stock/v1/default/user-info'),
    },
    cloud_stock_two: {
      index: get<{}, AgentHome>('cloud-stock-two/v1/default/index'),
    },
    krJuhe: {
      create: post<Record<string, unknown>, CreatedOrder>('kr-juhe/v1/default/create'),
      doRefundSubmit: post<RefundRequest, { id: number }>('kr-juhe/v1/default/do-refund-submit', {
        numbers: ['id'],
      }),
      toRefundSubmit: get<{ order_detail_id: number }, RefundTerms>('kr-juhe/v1/default/to-refund-submit', {
        numbers: refundTermsNumbers,
      }),
    },
    jsTanErp: {
      create: post<Record<string, unknown>, CreatedOrder>('js-tan-erp/v1/default/create'),
    },
    juheShop: {
      create: post<Record<string, unknown>, CreatedOrder>('juhe-shop/v1/default/create'),
    },
    MiniMall: {
      create: post<Record<string, unknown>, CreatedOrder>('mini-mall/v1/default/create'),
    },
    StarChain: {
      create: post<Record<string, unknown>, CreatedOrder>('star-chain/v1/default/create'),
    },
  },
  sendToMall,
)
