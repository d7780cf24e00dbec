import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import { cartApi, storeCartApi } from '@/utils/api/cart'
import type { CartPieces } from '@/utils/api/records/cart'
import type { OrderRecord } from '@/utils/api/records/order'
import { accepted } from '@/utils/server/failure'

const quick = { showLoading: true }

const mallCart = {
  page: '/pages/cart/index',
  list: () => mallApi.cart.list(),
  async add(goods_list: readonly CartPieces[]) {
    await cartApi.batchAdd({ goods_list: [...goods_list] }, quick)
    return ''
  },
}

const storeCart = (store_id: number) => ({
  page: '/plugins2/Store/cart/index',
  list: () => storeCartApi.list({ store_id }),
  /** Answers why a part of them can't be had; it takes them one by one. */
  async add(lines: readonly CartPieces[]) {
    const replies = []
    for (const line of lines) replies.push(await addonCalls.Store.addCart.reply({ ...line, store_id }, quick))
    const refused = replies.filter(({ code }) => code !== 0)
    if (refused[0] && refused.length === lines.length) await accepted(refused[0])
    return refused[0]?.msg ?? ''
  },
})

/** The cart in which an order's goods are bought again: in the mall's own, what a store sold may be another seller's. */
export function cartOf({ marketing_type, order_source, store_id }: OrderRecord) {
  const isOfStore = [marketing_type, order_source].includes('Store')
  return isOfStore && store_id ? storeCart(store_id) : mallCart
}
