/*
 * Lists the fun mall's goods for the category whose id and title are in the address.
 */
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { withQuery } from '@/utils/page/withQuery'
import { funGoods } from './funGoods'

export default withQuery({ cate_id: '', title: '商品列表' }, ({ cate_id, title }) =>
  defineGoodsList({ ...funGoods, title, query: { cate_id } }),
)
