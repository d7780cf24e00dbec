import type { ToneName } from '../pictures/names'
import type { Product } from './products'

const named = (names: string[]) => names.map((name, index) => ({ id: index + 1, name }))
export const smells = named(['酱香型', '浓香型', '清香型'])
export const wineKinds = named(['窖藏原浆', '年份老酒', '手工小曲'])
export const boxKinds = named(['木质礼盒', '纸质礼盒', '皮质礼盒'])

export type Bottled = Product & { kind: number; smell: number }

/** In yuan for a bottle of the first size, with what larger ones cost more; kind and smell by their ids, 0 for neither. */
type Row = [
  name: string,
  tone: ToneName,
  price: number,
  sizes: Record<string, number>,
  kind: number,
  smell?: number,
]

const bottled = (looks: Pick<Product, 'shape' | 'subtitle' | 'story'>, rows: Row[]) =>
  rows.map(([name, tone, price, 容量, kind, smell = 0]): Bottled => ({
    ...looks,
    name,
    tone,
    price,
    choices: { 容量 },
    category: '',
    sold: 0,
    kind,
    smell,
  }))

/** Sold with labels of one's own. Their numbers begin at `firstWine`. */
export const wines = bottled(
  {
    shape: 'flagon',
    subtitle: '纯粮酿造，酒标由您设计',
    story: ['坤沙工艺，粮食酿造，入口绵柔，回味悠长。', '每一瓶都可以贴上您自己的酒标。'],
  },
  [
    ['青禾窖藏 大曲酱香', 'ink', 298, { '500ml': 0, '750ml': 149 }, 1, 1],
    ['青禾十年 陈酿酱香', 'berry', 698, { '500ml': 0 }, 2, 1],
    ['稻香泉 五粮浓香', 'jade', 126, { '375ml': 0, '500ml': 42, '750ml': 126 }, 1, 2],
    ['山月 手工小曲清香', 'white', 128, { '500ml': 0 }, 3, 3],
    ['青禾家酿 米酒', 'amber', 51, { '375ml': 0, '500ml': 17 }, 0],
  ],
)
export const firstWine = 821

/** One holds any number of bottles of a size. */
export const boxes = bottled(
  {
    shape: 'giftbox',
    subtitle: '盒身图案由您设计',
    story: ['盒身与酒瓶的酒标都可以由您设计。', '图案印刷清晰，不易褪色。'],
  },
  [
    ['松木礼盒', 'sand', 88, { '500ml': 0, '750ml': 44 }, 1],
    ['胡桃木礼盒', 'walnut', 158, { '500ml': 0, '750ml': 79 }, 1],
    ['锦纹纸礼盒', 'rose', 29, { '375ml': 0, '500ml': 10 }, 2],
    ['皮质手提礼盒', 'charcoal', 268, { '750ml': 0 }, 3],
  ],
)
export const firstBox = 841
