/*
 * Answers the wine customising shop, from browsing wines and boxes to placing the order. The lists
 * and detail pages read the shelves in the cellar module, and the member's choice of one wine and
 * one box is saved there. Preview and order creation both price that saved choice through priceOf,
 * not goods sent with the request. A choice therefore has to be saved before an order can be
 * previewed or created.
 */
import {
  customProApi,
  type WineOrder,
  type CustomOrderPreview,
  type UserCustomConfig,
} from '@/routes/customAddons4/CustomPro/api'
import type { OrderData } from '@/utils/api/records/checkout'
import { answer, refuse, type Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { boxKinds, smells, wineKinds } from '../../../stock/goods/wines'
import { cardDeduction, shoppingCards } from '../../../stock/money/shoppingCards'
import { orders } from '../../../stock/orders/orders'
import type { Price } from '../../../stock/orders/orderParts'
import { addresses } from '../../../stock/people/addresses'
import {
  allOf,
  configOf,
  keptIn,
  savedLine,
  saveConfig,
  sizeOf,
  specsOf,
  wineGoods,
  type Kept,
  type SavedLine,
} from './cellar'

const folder = '/customAddons4/CustomPro'
/** For the box that the shopper has saved. */
const secondStage = { is_new: 0, capacity: 1000, num: 2 }
sample(`${folder}/index`, {}, { title: '定制酒' })
sample(`${folder}/wineBody/index`, { is_new: 1 })
sample(`${folder}/wineBody/index`, secondStage)
sample(`${folder}/wineBody/detail`, { id: 1, is_new: 1 })
sample(`${folder}/wineBody/detail`, { id: 3, ...secondStage })
sample(`${folder}/wineBox/index`, { is_new: 1 })
sample(`${folder}/wineBox/detail`, { id: 1, is_new: 1 })
sample(`${folder}/orderSubmit`, { type: 'buy_now' })

answer(customProApi.getUserInfo, () => ({
  is_enable: 1,
  wine_name: '品鉴美酒',
  wine_box_name: '定制酒盒',
  smell_list: smells,
  wine_list: wineKinds,
  box_list: boxKinds,
}))

// --- wines and boxes ---

const nameIn = (names: typeof smells, id: number) => names.find((one) => one.id === id)?.name
/**
 * A smell or kind missing from the lists leaves its name undefined.
 */
const traits = ({ smell, kind }: Kept) => ({
  smell_name: nameIn(smells, smell),
  type_name: nameIn(wineKinds, kind),
})
const sizes = ({ goods }: Kept) => goods.skus.map(({ label }) => label).join('、')

/** Whether it comes in the size of bottle that fills a capacity; how many bottles, the other half says. */
const fits = ({ goods }: Kept, capacity: number | string, other: () => { num?: number }) =>
  !Number(capacity) || goods.skus.some((sku) => sizeOf(sku) * (other().num ?? 1) === Number(capacity))

/**
 * A filter that is missing or 0 lets everything through.
 */
const isAny = (wanted: number | undefined, id: number) => !wanted || wanted === id

// The capacity is what the whole box holds, so it is divided among the bottles of the saved box.
// With a capacity of 1000 and a saved box for 2, a wine passes if it comes in 500 ml, since 500 *
// 2 = 1000. Without a saved count one bottle is assumed, and a capacity of 0 or none skips the
// test and never reads the config.
answer(customProApi.getBodyList, ({ capacity, smell_id, type_id, ...page }, visit) => {
  const found = allOf('wine', visit).filter(
    (one) =>
      fits(one, capacity, () => configOf(visit).wine_box_config) &&
      isAny(smell_id, one.smell) &&
      isAny(type_id, one.kind),
  )
  return paged(
    found.map((one) => ({
      id: one.id,
      goods: wineGoods(one.goods, visit),
      ...traits(one),
      attr_text: sizes(one),
    })),
    page,
  )
})

answer(customProApi.getBoxList, ({ capacity, min_price = 0, max_price, box_type_id, ...page }, visit) => {
  // Here the saved wine gives the number of bottles, the mirror image of the wine list. Price
  // limits arrive in yuan and goods are priced in cents, hence the factor 100: a min_price of 50
  // admits goods from 5000 cents, that price included. A missing max_price becomes Infinity and
  // sets no limit.
  const found = allOf('box', visit).filter(
    (one) =>
      fits(one, capacity, () => configOf(visit).wine_config) &&
      isAny(box_type_id, one.kind) &&
      one.goods.price >= Number(min_price) * 100 &&
      one.goods.price <= Number(max_price ?? Infinity) * 100,
  )
  return paged(
    found.map((one) => ({ id: one.id, goods: wineGoods(one.goods, visit), attr_text: sizes(one) })),
    page,
  )
})

// The id is the add-on's own number, and keptIn refuses one that is not on the wine shelf.
answer(customProApi.getBodyInfo, ({ id }, visit) => {
  const one = keptIn('wine', id, visit)
  return { id: one.id, goods: wineGoods(one.goods, visit), ...traits(one), attr_config: specsOf(one.goods) }
})

answer(customProApi.getBoxInfo, ({ id }, visit) => {
  const one = keptIn('box', id, visit)
  const goods = wineGoods(one.goods, visit)
  return { id: one.id, goods, attr_text: sizes(one), attr_config: specsOf(one.goods) }
})

// --- what the next order is made of ---

const shown = ({ one, sku }: SavedLine) => ({
  goods_name: one.goods.name,
  cover_pic: sku.picture,
  price: priceText(sku.price),
})

// Adds goods to show to each saved half. Where savedLine finds nothing, the spread adds no goods,
// and the half goes back just as it was saved.
answer(customProApi.getSaveConfig, (_, visit): UserCustomConfig => {
  const { wine_config, wine_box_config } = configOf(visit)
  const wine = savedLine('wine', wine_config, visit)
  const box = savedLine('box', wine_box_config, visit)
  return {
    wine_config: { ...wine_config, ...(wine && { goods: { ...shown(wine), ...traits(wine.one) } }) },
    wine_box_config: { ...wine_box_config, ...(box && { goods: shown(box) }) },
  }
})

// The handler is saveConfig itself, so the request body is stored as the member's whole config.
answer(customProApi.toSaveConfig, saveConfig)

// --- the order ---

const costOf = (line: SavedLine | undefined) => (line ? line.sku.price * line.count : 0)

/**
 * The request decides only whether the shopping card is used; goods and counts come from the saved
 * config. Returns wine and box beside the price because the preview shows their costs separately.
 */
function priceOf({ is_use_income_manager_voucher: usesCard }: OrderData, visit: Visit) {
  const { wine_config, wine_box_config } = configOf(visit)
  const wine = savedLine('wine', wine_config, visit)
  const box = savedLine('box', wine_box_config, visit)
  const goods = costOf(wine) + costOf(box)
  // Half of it has to be paid in money.
  const card = Math.min(visit.of(shoppingCards).total(visit.user.user_id), Math.floor(goods / 2))
  // The limit is kept apart from what is taken off, so the preview can offer the card before it is
  // used. For goods of 30,001 cents and a card balance of 20,000 the limit is 15,000; once used,
  // 15,001 remains to be paid.
  const cardOff = usesCard ? card : 0
  const price: Price = {
    lines: [wine, box]
      .filter((line) => line !== undefined)
      .map(({ one, sku, count }) => ({
        goodsId: one.goods.id,
        attrId: sku.id,
        count,
        mchId: 0,
        name: one.goods.name,
        picture: sku.picture,
        attr: sku.label,
        price: sku.price,
      })),
    goods,
    shipping: 0,
    couponOff: 0,
    scoreUsed: 0,
    scoreOff: 0,
    cardOff,
    total: goods - cardOff,
  }
  // Wine alone or box alone is enough. With neither, both preview and order stop here.
  if (!price.lines.length) refuse('请先选择酒体或酒盒')
  return { price, wine, box, card }
}

/**
 * Turns an empty address id into undefined, so that it reads as no address chosen.
 */
const ordered = ({ address_id, ...data }: WineOrder['data']) => ({
  ...data,
  address_id: address_id || undefined,
})

answer(customProApi.toPreview, ({ data }, visit): CustomOrderPreview => {
  const { price, wine, box, card } = priceOf(ordered(data), visit)
  // The chosen address is looked up among the member's own; failing that the first one is shown,
  // and an empty array if the book is empty.
  const book = visit.of(addresses).of(visit.user.user_id)
  const { preview_pic } = configOf(visit).wine_box_config
  return {
    address_info: book.find(({ id }) => id === data.address_id) ?? book[0] ?? [],
    group_order_goods: [
      {
        goods: price.lines.map(({ name, count, picture, attr, price: cents }) => ({
          goods_name: name,
          num: count,
          goods_price: priceText(cents),
          goods_details: [{ pic_url: picture, subtitle: attr }],
        })),
      },
    ],
    custom_data: {
      ...(box && { wine_box_config: { goods: { goods_name: box.one.goods.name }, preview_pic } }),
      ...(wine && { wine_config: traits(wine.one) }),
    },
    marketing: {
      deduct: {
        buying_card: cardDeduction(card, price.cardOff),
      },
    },
    wine_box_total_pay_money: priceText(costOf(box)),
    wine_total_pay_money: priceText(costOf(wine)),
    total_pay_money: priceText(price.total),
  }
})

answer(customProApi.toCreateOrder, ({ data: sent, remark }, visit) => {
  const data = ordered(sent)
  // Priced afresh from the config as it stands now, so a choice saved after the preview changes
  // what is ordered.
  const { price } = priceOf(data, visit)
  const { trade } = visit.of(orders).create(visit.user, { ...data, remark }, 'buy_now', price)
  return {
    transaction: { trade_no: trade.no, trade_id: trade.id, order_ids: trade.orderIds, rand_rule: [] },
    pay_success_page: JSON.stringify({ route: '/plugins/pages/order/list?tabIndex=2' }),
  }
})
