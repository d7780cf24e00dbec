/*
 * Turns short menu tables into dishes with ids, prices in cents and parts to choose from, and then
 * into the detail that each chain words differently. One numbering of options and one list of SKUs
 * stand behind those shapes. `orderedDish` goes the other way: it takes the SKU code and option
 * numbers of an order and finds the words and the price again. Both directions therefore have to
 * keep to the same ids and codes.
 */
import { brandCodes } from '@/routes/customAddons3/BigBrandOrdering/brands'
import type { ChainGoods } from '@/routes/customAddons3/BigBrandOrdering/menu/chainGoods'
import type { ExtraEntry } from '@/routes/customAddons3/BigBrandOrdering/menu/chains'
import { refuse } from '../../engine'
import { priceText } from '../../engine/format'

/** What a dish is chosen by. Only where one option is taken it may cost more. */
interface Part {
  name: string
  options: [name: string, yuan?: number][]
  /** So many may be taken. */
  most?: number
}

/**
 * Prices are in yuan here; `dishesOf` turns them into cents.
 */
type DishLine = [name: string, yuan: number, picture: string, parts?: Part[]]

export interface Dish {
  id: number
  category: string
  name: string
  cents: number
  picture: string
  parts: Part[]
}

/**
 * The second value is what an option adds, in yuan: a 大杯 costs 3 more than a 中杯.
 */
const size: Part = { name: '杯型', options: [['中杯'], ['大杯', 3]] }
const heat: Part = { name: '温度', options: [['冰'], ['热']] }
const toppings: Part = { name: '小料', options: [['珍珠'], ['椰果'], ['芋泥']], most: 2 }
const side: Part = { name: '配餐', options: [['中薯条'], ['玉米杯']] }
const drink: Part = { name: '饮料', options: [['可乐'], ['红茶'], ['橙汁']] }
const sauces: Part = { name: '酱料', options: [['番茄酱'], ['蜂蜜芥末'], ['甜辣酱']], most: 2 }

const snacks: DishLine[] = [
  ['黄油可颂', 12, 'plate-amber'],
  ['海盐芝士蛋糕', 22, 'cake-cream'],
]
const coffees: Record<string, DishLine[]> = {
  人气推荐: [
    ['生椰拿铁', 18, 'mug-sand', [size, heat]],
    ['橙C美式', 16, 'mug-amber', [size, heat]],
  ],
  经典咖啡: [
    ['拿铁', 17, 'mug-cream', [size, heat]],
    ['美式咖啡', 13, 'mug-walnut', [size, heat]],
    ['焦糖玛奇朵', 19, 'mug-clay', [size, heat]],
  ],
  烘焙轻食: snacks,
}
const teas: Record<string, DishLine[]> = {
  招牌鲜奶茶: [
    ['茉莉绿茶鲜奶', 16, 'teacup-sage', [size, heat]],
    ['桂花乌龙鲜奶', 18, 'teacup-amber', [size, heat]],
  ],
  鲜果茶: [
    ['葡萄冻冻', 20, 'teacup-lavender', [size, heat]],
    ['满杯红柚', 19, 'teacup-rose', [size, heat]],
  ],
  茶点: snacks,
}
const burgers: Record<string, DishLine[]> = {
  超值套餐: [
    ['经典牛肉堡套餐', 32.5, 'plate-amber', [side, drink, sauces]],
    ['香辣鸡腿堡套餐', 29.9, 'plate-clay', [side, drink, sauces]],
  ],
  汉堡单品: [
    ['经典牛肉堡', 21, 'bowl-amber'],
    ['香辣鸡腿堡', 19.5, 'bowl-clay'],
  ],
  小食甜品: [
    ['香芋派', 8, 'plate-cream'],
    ['中薯条', 11.5, 'plate-lemon'],
    ['圣代', 9, 'bowl-cream'],
  ],
}
const pizzas: Record<string, DishLine[]> = {
  披萨套餐: [['超级至尊披萨套餐', 79, 'plate-berry', [side, drink]]],
  小食: burgers['小食甜品'] ?? [],
}

/**
 * A brand without an entry gets the burger menu.
 */
const cards: Record<string, Record<string, DishLine[]>> = {
  lk: coffees,
  sbk: coffees,
  cot: coffees,
  nx: teas,
  chagee: teas,
  pzh: pizzas,
}

