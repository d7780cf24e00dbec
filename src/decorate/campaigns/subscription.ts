import { formatAddress } from '@/platform/pages'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { campaignOf, type PickedGoods } from '../picked'

/** Something that is reserved ahead. */
export interface Subscription extends PickedGoods {
  /** 1: goods; any other: a service. Links that were picked like other goods leave it out. */
  type?: number
  /** 2: goods of a physical store. */
  goods_type?: number
  store_id?: number | string
  /** When reservations open. */
  subscribe_time?: string
}

/** Services, store goods and the mall's own goods are each reserved on a page of their own. */
export function subscriptionPage(activity: Subscription) {
  const { goods_id, store_id, type = goods_id ? 1 : undefined, goods_type } = activity
  const active_id = campaignOf(activity)
  if (Number(type) !== 1) {
    return formatAddress({
      route: '/plugins1/Subscribe/detail',
      query: { id: active_id, from: 'SubscribeGoods' },
    })
  }
  if (Number(goods_type) === 2) {
    const query = { store_id, goods_id, active_id, from: 'SubscribeStoreGoods' }
    return formatAddress({ route: '/plugins2/Store/store/storeDetail', query })
  }
  const params = { active_id, from: 'SubscribeGoods' }
  return mallGoodsPage(goods_id, { marketing_type: 'Subscribe', active_id, params })
}
