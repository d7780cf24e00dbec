import type { GoodsRecord } from '@/utils/api/records/goods'
import type { OrderRecord } from '@/utils/api/records/order'
import { dollarsSymbol } from '@/utils/values/money'
import { checkoutRules, takenByMall } from './checkoutRules'
import { goodsRules } from './goodsRules'
import { buildRules, orderRules, supplyRules } from './orderRules'
import type {
  GoodsRules,
  HasAddon,
  KindRules,
  OrderAction,
  OrderKind,
  OrderRules,
  SupplyRules,
} from './types'

export type {
  CheckoutRules,
  CreateCall,
  GoodsEntry,
  GoodsRules,
  HasAddon,
  KindRules,
  MadeOrder,
  OrderAction,
  OrderKind,
  OrderNotice,
} from './types'

/**
 * The kinds of order that the mall's submit page takes. A new one is a line here; without `checkout` the mall itself
 * takes its orders, told by their marketing type.
 */
const kinds = [
  { key: 'mall', checkout: checkoutRules.mall },
  {
    key: 'group_buy',
    marketing: 'GroupBuy',
    checkout: checkoutRules.group_buy,
    orders: orderRules.group_buy,
  },
  { key: 'bargain', marketing: 'Bargain', checkout: checkoutRules.bargain, orders: orderRules.bargain },
  { key: 'Xhs' },
  { key: 'material' },
  { key: 'Rebate', checkout: checkoutRules.Rebate, goods: goodsRules.Rebate },
  { key: 'short_video' },
  {
    key: 'ScoreMall',
    checkout: checkoutRules.ScoreMall,
    goods: goodsRules.ScoreMall,
    orders: { priceWords: 'total' },
  },
  { key: 'Album' },
  {
    key: 'JuheShop',
    checkout: checkoutRules.JuheShop,
    goods: goodsRules.supplied,
    supply: supplyRules.JuheShop,
  },
  { key: 'lucky_group', marketing: 'LuckyGroup', checkout: checkoutRules.lucky_group },
  { key: 'Scratch', checkout: checkoutRules.Scratch },
  { key: 'Contribution', checkout: checkoutRules.Contribution, goods: { keepsKind: true, buying: 'only' } },
  { key: 'KrJuhe', checkout: checkoutRules.KrJuhe, goods: goodsRules.supplied, supply: supplyRules.KrJuhe },
  {
    key: 'Store',
    checkout: checkoutRules.Store,
    goods: { soldAs: 'mall' },
    orders: orderRules.Store,
    supply: supplyRules.Store,
  },
  { key: 'StarChain', checkout: checkoutRules.StarChain, supply: supplyRules.StarChain },
  { key: 'KrDingDongTwo', goods: goodsRules.supplied },
  { key: 'Seckill', checkout: checkoutRules.Seckill, goods: goodsRules.Seckill },
  { key: 'Subscribe', checkout: checkoutRules.Subscribe },
  { key: 'group_rush', marketing: 'GroupRush', checkout: checkoutRules.group_rush },
  { key: 'Purchase', goods: goodsRules.Purchase, orders: orderRules.Purchase },
  { key: 'MiniMall', checkout: checkoutRules.MiniMall, orders: orderRules.MiniMall },
  { key: 'group_buy_copy', marketing: 'GroupBuyCopy', checkout: checkoutRules.group_buy_copy },
  { key: 'DigitalMall', orders: { priceWords: 'beside' } },
  { key: 'group_buy_reward', marketing: 'GroupBuyRebate', checkout: checkoutRules.group_buy_reward },
  { key: 'FunMall', goods: goodsRules.FunMall, orders: { priceWords: 'instead' } },
  { key: 'JsTanErp', checkout: checkoutRules.JsTanErp, goods: goodsRules.JsTanErp },
  { key: 'UpgradeGift', goods: goodsRules.UpgradeGift },
  {
    key: 'Kelmont',
    checkout: checkoutRules.Kelmont,
    goods: goodsRules.Kelmont,
    orders: orderRules.Kelmont,
  },
  { key: 'CardCoupons', checkout: checkoutRules.CardCoupons, supply: supplyRules.CardCoupons },
  { key: 'Farm' },
  { key: 'PublicRanking', checkout: checkoutRules.PublicRanking },
  { key: 'Live' },
  { key: 'ValetBuy', checkout: checkoutRules.ValetBuy },
] as const satisfies readonly OrderKind[]

