import { h } from 'vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { SaleState } from '@/utils/api/records/goods'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { earnestApi } from './api'
import PresalePlan from './PresalePlan.vue'

const closed: Record<number, string> = { [SaleState.coming]: '即将预售', [SaleState.over]: '预售已结束' }

export default withQuery({ id: 0 }, ({ id }) =>
  defineGoodsPage({
    async load() {
      const goods = await given(earnestApi.goods({ id }))
      const { price, presale_price, original_price = price } = goods
      return { ...goods, price: presale_price, original_price }
    },
    sales: ({ status, deposit_price }) =>
      closed[status] ?? [
        {
          name: '付定金',
          price: deposit_price,
          priceName: 'presale_price',
          key: 'earnest_buy',
          order: { active_id: id },
          submitPage: '/plugins1/earnest/order/submit',
        },
      ],
    panel: (goods) => h(PresalePlan, { goods }),
    menu: [
      { icon: 'orders-o', text: '我的预售', url: './order/list?current=0' },
      { icon: 'gift-o', text: '预售商品', url: './list' },
    ],
  }),
)
