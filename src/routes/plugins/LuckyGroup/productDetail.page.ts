/*
 * Sells one item by group purchase, named either by a scanned code or by the `goods_id` in the
 * address.
 */
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { withQuery } from '@/utils/page/withQuery'
import { useScene } from '@/utils/session/entry'
import { luckyGroupApi } from './api'

export default withQuery({ goods_id: 0 }, ({ goods_id }) => {
  const findScene = useScene()
  return defineGoodsPage({
    async load() {
      // The code that was scanned to come here names the goods.
      const scene = await findScene()
      // A scene of `'no'` leaves the choice to the address; any other one prevails, even where the
      // address names goods too.
      return luckyGroupApi.goods({ goods_id: scene === 'no' ? goods_id : scene.item_id })
    },
    sales: ({ price }) => [{ name: '立即拼团', price, key: 'lucky_group' }],
    menu: [
      { icon: 'orders-o', text: '我的拼团', url: './list' },
      { icon: 'description-o', text: '拼团规则', url: './rule' },
    ],
  })
})