/** The kinds of order that the submit page knows. */
export type OrderKey = (typeof kinds)[number]['key']

const known: readonly (OrderKind & { key: OrderKey })[] = kinds

/** What is ordered as the mall's own, or on pages of a build. */
const others: readonly OrderKind[] = [
  { key: 'Mch', goods: { soldAs: 'mall' } },
  { key: 'KrDingDong', goods: goodsRules.supplied },
  { key: 'KrShangTong', goods: goodsRules.supplied },
  { key: 'ProductGift', goods: goodsRules.ProductGift },
  { key: 'DepositPresale', orders: orderRules.DepositPresale },
  { key: 'FullGiftActivity', orders: orderRules.FullGiftActivity },
  { key: 'Cake', orders: orderRules.Cake },
  { key: 'Zentaro', goods: goodsRules.Zentaro, supply: supplyRules.Zentaro },
  { key: 'DravikStore', build: 'dravik', goods: goodsRules.DravikStore, orders: buildRules.DravikStore },
  { key: 'Pelindor', build: 'pelindor', orders: buildRules.Pelindor },
]
const all = [...known, ...others]

/** The kind that the submit page's query asks for; anything unknown is an order of the mall. */
export function orderKey(key: string, isValetOrder = false): OrderKey {
  if (isValetOrder) return 'ValetBuy'
  return known.find((kind) => kind.key === key && key !== 'ValetBuy')?.key ?? 'mall'
}

/** The kind that a goods item, an order or a page means, by any of its names. */
export function kindOfSale(name: string | undefined): OrderKind | undefined {
  return all.find(({ key, marketing = key }) => [key, marketing].includes(name ?? ''))
}

export function checkoutOf(key: OrderKey): KindRules {
  return known.find((kind) => kind.key === key)?.checkout ?? takenByMall
}

/** How goods of a kind are sold. */
export function goodsRulesOf(marketingType: string): GoodsRules {
  return kindOfSale(marketingType)?.goods ?? {}
}

// Marks come as number or as text.
const isMarked = (mark: number | string | undefined) => Number(mark) === 1

type Marked = Pick<GoodsRecord, `is_${string}_goods`>

/** The client build that a goods belongs to. */
export const buildOf = (goods: Marked) =>
  all.find((kind) => kind.build && isMarked(goods[`is_${kind.build}_goods`]))

/** The page that takes the order for a goods, when not the mall's. */
export function submitPageOf(goods: Marked & Pick<GoodsRecord, 'stock'>, marketingType: string) {
  return (buildOf(goods)?.goods ?? goodsRulesOf(marketingType)).submitPage?.(goods)
}

type Told = Pick<OrderRecord, 'marketing_type' | `is_${string}_order`>

/** How an order is shown, by its kind of sale and by the client build that it belongs to. */
export function orderRulesOf(order: Told): OrderRules {
  const build = all.find((kind) => kind.build && isMarked(order[`is_${kind.build}_order`]))
  return { ...kindOfSale(order.marketing_type)?.orders, ...build?.orders }
}

/** What follows from who supplied the goods. */
export const supplyRulesOf = (source: string | undefined): SupplyRules => kindOfSale(source)?.supply ?? {}

const allRulesOf = (order: OrderRecord) => [orderRulesOf(order), supplyRulesOf(order.order_source)]

/** Whether an order offers an action, as far as its kind and its supplier have a say in it. */
export function offers(action: OrderAction, order: OrderRecord, has: HasAddon) {
  return allRulesOf(order).every((rules) => rules.offers?.(action, order, has) ?? true)
}

/** Whether an order's goods can be given back, in the same way. */
export function refunds(order: OrderRecord, has: HasAddon) {
  return allRulesOf(order).every((rules) => rules.refunds?.(order, has) ?? true)
}

/** The currency symbol of whoever sold something. */
export const symbolOf = ({ order_source }: { order_source?: string } = {}) =>
  dollarsSymbol(supplyRulesOf(order_source).currency)

export const checkoutKeys = known.map((kind) => kind.key)
