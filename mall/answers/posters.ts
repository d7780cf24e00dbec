/*
 * Makes the data for share posters, reads back the scene a poster code carries, and stores
 * uploaded poster pictures. The scene from make goes into the page address of the code, and
 * posterCodeDetail later reads it from the same store.
 */
import { mallApi } from '@/utils/api'
import { answer } from '../engine'
import { priceText } from '../engine/format'
import { catalogue } from '../stock/goods/goods'
import { posters } from '../stock/posters'
import { uploads } from '../stock/uploads'

answer(mallApi.default.posterIndex, (query, visit) => {
  const { user_id, avatar_url, nickname } = visit.user
  const scene = visit.of(posters).make(query, user_id)
  if (!query.goods_id) return { qrcode_url: `/pages/index/index?scene=${scene}`, avatar_url, nickname }
  const { name, gallery, price, listPrice, service } = visit.of(catalogue).find(query.goods_id)
  // Services and ordinary goods have different detail pages, so the code must lead to the right
  // one. Goods without a list price show their selling price as the original one.
  const page = service ? '/plugins2/reserveService/goodsDetail' : '/plugins/pages/goods/detail'
  return {
    qrcode_url: `${page}?scene=${scene}`,
    share_title: name,
    share_img: gallery[0],
    price: priceText(price),
    original_price: priceText(listPrice || price),
    avatar_url,
    nickname,
  }
})

answer(mallApi.poster.posterCodeDetail, ({ scene }, visit) => visit.of(posters).read(scene))

answer(mallApi.default.posterUpload, async ({ file }, visit) => {
  const picture = await (await fetch(file)).blob()
  return { url: visit.of(uploads).store(picture).url }
})
