import { get, post } from '@/utils/server/contract'
import { blindBoxCalls } from './blindBox'
import type { BargainOrderRow } from './records/bargain'
import type {
  CheckInDay,
  CheckInForm,
  CheckInSetting,
  CheckInSlot,
  CheckInSubmission,
} from './records/checkIn'
import type { DiyPage } from './records/decoration'
import type { FlashSaleGoods, GoodsDetailQuery, GoodsRecord } from './records/goods'
import type { GroupOrder } from './records/groupOrder'
import type { BonusPool, GroupRushResult, PrizePreview } from './records/groupRush'
import type { LuckyMember, LuckyMoney, LuckyProfit, LuckyRankRow } from './records/luckyGroup'
import type { CreatedOrder, SubmitRequest, Transaction } from './records/checkout'
import type { PageList, PageQuery } from './records/page'
import type { TradeReply } from './records/payment'
import type { PresalePreview } from './records/presale'
import type {
  JoinedRebate,
  PromotedOrder,
  RebateHome,
  RebateInvited,
  RebateRecordQuery,
  RebateReward,
} from './records/rebate'
import type { RedpackAccount, RedpackCampaigns, RedpackGoods } from './records/redpack'
import type { ScoreGoods, ScorePurchase } from './records/scoreMall'
import type {
  ReservationBill,
  ReservationRequest,
  SubscribeActivities,
  SubscribeStore,
} from './records/subscription'

/** Sales and games with rules of their own. */
export const campaignEndpoints = {
  GroupRush: {
    texts: ['have_num', 'payment_type_status'],
    bonusPools_list: get<PageQuery, BonusPool>('group-rush/v1/default/bonus-pools-list'),
    create: post<Record<string, unknown>, CreatedOrder>('group-rush/v1/default/create'),
    groupOrderList: get<PageQuery & { group_status: number | '' }, PageList<GroupOrder>>(
      'group-rush/v1/default/group-order-list',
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
    ),
    toPay: get<{ id: number }, TradeReply>('group-rush/v1/default/to-pay'),
  },
  LuckyGroup: {
    texts: ['score'],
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
    numbers: ['reset_price'],
    bargainList: get<PageQuery & { order_status: number }, PageList<BargainOrderRow>>(
      'bargain/v1/default/bargain-list',
    ),
    create: post<Record<string, unknown>, CreatedOrder>('bargain/v1/default/create'),
  },
  earnest: {
    order_cancel: post<{ id: number; order_status: number }, null>('earnest/v1/default/order-cancel'),
    order_create: post<SubmitRequest, CreatedOrder>('earnest/v1/default/order-create'),
    order_receipt: post<{ id: number }, null>('earnest/v1/default/order-receipt'),
    orderpreview: post<SubmitRequest, PresalePreview>('earnest/v1/default/orderpreview'),
    pay_final_payment: post<{ order_id: number }, { transaction: Transaction }>(
      'earnest/v1/default/pay-final-payment',
      { once: false },
    ),
    /** The trade of the deposit. */
    pay_presale_payment: post<{ order_id: number }, { out_trade_no: string }>(
      'earnest/v1/default/pay-presale-payment',
      { once: false },
    ),
  },
  subscribe: {
    numbers: ['source'],
    texts: ['order_type'],
    create: post<Record<string, unknown>, CreatedOrder>('subscribe/v1/default/create'),
    index: get<PageQuery & { cate_id: string }, SubscribeActivities>('subscribe/v1/default/index'),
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
    goodsDetail: get<GoodsDetailQuery, FlashSaleGoods>('seckill/v1/default/goods-detail'),
  },
  imgClokin: {
    numbers: ['required'],
    getConfig: get<{}, CheckInSetting>('img-clockin/v1/default/get-config'),
    getFormColumn: get<{}, CheckInForm>('img-clockin/v1/default/get-form-column'),
    /** The days of "2026-03". */
    getMonthData: get<{ month: string }, CheckInDay[]>('img-clockin/v1/default/get-month-data'),
    /** The time slots of "2026-03-05". */
    myUserForm: get<{ day_time: string }, CheckInSlot[]>('img-clockin/v1/default/my-user-form'),
    setMyuserForm: post<CheckInSubmission, null>('img-clockin/v1/default/set-myuser-form', { once: true }),
  },
  BlindBox: blindBoxCalls('blind-box/v1/default'),
  BlindBoxs: blindBoxCalls('blind-boxs/v1/default'),
  rebate: {
    detail: get<GoodsDetailQuery, GoodsRecord>('rebate/v1/default/detail'),
    index: get<PageQuery, RebateHome>('rebate/v1/default/index'),
    inviteNum: post<RebateRecordQuery, PageList<RebateInvited>>('rebate/v1/default/invite-num'),
    myActivity: get<PageQuery, { list: PageList<JoinedRebate> }>('rebate/v1/default/my-activity'),
    payNum: post<RebateRecordQuery, PageList<PromotedOrder>>('rebate/v1/default/pay-num'),
    rewardLog: post<RebateRecordQuery, PageList<RebateReward>>('rebate/v1/default/reward-log'),
  },
  redpack: {
    numbers: ['direction', 'end_time', 'start_time'],
    texts: ['num'],
    activityGoodsList: get<PageQuery & { rid: number }, PageList<RedpackGoods> | RedpackGoods[]>(
      'redpack/v1/default/activity-goods-list',
    ),
    redpackindex: get<PageQuery, RedpackAccount>('redpack/v1/default/redpackindex'),
    redpackList: post<PageQuery & { type?: number }, RedpackCampaigns>('redpack/v1/default/redpack-list'),
  },
  scoreMall: {
    exchangeLog: get<PageQuery, PageList<ScorePurchase>>('score-mall/v1/default/exchange-log'),
    goodsDetail: get<GoodsDetailQuery, GoodsRecord>('score-mall/v1/default/goods-detail'),
    list: get<PageQuery & { cate_id?: string }, PageList<ScoreGoods>>('score-mall/v1/default/list'),
  },
  scratch: {
    orderSubmit: post<Record<string, unknown>, CreatedOrder>('scratch/v1/default/order-submit'),
  },
}
