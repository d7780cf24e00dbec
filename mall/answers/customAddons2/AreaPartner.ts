import { areaPartnerApi } from '@/routes/customAddons2/AreaPartner/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods'

sample('/customAddons2/AreaPartner/goodsList', {}, { title: '区域合伙人商品' })
sample('/customAddons2/AreaPartner/goodsDetail/goodsDetail', { goods_id: 3 })
sample('/customAddons2/AreaPartner/order/OrderSubmit', { params: JSON.stringify({ goods_id: 3, num: 1 }) })
sample('/customAddons/FullDeliveryActivity/goodsDetail/comment', { goods_id: 3 })

answer(areaPartnerApi.getGoodsList, (query, visit) => {
  const goods = visit
    .of(catalogue)
    .search({ sort: 'sales' })
    .filter(({ state }) => state !== 'sold out')
  return paged(
    goods.slice(0, 12).map(({ id, name, gallery, price }) => ({
      goods_id: id,
      cover_pic: gallery[0] ?? '',
      goods_name: name,
      reward_num: Math.ceil(price / 10_000),
      price: priceText(price),
    })),
    query,
  )
})
