import { h } from 'vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { withQuery } from '@/utils/page/withQuery'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { groupRushApi } from './api'
import GroupToJoin from './GroupToJoin.vue'

export default withQuery({ activity_id: 0, group_owner_id: 0 }, (group) =>
  defineGoodsPage({
    load: () => groupRushApi.goods(group),
    sales: ({ id: proId, price, original_price }) => [
      {
        name: '单独购买',
        price: original_price,
        opens: mallGoodsPage(proId),
      },
      { name: '立即拼团', price, key: 'group_rush', order: group },
    ],
    panel: (goods) => h(GroupToJoin, { goods }),
    menu: [
      { icon: 'gift-o', text: '团购专区', url: './index' },
      { icon: 'description-o', text: '活动规则', url: './rule' },
    ],
  }),
)
