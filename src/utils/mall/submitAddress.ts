import { formatAddress, parseAddress } from '@/platform/pages'
import type { OrderData } from '@/utils/api/records/checkout'

export const submitRoute = '/plugins/pages/order/submit'

export interface Purchase {
  type: 'buy_now' | 'cart'
  order: OrderData
  goodsIds: readonly number[]
  /** The kind of order; the mall's own when absent. */
  key?: string
  isValet?: boolean
}

/** The address of the submit page for a purchase. A page of another kind may bring a query of its own. */
export function submitAddress({ type, order, goodsIds, key, isValet }: Purchase, page = submitRoute) {
  const { route, query } = parseAddress(page)
  const purchase = {
    type,
    key: key || undefined,
    params: order,
    goods_ids: goodsIds,
    attr_type: isValet ? 'valet-buy' : undefined,
  }
  return formatAddress({ route, query: { ...query, ...purchase } })
}
