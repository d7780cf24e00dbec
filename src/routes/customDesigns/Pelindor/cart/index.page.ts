import { h } from 'vue'
import CartPage from '@/modules/cart/CartPage.vue'
import type { CartApi } from '@/modules/cart/useCart'
import { localCartApi } from '@/utils/api/localShops'
import type { CartItem } from '@/utils/api/records/cart'
import { submitAddress } from '@/utils/mall/submitAddress'
import { localGoodsPage } from '@/utils/shops/localShops'
import { orderPage } from '../pages'
import { withTabBar } from '../withTabBar'

const shopOf = ({ store_id = 0 }: CartItem) => store_id

const api: CartApi = {
  list: () => localCartApi.list(),
  setCount: (line) => {
    const { goods_id, attr_id, num } = line
    return localCartApi.update({ goods_id, attr_id, num, store_id: shopOf(line) })
  },
  remove: (lines) =>
    localCartApi.remove(
      { list: lines.map((line) => ({ store_id: shopOf(line), attr_id: line.attr_id })) },
      { showLoading: true },
    ),
}

function checkout(lines: readonly CartItem[]) {
  const order = {
    store_id: lines[0]?.store_id,
    num: lines.reduce((sum, { num }) => sum + num, 0),
    attr_ids: lines.map(({ attr_id }) => attr_id),
  }
  return submitAddress({ type: 'cart', order, goodsIds: lines.map(({ goods_id }) => goods_id) }, orderPage)
}

/** An order goes to one shop. */
const obstacle = (lines: readonly CartItem[]) =>
  new Set(lines.map(shopOf)).size > 1 ? '请选择同一家小店的商品结算' : undefined

export default withTabBar(() =>
  h(CartPage, {
    api,
    checkout,
    obstacle,
    goodsPage: localGoodsPage,
    shop: '/customDesigns/Pelindor/shopSelect',
  }),
)
