import type { UserCustomConfig, WineGoods, WineSpecs } from '@/routes/customAddons4/CustomPro/api'
import { refuse, slice } from '../../../engine'
import type { Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { demoPeople } from '../../../stock/people/people'

const named = (names: string[]) => names.map((name, index) => ({ id: index + 1, name }))
export const smells = named(['酱香型', '浓香型', '清香型'])
export const wineKinds = named(['窖藏原浆', '年份老酒', '手工小曲'])
export const boxKinds = named(['木质礼盒', '纸质礼盒', '皮质礼盒'])

interface Kept {
  id: number
  goodsId: number
  name: string
  picture: string
  /** Of a bottle of half a litre, or of the box for it. */
  cents: number
  /** Millilitres of the bottles. */
  sizes: number[]
  text: string
  /** Ids; 0 where nothing is known. */
  kind: number
  smell: number
}

type Row = [name: string, cents: number, sizes: number[], kind: number, smell?: number]
const kept = (rows: Row[], shape: string, tones: string[], firstGoods: number, text: string) =>
  rows.map(([name, cents, sizes, kind, smell = 0], index): Kept => {
    const id = index + 1
    return {
      id,
      goodsId: firstGoods + id,
      name,
      picture: `/static/goods/${shape}-${tones[index]}.svg`,
      cents,
      sizes,
      text,
      kind,
      smell,
    }
  })

export const wines = kept(
  [
    ['青禾窖藏 大曲酱香', 29_800, [500, 750], 1, 1],
    ['青禾十年 陈酿酱香', 69_800, [500], 2, 1],
    ['稻香泉 五粮浓香', 16_800, [375, 500, 750], 1, 2],
    ['山月 手工小曲清香', 12_800, [500], 3, 3],
    ['青禾家酿 米酒', 6_800, [375, 500], 0],
  ],
  'flagon',
  ['ink', 'berry', 'jade', 'white', 'amber'],
  60_100,
  '<p>坤沙工艺，粮食酿造，入口绵柔，回味悠长。</p>',
)

export const boxes = kept(
  [
    ['松木礼盒', 8_800, [500, 750], 1],
    ['胡桃木礼盒', 15_800, [500, 750], 1],
    ['锦纹纸礼盒', 3_900, [375, 500], 2],
    ['皮质手提礼盒', 26_800, [750], 3],
  ],
  'giftbox',
  ['sand', 'walnut', 'rose', 'charcoal'],
  60_200,
  '<p>盒身与酒瓶的酒标都可以由您设计，图案印刷清晰，不易褪色。</p>',
)

export const keptIn = (shelf: readonly Kept[], id: number | string) =>
  shelf.find((one) => one.id === Number(id)) ?? refuse('商品不存在')

export const sizesText = ({ sizes }: Kept) => sizes.map((size) => `${size}ml`).join('、')

const centsOf = ({ cents }: Kept, size: number) => Math.round((cents * size) / 500)
const specId = ({ goodsId }: Kept, at: number) => goodsId * 10 + at

export function goodsOf(one: Kept): WineGoods {
  return {
    id: one.goodsId,
    goods_name: one.name,
    cover_pic: one.picture,
    price: priceText(centsOf(one, one.sizes[0] ?? 0)),
    bannar_pic: JSON.stringify([one.picture]),
    detail: one.text,
  }
}

export function specsOf(one: Kept): WineSpecs {
  const attr_list = one.sizes.map((size, at) => ({ attr_id: specId(one, at), attr_name: `${size}ml` }))
  return {
    attr_groups: JSON.stringify([{ attr_group_id: one.goodsId, attr_group_name: '容量', attr_list }]),
    attr: one.sizes.map((size, at) => ({
      id: specId(one, at),
      sign_id: specId(one, at),
      attr_value: size,
      price: priceText(centsOf(one, size)),
      stock: 200,
    })),
  }
}

/** What somebody has saved of a wine or a box: the goods with its size and price; nothing where none was chosen. */
export function savedChoice(
  shelf: readonly Kept[],
  { goods_id, attr_id, num }: { goods_id?: number; attr_id?: number; num?: number },
) {
  const one = shelf.find(({ goodsId }) => goodsId === Number(goods_id))
  const at = one?.sizes.findIndex((_, index) => specId(one, index) === Number(attr_id)) ?? -1
  const size = one?.sizes[at]
  return one && size ? { one, size, num: Number(num) || 1, cents: centsOf(one, size) } : undefined
}

const nameIn = (names: typeof smells, id: number) => names.find((one) => one.id === id)?.name
export const smellOf = ({ smell }: Kept) => nameIn(smells, smell)
export const kindOf = ({ kind }: Kept) => nameIn(wineKinds, kind)

/** What each member's next order is made of. */
const configs = slice(
  () =>
    new Map<number, UserCustomConfig>([
      [
        demoPeople.shopper.user_id,
        { wine_config: { goods_id: 60_101, attr_id: 601_010, num: 2, attrValue: 1000 }, wine_box_config: {} },
      ],
    ]),
)

export const configOf = (visit: Visit): UserCustomConfig =>
  visit.of(configs).get(visit.user.user_id) ?? { wine_config: {}, wine_box_config: {} }

/** Takes the place of all that was saved. */
export function saveConfig(config: UserCustomConfig, visit: Visit) {
  visit.of(configs).set(visit.user.user_id, config)
  return null
}
