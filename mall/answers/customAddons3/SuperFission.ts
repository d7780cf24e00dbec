/*
 * Sells goods under a campaign in which sharing is counted and an order needs a go left. Ordering
 * is handed to the common `preview` and `create` of the trade answers, with the campaign's kind
 * put into the data first. Goes are looked up by `goesLeft` for the detail page and again before
 * an order is made.
 */
import { blockApi } from '@/decorate/blocks/api'
import { superFissionApi } from '@/routes/customAddons3/SuperFission/api'
import { answer, refuse } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { countShare, fissionGoods, fissionKind, goesLeft } from '../../stock/campaigns/fission'
import { catalogue } from '../../stock/goods/goods'
import { campaignGoods } from '../../stock/goods/goodsReplies'
import { create, preview } from '../trade'

const folder = '/customAddons3/SuperFission'

sample(`${folder}/index`, {}, { title: '超级裂变' })
sample(`${folder}/goodDetail`, { proId: 30, marketing_type: fissionKind })
sample(`${folder}/submit`, {
  type: 'buy_now',
  key: fissionKind,
  params: JSON.stringify({ goods_id: 30, num: 1 }),
  goods_ids: '[30]',
})

const config = {
  is_show_num: 1,
  activity_rule:
    '<p>一、每人可参与一次，每分享一次商品，多得一次参与机会。</p><p>二、活动价以商品页为准。</p>',
  share_title: '分享有礼，越分享越划算',
}

answer(blockApi.fissionGoods, ({ keyword, ...page }, visit) => {
  const found = visit.of(catalogue).search({ keyword, categoryId: 5 })
  return {
    ...paged(
      found.map((goods) => fissionGoods(goods, visit)),
      page,
    ),
    config,
  }
})

answer(blockApi.countFissionShare, ({ goods_id }, visit) => {
  countShare(visit, goods_id)
  return null
})

answer(superFissionApi.detail, ({ goods_id }, visit) => {
  const goods = visit.of(catalogue).find(goods_id)
  return { ...campaignGoods(goods, visit, fissionKind), activity_num: goesLeft(visit, goods.id), config }
})

const { order } = superFissionApi
// The kind is spread in last, so it replaces whatever the client sent. A preview does not ask
// whether a go is left.
answer(order.preview, ({ type, data }, visit) =>
  preview({ type, data: { ...data, marketing_type: fissionKind } }, visit),
)
answer(order.create, (body, visit) => {
  const data = { ...(body.data as object), marketing_type: fissionKind }
  // Data without a `goods_id` is checked as goods 0.
  const goodsId = 'goods_id' in data ? Number(data.goods_id) : 0
  // This has to come before `create`, so that an order without a go left is never made.
  if (!goesLeft(visit, goodsId)) refuse('您暂未获得活动参与资格')
  return create({ ...body, data }, visit)
})
