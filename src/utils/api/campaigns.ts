import { get, getRecord, post } from '@/utils/server/contract'
import { blindBoxCalls } from './blindBox'
import type { FlashSaleGoods, GoodsDetailQuery, GoodsRecord } from './records/goods'
import type { CreatedOrder } from './records/checkout'
import type { PageList, PageQuery } from './records/page'
import type { ScoreGoods } from './records/scoreMall'

/** Sales and games with rules of their own. */
export const campaignEndpoints = {
  GroupRush: {
    create: post<Record<string, unknown>, CreatedOrder>('group-rush/v1/default/create'),
  },
  LuckyGroup: {
    create: post<Record<string, unknown>, CreatedOrder>('lucky-group/v1/default/create'),
  },
  bargain: {
    create: post<Record<string, unknown>, CreatedOrder>('bargain/v1/default/create'),
  },
  subscribe: {
    create: post<Record<string, unknown>, CreatedOrder>('subscribe/v1/default/create'),
    storeCreate: post<Record<string, unknown>, CreatedOrder>('subscribe/v1/default/store-create'),
  },
  group_buy: {
    create: post<Record<string, unknown>, CreatedOrder>('group-buy/v1/default/create'),
  },
  Seckill: {
    createorder: post<Record<string, unknown>, CreatedOrder>('seckill/v1/default/createorder'),
    goodsDetail: getRecord<GoodsDetailQuery, FlashSaleGoods>('seckill/v1/default/goods-detail'),
  },
  BlindBox: blindBoxCalls('blind-box/v1/default'),
  BlindBoxs: blindBoxCalls('blind-boxs/v1/default'),
  rebate: {
    detail: get<GoodsDetailQuery, GoodsRecord>('rebate/v1/default/detail'),
  },
  scoreMall: {
    goodsDetail: getRecord<GoodsDetailQuery, GoodsRecord>('score-mall/v1/default/goods-detail'),
    list: get<PageQuery & { cate_id?: number | string }, PageList<ScoreGoods>>('score-mall/v1/default/list'),
  },
  scratch: {
    orderSubmit: post<Record<string, unknown>, CreatedOrder>('scratch/v1/default/order-submit'),
  },
}
