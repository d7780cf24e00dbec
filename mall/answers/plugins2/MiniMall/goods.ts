import {
  ListKind,
  miniMallApi,
  type Following,
  type GoodsRelease,
  type MiniMallGoodsRecord,
  type MiniMallSellerRecord,
} from '@/routes/plugins2/MiniMall/api'
import { bidApi, BidStatus } from '@/routes/plugins2/MiniMall/bidApi'
import { answer, refuse, type Visit } from '../../../engine'
import { priceText, readCents, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { campaignGoods } from '../../../stock/goods/goodsReplies'
import { memberMarket, type Bid, type MemberGoods } from '../../../stock/goods/memberMarket'
import { demoPeople, people } from '../../../stock/people/people'
import { posters } from '../../../stock/posters'

sample('/plugins2/MiniMall/goods/goodsList', {}, { title: '会员集市' })
sample('/plugins2/MiniMall/goods/sellerGoodsInfo', { user_id: demoPeople.promoter.user_id })
sample('/plugins2/MiniMall/goods/goodsDetail', { goods_id: 903 })
sample('/plugins2/MiniMall/goods/goodsDetail', { goods_id: 901 })
sample('/plugins2/MiniMall/goods/releaseGoods')
sample('/plugins2/MiniMall/goods/releaseGoods', { id: 906 })
sample('/plugins2/MiniMall/goods/myGoodsList')
sample('/plugins2/MiniMall/goods/myBidList', { goods_id: 901 })
sample('/plugins2/MiniMall/user')

const following = ({ followers }: MemberGoods, { guest }: Visit): Following => ({
  is_collect: guest && followers.has(guest.user_id) ? 1 : 0,
  collect_num: followers.size,
})

const numberOf = ({ id }: MemberGoods) => `JS${String(id).padStart(6, '0')}`

function record(one: MemberGoods, visit: Visit): MiniMallGoodsRecord {
  const { id, goods_name, price, goods_type, is_sale, region, releasedAt, goods } = one
  return {
    id,
    goods_no: numberOf(one),
    goods_name,
    cover_pic: goods.gallery[0],
    price,
    goods_type,
    is_sale,
    ...(region && { province: region.province, city: region.city }),
    is_on_sale: goods.state === 'off sale' ? 0 : 1,
    stock: goods.skus[0]?.stock ?? 0,
    updated_at: timeText(releasedAt),
    ...following(one, visit),
  }
}

const page = (found: MemberGoods[], query: { page?: number; limit?: number }, visit: Visit) =>
  paged(
    found.map((one) => record(one, visit)),
    query,
  )

function personOf(userId: number, visit: Visit) {
  const { user_id: id, nickname, avatar_url } = visit.of(people).byId(userId) ?? refuse('用户不存在')
  return { id, nickname, avatar_url }
}

function seller(userId: number, visit: Visit): MiniMallSellerRecord {
  const region = visit.of(memberMarket).all.find((one) => one.sellerId === userId && one.region)?.region
  return {
    ...personOf(userId, visit),
    address: region ? region.province + region.city + region.district : '未填写',
  }
}

answer(miniMallApi.list, ({ status, keyword, city, ...query }, visit) => {
  const kind = status
  const { user_id } = kind === ListKind.followed ? visit.user : { user_id: 0 }
  const found = visit
    .of(memberMarket)
    .search({ keyword, city })
    .filter((one) => (kind === ListKind.followed ? one.followers.has(user_id) : one.status === kind))
  const rows = page(found, query, visit)
  if (kind === ListKind.followed) rows.list.forEach((row) => delete row.is_collect)
  return rows
})

answer(miniMallApi.follow, ({ goods_id, is_collect }, visit) => {
  const one = visit.of(memberMarket).find(goods_id)
  const { user_id } = visit.user
  if (is_collect === 1) one.followers.add(user_id)
  else one.followers.delete(user_id)
  return following(one, visit)
})

const escaped = (text: string) => text.replace(/&/g, '&amp;').replace(/</g, '&lt;')

answer(miniMallApi.detail, ({ goods_id }, visit) => {
  const one = visit.of(memberMarket).find(goods_id)
  const { goods, detail, status, sellerId } = one
  const sold = campaignGoods(goods, visit, 'MiniMall')
  const { is_on_sale, stock, province, city, goods_no, is_sale } = record(one, visit)
  return {
    ...sold,
    original_price: undefined,
    is_on_sale,
    stock,
    province,
    city,
    goods_no,
    is_sale,
    status,
    // The others are put aside for bids.
    attr: sold.attr.slice(0, 1),
    detail: `<p>${escaped(detail).replaceAll('\n', '<br>')}</p>`,
    coupon_list: [],
    extra2_goods_list: [],
    seller: seller(sellerId, visit),
    ...following(one, visit),
  }
})

answer(miniMallApi.poster, ({ goods_id }, visit) => {
  const { goods_name, goods, price } = visit.of(memberMarket).find(goods_id)
  const { user_id, avatar_url, nickname } = visit.user
  const scene = visit.of(posters).make({ goods_id, extra: { marketing_type: 'MiniMall' } }, user_id)
  return {
    qrcode_url: `/plugins2/MiniMall/goods/goodsDetail?scene=${scene}`,
    share_title: goods_name,
    share_img: goods.gallery[0],
    price,
    avatar_url,
    nickname,
  }
})

answer(miniMallApi.seller, ({ user_id }, visit) => seller(user_id, visit))
answer(miniMallApi.sellerGoods, ({ user_id, keyword, ...query }, visit) => {
  const found = visit.of(memberMarket).search({ keyword })
  return page(
    found.filter(({ sellerId }) => sellerId === user_id),
    query,
    visit,
  )
})

// --- the member's own ---

answer(miniMallApi.own, ({ is_on_sale, ...query }, visit) => {
  const { user_id } = visit.user
  const isWanted = ({ goods }: MemberGoods) =>
    is_on_sale === undefined || (goods.state !== 'off sale') === (is_on_sale === 1)
  const found = visit.of(memberMarket).all.filter((one) => one.sellerId === user_id && isWanted(one))
  return page(found, query, visit)
})

answer(miniMallApi.putOnSale, ({ goods_id, is_on_sale }, visit) => {
  const market = visit.of(memberMarket)
  const one = market.own(visit.user, goods_id)
  market.putOnSale(one, is_on_sale === 1)
  return record(one, visit)
})

function released(goods_id: number, visit: Visit): GoodsRelease {
  const {
    sellerId: _,
    goods,
    releasedAt: __,
    followers: ___,
    ...release
  } = visit.of(memberMarket).own(visit.user, goods_id)
  return { ...release, stock: String(goods.skus[0]?.stock ?? 0) }
}
answer(miniMallApi.released, ({ goods_id }, visit) => released(goods_id, visit))

answer(miniMallApi.release, (release, visit) => {
  // What isn't sent stays.
  const whole = { ...(release.id && released(release.id, visit)), ...release } as GoodsRelease
  visit.of(memberMarket).release(visit.user.user_id, whole)
  visit.msg = release.id ? '保存成功' : '发布成功'
  return null
})

// --- bids ---

function statusOf({ attrId, isRefused, goods }: Bid) {
  if (isRefused) return BidStatus.refused
  if (!attrId) return BidStatus.waiting
  return goods.goods.skus.find(({ id }) => id === attrId)?.stock ? BidStatus.accepted : BidStatus.ordered
}

answer(bidApi.list, ({ type, ...query }, visit) => {
  const { user_id } = visit.user
  const isMade = type === 'made'
  const found = visit
    .of(memberMarket)
    .bids.filter(({ bidderId, goods }) => (isMade ? bidderId : goods.sellerId) === user_id)
  const rows = found.map((bid) => {
    const { id, goods, bidderId, cents, at, attrId: attr_id } = bid
    return {
      id,
      goods_id: goods.id,
      goods_name: goods.goods_name,
      cover_pic: goods.goods.gallery[0],
      price: priceText(cents),
      status: statusOf(bid),
      created_at: timeText(at),
      user: personOf(isMade ? goods.sellerId : bidderId, visit),
      attr_id,
    }
  })
  return paged(rows, query)
})

answer(bidApi.make, ({ goods_id, price }, visit) => {
  visit.of(memberMarket).bid(visit.user.user_id, goods_id, readCents(price))
  visit.msg = '出价成功，请等待对方回应'
  return null
})

answer(bidApi.answer, ({ id, status }, visit) => {
  const market = visit.of(memberMarket)
  const bid = market.bids.find((one) => one.id === id) ?? refuse('出价不存在')
  market.own(visit.user, bid.goods.id)
  market.answer(bid, status === 1)
  return null
})
