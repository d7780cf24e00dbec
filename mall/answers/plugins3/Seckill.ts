import { seckillApi } from '@/routes/plugins3/Seckill/api'
import { addonCalls } from '@/utils/api/addons'
import { SaleState } from '@/utils/api/records/goods'
import { answer } from '../../engine'
import type { Visit } from '../../engine'
import { dayMs, midnightOf, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import type { Goods } from '../../stock/goods/goods'
import { campaignGoods, salePrice } from '../../stock/goods/goodsReplies'

sample('/plugins3/Seckill/seckillList', {}, { title: '限时秒杀' })

const clothes = 4
const stationery = 7

/** Every goods has a flash sale of its own number; clothes have theirs tomorrow, stationery had its yesterday. */
function saleOf({ categoryId }: Goods, { now }: Visit) {
  const midnight = midnightOf(now) + dayMs
  const category = Math.floor(categoryId / 10_000)
  if (category === clothes) return { status: SaleState.coming, changesAt: midnight, endsAt: midnight + dayMs }
  if (category === stationery) return { status: SaleState.over, changesAt: now, endsAt: midnight - dayMs }
  return { status: SaleState.running, changesAt: midnight, endsAt: midnight }
}

answer(seckillApi.list, (query, visit) => {
  const goods = visit.of(catalogue).search({ sort: 'sales' })
  const found = goods.filter((one) => saleOf(one, visit).status === Number(query.status))
  return paged(
    found.map((one) => {
      const { id, name, gallery, price, sold, skus } = one
      const { status, endsAt } = saleOf(one, visit)
      const left = skus.reduce((sum, { stock }) => sum + stock, 0)
      const sale_nums = status === SaleState.coming ? 0 : Math.round(sold / 10)
      return {
        id,
        goods_id: id,
        activity_id: id,
        status,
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
  const { status, changesAt } = saleOf(goods, visit)
  return {
    goods: campaignGoods(goods, visit, 'Seckill'),
    status,
    remain_time: Math.ceil((changesAt - visit.now) / 1000),
  }
})