/**
 * Ids hold the brand's place in `brandCodes` and the dish's place across its categories: the third
 * dish of the first brand is 1003. Moving a line or a brand changes them. Rounding removes what
 * floating point leaves of a price such as 29.9. For nx the toppings go last, because SKUs count
 * on cup and temperature being the first two parts.
 */
export const dishesOf = (brand: string): Dish[] =>
  Object.entries(cards[brand] ?? burgers)
    .flatMap(([category, lines]) => lines.map((line) => ({ category, line })))
    .map(({ category, line: [name, yuan, picture, parts = []] }, index) => ({
      id: (brandCodes.indexOf(brand) + 1) * 1000 + index + 1,
      category,
      name,
      cents: Math.round(yuan * 100),
      picture: `/static/goods/${picture}.svg`,
      parts: brand === 'nx' && parts.length ? [...parts, toppings] : parts,
    }))

/** Numbers an option: the second of the first part is 11. */
const optionId = (part: number, option: number) => (part + 1) * 10 + option

/** What is sold of a dish whose price hangs on the choice. Nobody makes the largest one hot. */
function skusOf({ id, cents, parts }: Dish) {
  // Parts of which several may be taken make no SKUs. Picks are later matched to parts by
  // position, so the single choices have to come before the others.
  const [first, second] = parts.filter(({ most }) => !most)
  if (!first || !second) return []
  // Only the first part can raise the price: 拿铁 costs 1700 cents as 中杯 and 2000 as 大杯. A code
  // joins the dish's id and both positions, as in `1003-10` for large and iced. The filter drops
  // `11`, large and hot, for ids such as 1004, so buyers meet a combination that isn't sold.
  return first.options.flatMap(([, more = 0], one) =>
    second.options
      .map((_, other) => ({ code: `${id}-${one}${other}`, picks: [one, other], cents: cents + more * 100 }))
      .filter(({ picks }) => id % 5 !== 4 || picks.join('') !== '11'),
  )
}

/**
 * `key` is the field under which a chain expects the option's number; the number itself is the
 * same for all of them.
 */
const itemsOf = <Key extends string>({ options }: Part, part: number, key: Key) =>
  options.map(([name], option) => ({ name, ...({ [key]: optionId(part, option) } as Record<Key, number>) }))

/**
 * A part has either an `attrCode`, when one option is taken, or a `maxCount`, when several may be.
 */
const combos = ({ parts }: Dish) =>
  parts.map((part, at) => ({
    choicesCode: `C${at + 1}`,
    attrCode: part.most ? undefined : `A${at + 1}`,
    name: part.name,
    maxCount: part.most,
    items: itemsOf(part, at, 'code'),
  }))
const condiments = ({ parts }: Dish, idOf: (at: number) => string) =>
  parts.map((part, at) => ({
    condimentLinkId: idOf(at + 1),
    name: part.name,
    maxCount: part.most,
    items: itemsOf(part, at, 'linkId'),
  }))
/**
 * `specValueId` has to equal the number that `itemsOf` gives the same option, as that ties a SKU
 * to the choices shown.
 */
const specSkus = (dish: Dish) =>
  skusOf(dish).map(({ code, picks, cents }) => ({
    skuId: code,
    price: priceText(cents),
    skuItemList: picks.map((option, part) => ({ specValueId: optionId(part, option) })),
  }))

