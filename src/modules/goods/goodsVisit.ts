import { formatAddress } from '@/platform/pages'
import type { OrderData } from '@/utils/api/records/checkout'
import { submitRoute } from '@/utils/mall/submitAddress'
import { safeParseJSON } from '@/utils/values/data'
import { goodsRulesOf } from '../orderKinds'
import { entranceOf, handedOn } from '../orderKinds/entrances'

/** The goods page's query; everything arrives as text. */
export const goodsQuery = {
  proId: 0,
  marketing_type: '',
  marketing_id: '',
  activity_id: '',
  params: '',
  coupon_id: 0,
  onlyBuy: false,
  pid: '0',
  doubleCopyFirst: '',
  threeCopyFirst: '',
  level: '',
  source: '',
  meetingplace_id: 0,
}
export type GoodsQuery = typeof goodsQuery

/** What somebody came to see, and what an order from here begins with. */
export interface GoodsVisit {
  goodsId: number
  marketingType: string
  order: OrderData
  /** Who invited the person. */
  pid: string
  activityId: string
  /** The submit page, when not the mall's. */
  submitPage?: string
  onlyBuy?: boolean
  /** Buying is the entrance to an add-on: nothing leads elsewhere. */
  isEntrance?: boolean
}

/** What the address of a goods page says of an order from there. */
export const givenOrder = ({ marketing_id, params }: Pick<GoodsQuery, 'marketing_id' | 'params'>) =>
  safeParseJSON<OrderData>(params, marketing_id ? { marketing_id } : {})

function firstOrder(query: GoodsQuery): OrderData {
  const { coupon_id, marketing_type, activity_id } = query
  const rules = goodsRulesOf(marketing_type)
  const order = { ...(rules.order?.(query) ?? givenOrder(query)) }
  if (rules.asksFor === 'activity_id' && activity_id) order.activity_id ??= activity_id
  if (coupon_id) order.user_coupon_ids ??= [coupon_id]
  return order
}

export function readGoodsQuery(query: GoodsQuery): GoodsVisit {
  const { proId, marketing_type, activity_id, pid, onlyBuy } = query
  const handed = handedOn(query)
  return {
    goodsId: proId,
    marketingType: goodsRulesOf(marketing_type).soldAs ?? marketing_type,
    order: firstOrder(query),
    pid,
    activityId: activity_id,
    submitPage: handed && formatAddress({ route: submitRoute, query: handed }),
    onlyBuy,
    isEntrance: Boolean(entranceOf(query)),
  }
}
