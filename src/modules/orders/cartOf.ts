import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { cartApi, storeCartApi } from '@/utils/api/cart'
import type { CartGroup, CartPieces } from '@/utils/api/records/cart'
import type { OrderRecord } from '@/utils/api/records/order'
import { Refusal } from '@/utils/server/failure'
import { orderRulesOf } from '../orderKinds'

const quick = { showLoading: true }

const mallCart = {
  page: '/pages/cart/index',
  list: () => mallApi.cart.list(),
  async add(goods_list: readonly CartPieces[]) {
    await cartApi.batchAdd({ goods_list: [...goods_list] }, quick)
    return ''
  },
}

interface OwnCart {
  page: string
  list: () => Promise<CartGroup[]>
  add: (line: CartPieces, options: typeof quick) => Promise<null>
}

/** Some carts take goods one by one; answers why a part of them can't be had. */
const lineByLine = ({ add, ...cart }: OwnCart) => ({
  ...cart,
  async add(lines: readonly CartPieces[]) {
    const refused: Refusal[] = []
    for (const line of lines) {
      try {
        await add(line, quick)
      } catch (failure) {
        if (!(failure instanceof Refusal)) throw failure
        refused.push(failure)
      }
    }
    if (refused[0] && refused.length === lines.length) throw refused[0]
    return refused[0]?.message ?? ''
  },
})

const storeCart = (store_id: number): OwnCart => ({
  page: '/plugins2/Store/cart/index',
  list: () => storeCartApi.list({ store_id }),
  add: (line, options) => addonCalls.Store.addCart({ ...line, store_id }, options),
})

/** The cart in which an order's goods are bought again: in the mall's own, what a store sold may be another seller's. */
export function cartOf(order: OrderRecord) {
  const { marketing_type, order_source, store_id } = order
  const ofKind = orderRulesOf(order).cart?.(order)
  if (ofKind) return lineByLine(ofKind)
  const isOfStore = [marketing_type, order_source].includes('Store')
  return isOfStore && store_id ? lineByLine(storeCart(store_id)) : mallCart
}
