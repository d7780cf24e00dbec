import { shallowRef } from 'vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { givenOrder } from '@/modules/goods/goodsVisit'
import { useVisitedGoods } from '@/modules/goods/useVisitedGoods'
import { rankingGoodsPage } from '@/decorate/campaigns/ranking'
import { mallApi } from '@/utils/api'
import { withQuery } from '@/utils/page/withQuery'
import { useScene } from '@/utils/session/entry'
import { rankingGoods } from './api'

export default withQuery({ proId: 0, marketing_id: '', params: '' }, ({ proId, ...query }) => {
  const askForGoods = useVisitedGoods(proId)
  const findScene = useScene()
  const order = shallowRef(givenOrder(query))

  return defineGoodsPage({
    async load() {
      const scene = await findScene()
      if (scene === 'no') return askForGoods(proId, () => rankingGoods(proId))
      const { item_id, activity_id } = scene
      if (activity_id) order.value = { ...order.value, activity_id }
      return askForGoods(item_id, () => rankingGoods(item_id))
    },
    sales: ({ is_can_participate, not_can_message }) => [
      {
        name: '立即购买',
        key: 'PublicRanking',
        order: order.value,
        refusal: is_can_participate ? undefined : not_can_message || '您不符合活动参与条件！',
      },
    ],
    cart: { page: '/pages/cart/index', list: mallApi.cart.list },
    // A scanned code doesn't name the goods in the page's address.
    share: async ({ id: goods_id }) => ({ share_url: rankingGoodsPage({ goods_id }) }),
  })
})
