/*
 * Serves a small shop out of the common catalogue: its categories, the goods in one of them, and a
 * product's detail as campaign goods of the kind FunMall.
 */
import { addonGoodsApi } from '@/modules/orderKinds/goodsApi'
import { funMallApi } from '@/routes/plugins4/FunMall/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { campaignGoods, goodsRow } from '../../stock/goods/goodsReplies'

sample('/plugins4/FunMall/index', {}, { title: '趣味商城' })
sample('/plugins4/FunMall/cateList', { cate_id: 7, title: '文具好物' })
sample('/plugins/pages/goods/detail', { proId: 38, marketing_type: 'FunMall' })

answer(funMallApi.categories, (_, visit) => {
  const stock = visit.of(catalogue)
  // One product that is no service is enough for a category to be shown.
  const isOfGoods = (categoryId: number) => stock.search({ categoryId }).some(({ service }) => !service)
  // Filters before it cuts, so an empty category doesn't use up one of the eight places.
  const shown = stock.categories.filter(({ id, parent_id }) => !parent_id && isOfGoods(id)).slice(0, 8)
  return { list: shown.map(({ id, name, pic }) => ({ id, name, pic_url: pic })) }
})

// A cate_id that is missing or not a number is searched for as 0.
answer(funMallApi.goods, ({ cate_id, ...page }, visit) =>
  paged(
    visit
      .of(catalogue)
      .search({ categoryId: Number(cate_id) || 0 })
      .map((goods) => goodsRow(goods, visit)),
    page,
  ),
)

answer(addonGoodsApi.funMallDetail, ({ goods_id }, visit) =>
  campaignGoods(visit.of(catalogue).find(goods_id), visit, 'FunMall'),
)
