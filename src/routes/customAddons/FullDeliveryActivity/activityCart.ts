import type { CartApi } from '@/modules/cart/useCart'
import type { Sale } from '@/modules/goods/sale'
import { formatAddress } from '@/platform/pages'
import type { CartItem } from '@/utils/api/records/cart'
import { accepted } from '@/utils/server/failure'
import { fullDeliveryApi } from './api'

const folder = '/customAddons/FullDeliveryActivity'
export const pages = {
  shop: `${folder}/index`,
  goods: `${folder}/goodsDetail/goodsDetail`,
  comments: `${folder}/goodsDetail/comment`,
  cart: `${folder}/cart/index`,
  submit: `${folder}/order/OrderSubmit`,
}

const { cart } = fullDeliveryApi

/** Goods of the activity are bought together, from a cart of its own. */
export const activityCart: CartApi = {
  list: () => cart.list(),
  setCount: ({ goods_id, attr_id, num }) => cart.update({ goods_id, attr_id, num }),
  remove: (lines) => cart.remove({ list: lines.map(({ attr_id }) => ({ attr_id })) }, { showLoading: true }),
}

export const intoCart = {
  name: '加入购物车',
  take: {
    async add(line) {
      const reply = await cart.add.reply(line)
      await accepted(reply)
      return reply.msg
    },
    held: activityCart.list,
  },
} satisfies Sale

export const goodsPage = (goods_id: number) => formatAddress({ route: pages.goods, query: { goods_id } })

export const checkout = (lines: readonly CartItem[]) =>
  formatAddress({
    route: pages.submit,
    query: { params: { attr_ids: lines.map(({ attr_id }) => attr_id) } },
  })
