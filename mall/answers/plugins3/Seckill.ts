/*
 * Answers the flash sale list and the sale details of one product. Both take the sale's state from
 * `flashSaleOf` at the time of the visit, so a product moves between the tabs of the list as time
 * passes, with nothing stored here.
 */
import { seckillApi } from '@/routes/plugins3/Seckill/api'
import { addonCalls } from '@/utils/api/addons'
import { SaleState } from '@/utils/api/records/goods'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { campaignId } from '../../stock/campaigns/campaignIds'
import { flashSaleOf } from '../../stock/campaigns/flashSales'
import { catalogue } from '../../stock/goods/goods'
import { campaignGoods, salePrice } from '../../stock/goods/goodsReplies'

sample('/plugins3/Seckill/seckillList', {}, { title: '限时秒杀' })

answer(seckillApi.list, (query, visit) => {
  const goods = visit.of(catalogue).search({ sort: 'sales' })
  // Filtering comes before paging, so the pages hold just the goods in the requested state.
  const found = goods.filter((one) => flashSaleOf(one, visit.now).status === query.status)
  return paged(
    found.map((one) => {
      const { id, name, gallery, price, sold, skus } = one
      const { endsAt } = flashSaleOf(one, visit.now)
      const left = skus.reduce((sum, { stock }) => sum + stock, 0)
      // A sale yet to start shows no sales; otherwise a tenth of all sold counts, so 128 gives 13.
      // With 87 left the share is 13 / 100, and the `|| 1` below prevents 0 / 0.
      const sale_nums = query.status === SaleState.coming ? 0 : Math.round(sold / 10)
      return {
        id: campaignId(id),
        goods_id: id,
        activity_id: campaignId(id),
        title: name,
        cover_pic: gallery[0],
        price: priceText(salePrice(price, visit.guest, 'Seckill')),
        goods_original_price: priceText(price),
        sale_nums,
        sale_percent: sale_nums / (sale_nums + left || 1),
        lastday: endsAt / 1000,
      }
    }),
    query,
  )
})

answer(addonCalls.Seckill.goodsDetail, ({ goods_id }, visit) => {
  const goods = visit.of(catalogue).find(goods_id)
  // The remaining time is rounded up to whole seconds: 1500 ms gives 2.
  const { status, changesAt } = flashSaleOf(goods, visit.now)
  return {
    goods: { ...campaignGoods(goods, visit, 'Seckill'), activity_status: status },
    remain_time: Math.ceil((changesAt - visit.now) / 1000),
  }
})
