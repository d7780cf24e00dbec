import type { GoodsCard } from '@/components/goodsCard'
import type { Amount } from '@/utils/values/money'
import { $form } from '@/utils/values/form'
import type { Length } from './types'

/** The title row of a block: shown when the mall has switched it on. */
export interface Titled {
  titleRadio?: boolean | number
  title?: string
  paddingTop?: Length
  paddingBottom?: Length
}

export function titleOf({ titleRadio, title }: Titled, usual: string) {
  return titleRadio ? title || usual : undefined
}

interface PickedLink<Fields extends object> {
  title?: string
  route?: string
  /** Some campaigns' goods are known by it alone. */
  goods_id?: number | string
  params: Fields
}

/** A block of what the mall's staff picked. Some editors store it keyed by number, and its fields without a link. */
export interface PickedData<Fields extends object> extends Titled {
  goods?: (Fields | PickedLink<Fields>)[] | Record<string, Fields | PickedLink<Fields>>
}

function isLink<Fields extends object>(picked: Fields | PickedLink<Fields>): picked is PickedLink<Fields> {
  return 'params' in picked
}

export function fieldsOf<Fields extends object>({ goods = [] }: PickedData<Fields>): Fields[] {
  return Object.values(goods).map((picked) => {
    if (!isLink(picked)) return picked
    const { title, goods_id, params } = picked
    return { title, ...params, ...(goods_id !== undefined && { goods_id }) }
  })
}

/** A picked goods: the page editor has names of its own for what the server's lists call otherwise. */
export interface PickedGoods {
  id?: number | string
  goods_id?: number | string
  /** The campaign that it is sold in. */
  activity_id?: number | string
  activityId?: number | string
  active_id?: number | string
  img?: string
  cover_pic?: string
  title?: string
  goods_name?: string
  price?: Amount
  original_price?: Amount
  sales_num?: Amount
  route?: string
}

/** The first value that says something; the number 0 does. */
export function firstGiven<Value>(...values: (Value | null | undefined)[]) {
  return values.find((value): value is Value => !$form._isNullOrEmpty(value))
}

/** The campaign of a picked goods; the record's own `id` may as well be that of the goods, so it comes last. */
export function campaignOf({ activity_id, activityId, active_id, id }: PickedGoods) {
  return firstGiven(activity_id, activityId, active_id, id)
}

export function pickedCard(goods: PickedGoods): GoodsCard {
  return {
    picture: firstGiven(goods.img, goods.cover_pic),
    title: firstGiven(goods.title, goods.goods_name),
    price: firstGiven(goods.price),
  }
}
