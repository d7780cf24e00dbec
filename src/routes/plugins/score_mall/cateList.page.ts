import { scoreCard, scoreGoodsPage } from '@/decorate/campaigns/score'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { addonCalls } from '@/utils/api/addons'
import { withQuery } from '@/utils/page/withQuery'

export default withQuery({ cate_id: '', title: '积分商品' }, ({ cate_id, title }) =>
  defineGoodsList({
    title,
    list: addonCalls.scoreMall.list,
    query: { cate_id },
    limit: 20,
    layout: 'grid',
    card: (goods) => scoreCard(goods),
    link: scoreGoodsPage,
    button: '兑换',
  }),
)