/** Each chain tells its options in a way of its own. */
const shapes: Record<string, (dish: Dish) => ChainGoods> = {
  mcd: (dish) => ({ comboItems: combos(dish) }),
  // The link id holds the dish, as in `2001_1`, while pzh below has the bare position, `1`.
  kfc: (dish) => ({ condimentList: condiments(dish, (at) => `${dish.id}_${at}`) }),
  pzh: (dish) => ({ condimentList: condiments(dish, String) }),
  cot: (dish) => ({ comboItems: combos(dish), goodsSkuList: specSkus(dish) }),
  // Options are told by position from 0, not by option number, and the second attribute wraps its
  // position in an array: large and iced is `{ 1: 1, 2: [0] }`.
  lk: (dish) => ({
    saleAttrGroupNames: Object.fromEntries(dish.parts.map(({ name }, at) => [at + 1, name])),
    saleAttrGroupValues: Object.fromEntries(
      dish.parts.map(({ options }, at) => [at + 1, options.map(([name]) => name)]),
    ),
    skuList: skusOf(dish).map(({ code, picks, cents }) => ({
      skuCode: code,
      goods_price: priceText(cents),
      skuSaleAttrSeq: Object.fromEntries(picks.map((option, at) => [at + 1, at % 2 ? [option] : option])),
    })),
  }),
  // The toppings appear in `comboItems` but not in the SKUs, whose specs carry the option numbers
  // as text.
  nx: (dish) => ({
    comboItems: combos(dish),
    naixue_sku_infos: skusOf(dish).map(({ code, picks, cents }) => ({
      skuCode: code,
      sellPrice: priceText(cents),
      specs: picks.map((option, at) => ({ attrCode: `A${at + 1}`, code: String(optionId(at, option)) })),
    })),
  }),
  chagee: (dish) => ({
    goodsSpecList: dish.parts.map((part, at) => ({
      specId: at + 1,
      name: part.name,
      items: itemsOf(part, at, 'specValueId'),
    })),
    goodsSkuList: specSkus(dish),
  }),
  // SKUs are found by the options' names, as in `大杯_冰`, so two options of one part mustn't share a
  // name.
  sbk: (dish) => ({
    attributeList: dish.parts.map((part, at) => ({
      attributeName: at ? 'Temperature' : 'Cupsize',
      name: part.name,
      items: itemsOf(part, at, 'code'),
    })),
    code_to_attribute_map: Object.fromEntries(
      dish.parts.flatMap(({ options }, at) => options.map(([name], option) => [optionId(at, option), name])),
    ),
    coffee_sku_mapping: Object.fromEntries(
      skusOf(dish).map(({ code, picks, cents }) => [
        picks.map((option, at) => dish.parts[at]?.options[option]?.[0]).join('_'),
        { sku_id: code, goods_price: priceText(cents) },
      ]),
    ),
  }),
  tas: ({ parts }) => ({
    packageGroupList: parts.map((part, at) => ({
      packageGroupId: at + 1,
      name: part.name,
      maxCount: part.most,
      items: itemsOf(part, at, 'skuId'),
    })),
  }),
  dicos: ({ parts }) => ({
    roundList: parts.map((part, at) => ({
      round: at + 1,
      name: part.name,
      maxCount: part.most,
      items: itemsOf(part, at, 'systemId'),
    })),
  }),
}

export function dishBy(brand: string, id: number | string) {
  return dishesOf(brand).find((dish) => dish.id === Number(id)) ?? refuse('商品已下架')
}

/**
 * The spread comes first and adds nothing for a dish without parts or a brand without a shape.
 * `goods_price` is the base price, before any choice.
 */
export const dishDetail = (brand: string, dish: Dish): ChainGoods => ({
  ...(dish.parts.length && shapes[brand]?.(dish)),
  goods_price: priceText(dish.cents),
  skuCode: String(dish.id),
  desc: dish.id % 3 ? undefined : `<p>${dish.name}由门店现点现做，建议收到后尽快食用。</p>`,
})

/** The option that an entry of an order names, or those. */
const namedIn = ({ attrId, index, valueId, linkId, code, skuId, systemId }: ExtraEntry) =>
  attrId
    ? [Number(attrId) * 10 + Number(index)]
    : [valueId ?? linkId ?? code ?? skuId ?? systemId ?? []].flat().map(Number)

/** What an order's line comes to: its words and what one costs. */
export function orderedDish(
  brand: string,
  dish: Dish,
  { skuNo, extra }: { skuNo: string; extra: ExtraEntry[] },
) {
  // These brands sell a dish with parts by SKU, so an unknown code is refused. Snacks without
  // parts, and dishes of the other brands, cost what the menu says.
  const isPriced = ['lk', 'nx', 'chagee', 'sbk', 'cot'].includes(brand) && dish.parts.length > 0
  const sku = isPriced
    ? (skusOf(dish).find(({ code }) => code === skuNo) ?? refuse('商品规格已售罄'))
    : undefined
  // A set, because an option may be named both by the SKU and by an entry of the order.
  const chosen = new Set([
    ...(sku?.picks ?? []).map((option, part) => optionId(part, option)),
    ...extra.flatMap(namedIn),
  ])
  // Names follow the order of the menu, not that of choosing, as in `大杯/冰/珍珠`; numbers that belong
  // to no option drop out.
  const names = dish.parts.flatMap(({ options }, part) =>
    options.filter((_, option) => chosen.has(optionId(part, option))).map(([name]) => name),
  )
  // What `extra` names shows up in the words but never in the price.
  return { spec: names.join('/'), cents: sku?.cents ?? dish.cents }
}
