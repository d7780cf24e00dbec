import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { formatAddress } from '@/platform/pages'
import { contributionApi } from './api'

const kind = 'Contribution'

export default defineGoodsList({
  title: '贡献值商品',
  list: contributionApi.goods,
  limit: 10,
  link: ({ id: proId }) =>
    formatAddress({
      route: '/plugins/pages/goods/detail',
      // From the cart the mall itself would take the order.
      query: { proId, marketing_type: kind, onlyBuy: 1 },
    }),
  button: ({ id }) => ({ name: '购买', goods: { id }, key: kind }),
})
