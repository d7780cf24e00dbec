import type { GoodsCard } from '@/components/goodsCard'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import type { Amount } from '@/utils/values/money'
import { safeParseJSON } from '@/utils/values/data'
import { campaignOf, fieldsOf, firstGiven, pickedCard, type PickedData, type PickedGoods } from '../picked'

type Id = number | string

export interface SeckillGoods extends PickedGoods {
  seckill_price?: Amount
  min_price?: Amount
}

export interface SeckillData extends PickedData<SeckillGoods> {
  btnName?: string
  /** The sales whose goods are shown; a list, its JSON text, or ids joined by commas. */
  activity_id?: Id | Id[]
  activity_ids?: Id | Id[]
}

function readIds(setting: Id | Id[] | undefined): Id[] {
  if (typeof setting !== 'string') return [setting ?? []].flat()
  const list = safeParseJSON(setting)
  return Array.isArray(list) ? list : setting.split(',').filter(Boolean)
}

/** The sales that a block was set up for, else those of its picked goods. */
export function activityIds(data: SeckillData): Id[] {
  const set = [data.activity_id, data.activity_ids].map(readIds).find((ids) => ids.length)
  return set ?? fieldsOf(data).flatMap((goods) => campaignOf(goods) ?? [])
}

/** The goods of a reply: servers of different age wrap the list once or twice. */
export function seckillRows(reply: unknown): SeckillGoods[] {
  const inside = (value: unknown): unknown =>
    typeof value === 'object' && value !== null ? Reflect.get(value, 'list') : undefined
  const [first] = Array.isArray(reply) ? (reply as unknown[]) : []
  return [first, inside(first), reply, inside(reply)].find((value) => Array.isArray(value)) ?? []
}

/** The page of a goods in its sale; empty for one that has none. */
export function seckillPage(goods: SeckillGoods) {
  const proId = firstGiven(goods.goods_id, goods.id)
  if (goods.route || proId === undefined) return goods.route ?? ''
  const activity_id = campaignOf({ ...goods, id: goods.goods_id && goods.id })
  return mallGoodsPage(proId, { marketing_type: 'Seckill', params: activity_id && { activity_id } })
}

export function seckillCard(goods: SeckillGoods): GoodsCard {
  const price = firstGiven(goods.price, goods.seckill_price, goods.min_price)
  return { ...pickedCard(goods), price, priceLabel: '售价：', symbol: '￥' }
}
