import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { formatAddress } from '@/platform/pages'
import { doubleCopyApi } from '../api'

/** Who buys one of these becomes a member. */
export default defineGoodsList({
  title: '会员商品',
  list: doubleCopyApi.goods,
  limit: 10,
  link: ({ id }) =>
    formatAddress({ route: '/plugins/pages/goods/detail', query: { proId: id, doubleCopyFirst: true } }),
})
