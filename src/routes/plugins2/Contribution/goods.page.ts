import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { formatAddress } from '@/platform/pages'
import { contributionApi } from './api'

const kind = 'Contribution'

export default defineGoodsList({
  title: '贡献值商品',
  list: contributionApi.goods,
  limit: 10,
  link: ({ id: proId }) =>
    formatAddress({ route: '/plugins/pages/goods/detail', query: { proId, marketing_type: kind } }),
  button: ({ id }) => ({ name: '购买', goods: { id }, key: kind }),
})
