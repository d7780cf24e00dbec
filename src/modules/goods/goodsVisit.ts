import { formatAddress } from '@/platform/pages'
import { isInstallAddons } from '@/utils/mall/addons'
import type { OrderData } from '@/utils/api/records/order'
import { submitRoute } from '@/utils/mall/submitAddress'
import { safeParseJSON } from '@/utils/values/data'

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

const soldByTheMall = ['Store', 'Mch']

/** What the address of a goods page says of an order from there. */
export const givenOrder = ({ marketing_id, params }: Pick<GoodsQuery, 'marketing_id' | 'params'>) =>
  safeParseJSON<OrderData>(params, marketing_id ? { marketing_id } : {})

function firstOrder(query: GoodsQuery): OrderData {
  const { coupon_id, meetingplace_id } = query
  if (query.marketing_type === 'Kelmont' && meetingplace_id)
    return { meetingplace_id, order_source: 'Kelmont' }
  const order = { ...givenOrder(query) }
  if (coupon_id) order.user_coupon_ids ??= [coupon_id]
  return order
}

function submitPageOf({ doubleCopyFirst, threeCopyFirst, level, source }: GoodsQuery) {
  const ways = [
    isInstallAddons('DoubleCopy') && doubleCopyFirst && { doubleCopyFirst: true },
    isInstallAddons('ThreeCopy') && threeCopyFirst && { threeCopyFirst: true },
    isInstallAddons('UpgradeGift') && level && { level },
    source === 'brenqui' && { source },
  ]
  const query = ways.filter((way) => typeof way === 'object').at(-1)
  return query && formatAddress({ route: submitRoute, query })
}

export function readGoodsQuery(query: GoodsQuery): GoodsVisit {
  const { proId, marketing_type, activity_id, pid, onlyBuy, doubleCopyFirst, threeCopyFirst } = query
  return {
    goodsId: proId,
    marketingType: soldByTheMall.includes(marketing_type) ? 'mall' : marketing_type,
    order: firstOrder(query),
    pid,
    activityId: activity_id,
    submitPage: submitPageOf(query),
    onlyBuy,
    isEntrance:
      (isInstallAddons('DoubleCopy') && Boolean(doubleCopyFirst)) ||
      (isInstallAddons('ThreeCopy') && Boolean(threeCopyFirst)),
  }
}
