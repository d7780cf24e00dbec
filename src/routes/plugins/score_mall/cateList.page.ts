import { scoreCard, scoreGoodsPage } from '@/decorate/campaigns/score'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { mallApi } from '@/utils/api'
import { withQuery } from '@/utils/page/withQuery'

export default withQuery({ cate_id: '', title: '积分商品' }, ({ cate_id, title }) =>
  defineGoodsList({
    title,
    list: mallApi.scoreMall.list,
    query: { cate_id },
    limit: 20,
    layout: 'grid',
    card: (goods) => scoreCard(goods),
    link: scoreGoodsPage,
    button: '兑换',
  }),
)
