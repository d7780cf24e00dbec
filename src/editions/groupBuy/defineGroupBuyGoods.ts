import { h } from 'vue'
import { withQuery } from '@/utils/page/withQuery'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import type { GroupBuyEdition } from './api'
import GroupBuyPanel from './GroupBuyPanel.vue'
import { groupSale, pricedForGroups } from './groupSale'
import { timedGroups } from './timedGroups'

/** The goods of an activity, which people buy alone or as a group. */
export function defineGroupBuyGoods(edition: GroupBuyEdition) {
  return withQuery({ active_id: 0 }, ({ active_id }) =>
    defineGoodsPage({
      async load() {
        const goods = await edition.api.goods({ active_id })
        return { ...pricedForGroups(goods, edition), commander: timedGroups(goods.commander) }
      },
      // Whether it has begun, or is over, the mall says to whom orders: a phone's clock may be wrong.
      sales: ({ id: proId, price, original_price, group_check_content: question }) => [
        { name: '单独购买', price: original_price, opens: mallGoodsPage(proId) },
        groupSale(edition, { name: '我要开团', price, active_id, question }),
      ],
      unchosen: '默认',
      panel: (goods) => h(GroupBuyPanel, { goods, activeId: active_id, edition }),
      menu: [
        { icon: 'gift-o', text: '拼团活动', url: './list' },
        { icon: 'orders-o', text: '我的拼团', url: './orderList' },
      ],
    }),
  )
}
