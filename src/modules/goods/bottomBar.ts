import type { CSSProperties } from 'vue'
import type { MallConfig } from '@/store/records'
import { useRootStore } from '@/store/root'
import type { AddonKey } from '@/utils/mall/addons'
import { prescriptionOnly, type GoodsRecord } from '@/utils/api/records/goods'
import { goodsRulesOf, kindOfSale, type GoodsEntry } from '../orderKinds'
import type { GoodsVisit } from './goodsVisit'

/** "is_on_sale" marks goods that are off sale: the bar greys it and doesn't react. */
export type GoodsAction = 'buy' | 'add-cart' | 'valet-buy' | 'is_on_sale'

export interface GoodsButton {
  name: string
  type: GoodsAction
  style: CSSProperties
}

type HasAddon = (addon: AddonKey) => boolean
type Visit = Pick<GoodsVisit, 'marketingType' | 'order' | 'onlyBuy' | 'isEntrance'>
type Goods = Pick<
  GoodsRecord,
  | 'is_on_sale'
  | 'can_add_to_cart'
  | 'goods_subtype'
  | 'is_valet_order'
  | 'addons_config'
  | 'customer_service'
  | 'home_text'
>

const places: Record<GoodsEntry, { name: string; icons: string; url: string }> = {
  home: { name: '首页', icons: 'icon-xiazai45', url: '/pages/index/index' },
  service: { name: '客服', icons: 'icon-kefu2', url: 'kefu' },
  cart: { name: '购物车', icons: 'icon-xiazai3', url: '/pages/cart/index' },
}

/** The ways that a goods page offers beside its buttons, as far as the goods and its mall have them. */
export function footEntries(
  { customer_service, home_text }: Pick<Goods, 'customer_service' | 'home_text'>,
  wanted: readonly GoodsEntry[],
) {
  return wanted
    .filter((entry) => entry !== 'service' || !customer_service?.hide_service_entry)
    .map((entry) =>
      entry === 'home' ? { ...places.home, name: home_text || places.home.name } : places[entry],
    )
}

function barEntries(goods: Goods | undefined, { marketingType, order, isEntrance }: Visit) {
  if (!goods) return [places.home, places.cart].map((place) => ({ ...place, name: '' }))
  const { entries = ['home', 'service', 'cart'], cart } = goodsRulesOf(marketingType)
  const cartPage = cart?.(order).page ?? places.cart.url
  return footEntries(goods, isEntrance ? entries.filter((entry) => entry === 'service') : entries).map(
    (entry) => (entry === places.cart ? { ...entry, url: cartPage } : entry),
  )
}

const addToCart: GoodsButton = { name: '加入购物车', type: 'add-cart', style: { color: 'var(--accent)' } }
const buy: GoodsButton = {
  name: '立即购买',
  type: 'buy',
  style: { background: 'var(--accent)', color: '#fff' },
}
const orderNow: GoodsButton = { ...buy, name: '立即下单' }
const offSale: GoodsButton = { name: '已下架', type: 'is_on_sale', style: { color: '#999' } }

function usualButtons(goods: Goods, { marketingType, isEntrance }: Visit) {
  if (goodsRulesOf(marketingType).buying === 'single' && !(goods.can_add_to_cart ?? true)) return [orderNow]
  return isEntrance ? [buy] : [addToCart, buy]
}

function isForOthers(goods: Goods, marketingType: string, has: HasAddon) {
  if (!has('ValetOrder') || goodsRulesOf(marketingType).valet === 'never' || goods.is_valet_order !== 1)
    return false
  const isShown = ({ addons_config }: Pick<MallConfig, 'addons_config'>) =>
    addons_config?.ValetOrder?.is_show_valet_order_btn
  // What the goods leaves open, the mall says for all.
  return Boolean(isShown(goods) ?? isShown(useRootStore().mallConfig))
}

/** Buying for another member takes the place of the first button. */
function withValet([first = buy, ...others]: GoodsButton[], isBeside: boolean) {
  const forOther: GoodsButton = { ...first, name: '代购买', type: 'valet-buy' }
  return [forOther, ...others, ...(isBeside ? [{ ...orderNow, style: { color: 'var(--accent)' } }] : [])]
}

function barButtons(goods: Goods, visit: Visit, has: HasAddon) {
  const { buying, isSoldOffSale, valet } = goodsRulesOf(visit.marketingType)
  // A doctor may prescribe what is off public sale.
  if (has('CloudPrescription') && goods.goods_subtype === prescriptionOnly)
    return [{ ...buy, name: '问诊开方' }]
  if (goods.is_on_sale === 0 && !isSoldOffSale) return [offSale]
  if (visit.onlyBuy || buying === 'only') return [buy]
  const buttons = usualButtons(goods, visit)
  return isForOthers(goods, visit.marketingType, has) ? withValet(buttons, valet === 'beside') : buttons
}

/** The foot of a goods page: where it leads, and what can be done with the goods. */
export function bottomBar(goods: Goods | undefined, visit: Visit, has: HasAddon) {
  const buttons = goods ? barButtons(goods, visit, has) : []
  return { entries: barEntries(goods, visit), buttons, isOffSale: buttons.includes(offSale) }
}

/**
 * The kind of order that a purchase makes, as the submit page knows it. Suppliers' goods that may lie in the cart are
 * ordered like the mall's own, unless they are bought beside buying for others.
 */
export function orderKindOf(goods: Goods, marketingType: string, has: HasAddon) {
  const { buying, valet } = goodsRulesOf(marketingType)
  const isBesideValet = valet === 'beside' && isForOthers(goods, marketingType, has)
  const isOrdinary = buying === 'single' && (goods.can_add_to_cart ?? true) && !isBesideValet
  if (marketingType === 'mall' || isOrdinary) return undefined
  return kindOfSale(marketingType)?.key ?? (marketingType || undefined)
}
