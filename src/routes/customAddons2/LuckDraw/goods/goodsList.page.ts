import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { withQuery } from '@/utils/page/withQuery'
import { luckDrawApi } from '../api'

export default withQuery({ drawId: '' }, ({ drawId: draw_id }) =>
  defineGoodsList({
    title: '活动商品',
    list: luckDrawApi.getLuckDrawGoods,
    query: { draw_id },
    limit: 10,
    button: ({ id }) => ({ name: '购买', goods: { id } }),
  }),
)
