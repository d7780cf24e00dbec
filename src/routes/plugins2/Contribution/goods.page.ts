import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { contributionApi } from './api'

const kind = 'Contribution'

export default defineGoodsList({
  title: '贡献值商品',
  list: contributionApi.goods,
  limit: 10,
  link: ({ id: proId }) => mallGoodsPage(proId, { marketing_type: kind }),
  button: ({ id }) => ({ name: '购买', goods: { id }, key: kind }),
})
