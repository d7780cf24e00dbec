import { h, ref } from 'vue'
import { ActivityState, bargainApi } from '@/editions/bargain/api'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import type { Sale } from '@/modules/goods/sale'
import { formatAddress, usePage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { recordOf } from '@/utils/server/failure'
import BargainPanel from './BargainPanel.vue'

export default withQuery({ active_id: 0 }, ({ active_id }) => {
  const page = usePage()
  /** A person has one bargain at a time in an activity. */
  const own = ref(0)
  const ownPage = () =>
    formatAddress({ route: './bargain', query: { bargain_order_id: own.value, active_id } })

  async function start({ attr_id }: { attr_id: number }) {
    own.value = (await recordOf(bargainApi.start({ active_id, attr_id }))).bargain_order_id
    page.open(ownPage())
  }

  return defineGoodsPage({
    async load() {
      const goods = await bargainApi.goods({ active_id })
      own.value = goods.bargain_order_id ?? 0
      // What else the page asks for is asked by the goods.
      return { ...goods, id: goods.goods_id }
    },
    sales({ id: proId, bargain_active_status: state }): Sale[] | string {
      if (state !== ActivityState.running) return state === ActivityState.coming ? '未开始' : '已结束'
      return [
        {
          name: '立即购买',
          opens: mallGoodsPage(proId),
        },
        { name: '立即砍价', ...(own.value ? { opens: ownPage() } : { take: start }) },
      ]
    },
    panel: (goods) => h(BargainPanel, { goods, activeId: active_id }),
    menu: [
      { icon: 'gift-o', text: '砍价商品', url: './list' },
      { icon: 'orders-o', text: '我的砍价活动', url: './myActive' },
    ],
  })
})
