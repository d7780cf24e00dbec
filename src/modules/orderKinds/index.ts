import { formatAddress } from '@/platform/pages'
import type { OrderGoodsRecord, OrderRecord } from '@/utils/api/records/order'
import { checkoutRules } from './checkoutRules'
import type { CheckoutRules, OrderKind } from './types'

export type { CheckoutRules, CreateCall, OrderKind } from './types'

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
  { key: 'Rebate' },
  { key: 'short_video' },
  { key: 'ScoreMall', checkout: checkoutRules.ScoreMall },
  { key: 'Album' },
  { key: 'JuheShop', checkout: checkoutRules.JuheShop, refundPage: '/plugins/JuheShop/refund' },
  { key: 'lucky_group', marketing: 'LuckyGroup', checkout: checkoutRules.lucky_group },
  { key: 'Scratch', checkout: checkoutRules.Scratch },
  { key: 'KrJuhe', checkout: checkoutRules.KrJuhe, refundPage: '/plugins/KrJuhe/refund' },
  {
    key: 'Store',
    checkout: checkoutRules.Store,
    goodsPage: ({ goods_id }, { store_id }) =>
      formatAddress({ route: '/plugins2/Store/store/storeDetail', query: { store_id, goods_id } }),
  },
  { key: 'StarChain', checkout: checkoutRules.StarChain, refundPage: '/plugins/StarChain/refund' },
  { key: 'KrDingDongTwo' },
  { key: 'Seckill', checkout: checkoutRules.Seckill },
  { key: 'Subscribe', checkout: checkoutRules.Subscribe },
  { key: 'group_rush', marketing: 'GroupRush', checkout: checkoutRules.group_rush },
  { key: 'Purchase' },
  { key: 'MiniMall', checkout: checkoutRules.MiniMall },
  { key: 'group_buy_copy', marketing: 'GroupBuyCopy', checkout: checkoutRules.group_buy_copy },
  { key: 'DigitalMall' },
  { key: 'group_buy_reward', marketing: 'GroupBuyRebate', checkout: checkoutRules.group_buy_reward },
  { key: 'FunMall' },
  { key: 'JsTanErp', checkout: checkoutRules.JsTanErp },
  { key: 'UpgradeGift' },
  { key: 'Kelmont' },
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

/** The kind that a goods item or an order means by its marketing type or its source. */
export function kindOfSale(name: string | undefined): OrderKind | undefined {
  return known.find((kind) => (kind.marketing ?? kind.key) === name)
}

export function checkoutOf(key: OrderKey): CheckoutRules {
  return known.find((kind) => kind.key === key)?.checkout ?? checkoutRules.mall
}

export const checkoutKeys = known.map((kind) => kind.key)
