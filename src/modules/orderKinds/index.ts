import { formatAddress } from '@/platform/pages'
import type { OrderGoodsRecord, OrderRecord } from '@/utils/api/records/order'
import { checkoutRules, takenByMall } from './checkoutRules'
import { goodsRules, suppliers } from './goodsRules'
import type { GoodsRules, KindRules, OrderKind } from './types'

export type {
  CheckoutRules,
  CreateCall,
  GoodsEntry,
  GoodsRules,
  KindRules,
  MadeOrder,
  OrderKind,
  OrderNotice,
} from './types'

const campaignGoods = (route: string) => (_: OrderGoodsRecord, order: OrderRecord) =>
  formatAddress({ route, query: { active_id: order.marketing_id } })

/**
 * Every kind of sale, once. A new kind is one line here; without `checkout` the mall itself takes its orders,
 * told by their marketing type.
 */
const kinds = [
  { key: 'mall', checkout: checkoutRules.mall },
  {
    key: 'group_buy',
    marketing: 'GroupBuy',
    checkout: checkoutRules.group_buy,
    goodsPage: campaignGoods('/plugins/group_buy/goodsDetail'),
  },
  {
    key: 'bargain',
    marketing: 'Bargain',
    checkout: checkoutRules.bargain,
    goodsPage: campaignGoods('/plugins/bargain/goodsDetail'),
  },
  { key: 'Xhs' },
  { key: 'material' },
  { key: 'Rebate', goods: goodsRules.Rebate },
  { key: 'short_video' },
  { key: 'ScoreMall', checkout: checkoutRules.ScoreMall, goods: goodsRules.ScoreMall },
  { key: 'Album' },
  {
    key: 'JuheShop',
    checkout: checkoutRules.JuheShop,
    goods: goodsRules.supplied,
    refundPage: '/plugins/JuheShop/refund',
  },
  { key: 'lucky_group', marketing: 'LuckyGroup', checkout: checkoutRules.lucky_group },
  { key: 'Scratch', checkout: checkoutRules.Scratch },
  { key: 'Contribution', checkout: checkoutRules.Contribution, goods: { keepsKind: true, buying: 'only' } },
  {
    key: 'KrJuhe',
    checkout: checkoutRules.KrJuhe,
    goods: goodsRules.supplied,
    refundPage: '/plugins/KrJuhe/refund',
  },
  {
    key: 'Store',
    checkout: checkoutRules.Store,
    goodsPage: ({ goods_id }, { store_id }) =>
      formatAddress({ route: '/plugins2/Store/store/storeDetail', query: { store_id, goods_id } }),
  },
  { key: 'StarChain', checkout: checkoutRules.StarChain, refundPage: '/plugins/StarChain/refund' },
  { key: 'KrDingDongTwo', goods: goodsRules.supplied },
  { key: 'Seckill', checkout: checkoutRules.Seckill, goods: goodsRules.Seckill },
  { key: 'Subscribe', checkout: checkoutRules.Subscribe },
  { key: 'group_rush', marketing: 'GroupRush', checkout: checkoutRules.group_rush },
  { key: 'Purchase', goods: goodsRules.Purchase },
  {
    key: 'MiniMall',
    checkout: checkoutRules.MiniMall,
    goodsPage: ({ goods_id }) =>
      formatAddress({ route: '/plugins2/MiniMall/goods/goodsDetail', query: { goods_id } }),
  },
  { key: 'group_buy_copy', marketing: 'GroupBuyCopy', checkout: checkoutRules.group_buy_copy },
  { key: 'DigitalMall' },
  { key: 'group_buy_reward', marketing: 'GroupBuyRebate', checkout: checkoutRules.group_buy_reward },
  { key: 'FunMall', goods: goodsRules.FunMall },
  { key: 'JsTanErp', checkout: checkoutRules.JsTanErp, goods: goodsRules.JsTanErp },
  { key: 'UpgradeGift', goods: goodsRules.UpgradeGift },
  { key: 'Kelmont', goods: goodsRules.Kelmont },
  { key: 'CardCoupons', checkout: checkoutRules.CardCoupons },
  { key: 'Farm' },
  { key: 'PublicRanking', checkout: checkoutRules.PublicRanking },
  { key: 'Live' },
  { key: 'ValetBuy', checkout: checkoutRules.ValetBuy },
] as const satisfies readonly OrderKind[]

/** The kinds of order that the submit page knows. */
export type OrderKey = (typeof kinds)[number]['key']

const known: readonly (OrderKind & { key: OrderKey })[] = kinds

/** The kind that the submit page's query asks for; anything unknown is an order of the mall. */
export function orderKey(key: string, isValetOrder = false): OrderKey {
  if (isValetOrder) return 'ValetBuy'
  return known.find((kind) => kind.key === key && key !== 'ValetBuy')?.key ?? 'mall'
}

/** The kind that a goods item, an order or a page means, by any of its names. */
export function kindOfSale(name: string | undefined): OrderKind | undefined {
  return known.find(({ key, marketing = key }) => [key, marketing].includes(name ?? ''))
}

export function checkoutOf(key: OrderKey): KindRules {
  return known.find((kind) => kind.key === key)?.checkout ?? takenByMall
}

/** How goods of a kind are sold; also of suppliers whose orders are the mall's own. */
export function goodsRulesOf(marketingType: string): GoodsRules {
  return kindOfSale(marketingType)?.goods ?? suppliers[marketingType] ?? {}
}

export const checkoutKeys = known.map((kind) => kind.key)
