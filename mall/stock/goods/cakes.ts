/*
 * Turns a compact table of cakes into full products, with the same sizes, subtitle and story for
 * all of them.
 */
import type { ToneName } from '../pictures/names'
import type { Product } from './products'

/** Who bakes them. */
export const cakeBrands = [
  '麦穗与奶油',
  '云朵蛋糕房',
  '小满烘焙',
  '桂语甜品',
  '莓果时分',
  '白露西点',
  '橙月亮',
  '半糖日记',
  '松风茶点',
  '可可森林',
  '初雪慕斯',
  '花间糕饼',
  '晨光面包',
  '蜜柚工坊',
  '拾味烘焙',
  '十二刻',
  '海盐先生',
  '栗子小屋',
]

export type Cake = Product & { brand: number; tags: string[] }
/**
 * Read by position. Price, brand and sold are all plain numbers, so swapping two of them would
 * still compile.
 */
type Row = [name: string, tone: ToneName, price: number, brand: number, tags: string[], sold: number]

/**
 * Since numbers are counted from `firstCake`, a cake's place matters: append new ones, or later
 * cakes change their number.
 */
const rows: Row[] = [
  ['草莓奶油蛋糕', 'rose', 158, 1, ['当日现做', '动物奶油'], 862],
  ['芒果慕斯蛋糕', 'lemon', 168, 1, ['低糖'], 534],
  ['提拉米苏', 'sand', 188, 2, ['微醺'], 421],
  ['黑森林蛋糕', 'walnut', 198, 2, ['当日现做'], 390],
  ['抹茶红豆蛋糕', 'sage', 148, 3, ['低糖'], 287],
  ['桂花酒酿蛋糕', 'amber', 138, 4, ['限定'], 196],
  ['蓝莓芝士蛋糕', 'lavender', 208, 5, ['新西兰芝士'], 318],
  ['红丝绒蛋糕', 'berry', 178, 5, [], 254],
  ['海盐焦糖蛋糕', 'clay', 168, 6, ['低糖'], 143],
  ['椰香千层蛋糕', 'cream', 128, 7, [], 402],
  ['伯爵茶戚风', 'mist', 88, 8, ['少油'], 98],
  ['双层祝寿蛋糕', 'white', 398, 1, ['需提前一天'], 0],
]

/** Baked to order, and delivered within the city. Their numbers begin at `firstCake`. */
export const cakes = rows.map(([name, tone, price, brand, tags, sold]): Cake => ({
  name,
  subtitle: '下单后现做，冷链配送',
  category: '',
  price,
  shape: 'cake',
  tone,
  choices: { 尺寸: { '6寸 2-4人': 0, '8寸 5-8人': 60, '10寸 9-12人': 130 } },
  sold,
  story: ['每天清晨备料，下单后现做。', '请在收到后两小时内享用，或冷藏保存至当晚。'],
  brand,
  tags,
}))
/**
 * Counted one by one, the twelve cakes reach 1012, a stretch that other goods must stay out of.
 */
export const firstCake = 1001
