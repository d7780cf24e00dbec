import { referralApi } from '@/components/referralCode/api'
import { publishApi } from '@/modules/posts/publishApi'
import { reserveApi } from '@/routes/plugins2/reserveService/api'
import { mallApi } from '@/utils/api'
import { goodsApi } from '@/utils/api/goods'
import { commentPage, goodRate } from '../stock/goods/comments'
import { answer, refuse, type Visit } from '../engine'
import { priceText } from '../engine/format'
import { giftsOf } from '../stock/goods/gifts'
import { catalogue, type Goods } from '../stock/goods/goods'
import { goodsRecord, goodsRow } from '../stock/goods/goodsReplies'
import { reserveOf, serviceById } from '../stock/goods/serviceReplies'
import { paged } from '../engine/paging'
import { people } from '../stock/people/people'
import { sample } from '../engine/samples'

const { goods, menu } = mallApi

const rowsOf = (found: Goods[], visit: Visit) => found.map((one) => goodsRow(one, visit))

answer(goods.list, (query, visit) => {
  const { keyword, cate_id, sort_type, sort_price } = query
  const found = visit.of(catalogue).search({
    keyword,
    categoryId: Number(cate_id) || 0,
    sort: sort_type,
    // A GET brings it as text.
    cheapestFirst: String(sort_price) !== 'false',
  })
  return paged(rowsOf(found, visit), query)
})

answer(goods.categorysGoodList, (query, visit) => {
  const { cate_id, goods_keyword = '' } = query
  const found = visit.of(catalogue).search({ categoryId: Number(cate_id) || 0 })
  const named = found.filter(({ id, name }) => String(id) === goods_keyword || name.includes(goods_keyword))
  return paged(rowsOf(named, visit), query)
})

answer(publishApi.videoGoods, ({ cate_id, goods_keyword = '', ...page }, visit) => {
  const found = visit.of(catalogue).search({ categoryId: Number(cate_id), keyword: goods_keyword })
  const rows = found.map((one) => ({
    ...goodsRow(one, visit),
    earned: priceText(Math.round(one.price / 20)),
  }))
  return paged(rows, page)
})

answer(goods.detail, ({ goods_id }, visit) => {
  const found = visit.of(catalogue).find(goods_id)
  const gift_goods_list = giftsOf(found, visit).map(({ goods: { id, gallery, name }, num }) => ({
    gift_goods_id: id,
    cover_pic: gallery[0],
    goods_name: name,
    gift_num: num,
  }))
  const reserve = reserveOf(found, visit)
  const booked = reserve && {
    reserve,
    employee_selection: found.service?.selection,
    mall_logo: '/static/mall/logo.svg',
  }
  return { ...goodsRecord(found, visit), gift_goods_list, ...booked }
})

answer(reserveApi.platform.reserveDetail, ({ goods_id }, visit) => {
  const { notice } = serviceById(goods_id, visit).service
  return { ordering_information: notice?.title, information_detail: notice?.text }
})

answer(goods.collect, ({ goods_id, type }, visit) => {
  visit.of(catalogue).setFavourite(visit.user.user_id, goods_id, type === 1)
  visit.msg = type === 1 ? '收藏成功' : '已取消收藏'
  return null
})

answer(goodsApi.favourites, (query, visit) => {
  const rows = visit.of(catalogue).favouritesOf(visit.user.user_id)
  return paged(
    rows.map(({ id, name, gallery, price }) => ({
      goods_id: id,
      goods_name: name,
      cover_pic: gallery[0],
      price: priceText(price),
    })),
    query,
  )
})

answer(goodsApi.recommended, (query, visit) =>
  paged(rowsOf(visit.of(catalogue).search({ sort: 'sales' }), visit), query),
)

answer(goodsApi.setInviter, () => null)

answer(referralApi.bindInviter, ({ invite_code }, visit) => {
  const inviter = visit.of(people).byId(Number(invite_code))
  if (!inviter || inviter === visit.user) refuse('邀请码不正确')
  if (visit.user.inviterId) refuse('已绑定过推荐人')
  visit.of(people).invite(visit.user, inviter.user_id, visit.now)
  return null
})

answer(goods.commentsList, (query, visit) => {
  const { comments } = visit.of(catalogue).find(query.goods_id)
  const found = commentPage(comments, query)
  return { ...found, comments: { ...found.comments, count: comments.length }, good_rate: goodRate(comments) }
})

answer(menu.goodsCate, ({ cate_id }, visit) => ({
  list: visit.of(catalogue).categories.filter(({ parent_id }) => parent_id === Number(cate_id)),
}))

answer(menu.cateGoodsList, (query, visit) => {
  const found = visit.of(catalogue).search({ categoryId: Number(query.cate_id) })
  return paged(rowsOf(found, visit), query)
})

answer(goodsApi.categoryTree, ({ cate_id }, visit) => visit.of(catalogue).categoryTree(Number(cate_id)))

sample('/plugins/pages/goods/detail', { proId: 9 })
sample('/plugins/pages/goods/list', { cate_id: 1 })
sample('/plugins/pages/goods/comment', { goods_id: 9 })
sample('/plugins/pages/center/keep')
sample('/pages/cart/index')
sample('/pages/menu/index')
sample('/plugins3/menu/index', {}, { title: '商品分类' })
