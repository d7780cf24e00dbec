/*
 * Answers the bargain pages: the hall, the goods, one bargain and its helpers, the member's own
 * list, the popup of won bargains and the checkout. The bargains store holds the state, and the
 * answers here turn its cents and milliseconds into what the pages show. A bargain is started for
 * one sku, cut by visitors and, once won, paid through the common order creation, which gives it
 * its order id. The pages know an activity by an id made from the goods' id, and it is turned back
 * into the goods' id when it comes in.
 */
import { ActivityState, bargainApi } from '@/editions/bargain/api'
import { popupApi } from '@/decorate/popups/api'
import { checkoutOf } from '@/modules/orderKinds'
import { ownBargainsApi } from '@/routes/plugins/bargain/api'
import { BargainFilter } from '@/utils/api/records/bargain'
import { bargainHome } from '../../decoration/bargainHome'
import { link } from '../../decoration/block'
import { answer, type Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { campaignId, goodsOfCampaign } from '../../stock/campaigns/campaignIds'
import { activityOf, bargains } from '../../stock/campaigns/bargains'
import { catalogue, type Goods } from '../../stock/goods/goods'
import { goodsRecord, salePrice } from '../../stock/goods/goodsReplies'
import { people } from '../../stock/people/people'
import { create } from '../trade'

sample('/plugins/bargain/index', {}, { title: '砍价' })
sample('/customAddons2/bargain/index', {}, { title: '砍价大厅' })
sample('/plugins/bargain/goodsDetail', { active_id: campaignId(3) })
sample('/plugins/bargain/bargain', { bargain_order_id: 65, active_id: campaignId(3) })
sample('/plugins/bargain/bargain', { bargain_order_id: 65, active_id: campaignId(3) }, { as: 'promoter' })

/**
 * Worked out from the goods' own price. A bargain already begun takes its lowest price from the
 * store instead, through pricesOf.
 */
const lowest = ({ price }: Goods) => priceText(salePrice(price, undefined, 'Bargain'))
const minutesAgo = (visit: Visit, minutes: number) => timeText(visit.now - minutes * 60_000)

// The decoration goes out as JSON text inside the reply, not as a nested object.
answer(bargainApi.home, (_, visit) => ({ content: JSON.stringify(bargainHome(visit)) }))

answer(bargainApi.getBannerList, () => [
  { pic_path: '/static/banner/fruit-hall.svg', pic_link: { params: link('/plugins/bargain/index') } },
  { pic_path: '/static/banner/tea-hall.svg', pic_link: { params: link('/plugins/bargain/myActive') } },
])

answer(bargainApi.getActiveList, ({ active_status, ...page }, visit) => {
  const wanted = active_status
  // Sold-out goods drop out whatever the status of their activity. The cover is the second gallery
  // picture, or the first where there is no second.
  const activities = visit
    .of(catalogue)
    .search({ sort: 'sales' })
    .filter(({ state }) => state !== 'sold out')
    .map((goods) => ({
      id: campaignId(goods.id),
      cover_pic: goods.gallery[1] ?? goods.gallery[0],
      title: goods.name,
      active_status: activityOf(goods, visit.now).status,
      stock: goodsRecord(goods, visit).stock,
      min_price: lowest(goods),
      price: priceText(goods.price),
      introduction: goods.story.map((text) => `<p>${text}</p>`).join(''),
    }))
  // The status depends on the time of the visit and is known only once the rows are built, so the
  // filter follows the mapping. It has to come before paging, or pages would be cut from
  // activities nobody asked for.
  return paged(
    activities.filter((one) => wanted === ActivityState.any || one.active_status === wanted),
    page,
  )
})

answer(bargainApi.getDynamicsList, (_, visit) => {
  const best = visit.of(catalogue).search({ sort: 'sales' }).slice(0, 8)
  const names = ['青青', '木木', '阿川', '小鹿', '南风', '一禾', '晚晴', '知夏']
  // The slice relies on timeText beginning with a ten-character date and a space, which leaves
  // hours and minutes at positions 11 to 15. The entries lie seven minutes apart: 2, 9, 16 and so
  // on, up to 51 minutes ago for the eighth.
  return best.map(({ name }, index) => ({
    user: { nickname: names[index] ?? '', avatar_url: `/static/avatar/${index + 31}.svg` },
    goods_name: name,
    created_at: minutesAgo(visit, index * 7 + 2).slice(11, 16),
  }))
})

answer(bargainApi.goods, ({ active_id }, visit) => {
  const goods = visit.of(catalogue).find(goodsOfCampaign(active_id))
  const { status, start_time, end_time } = activityOf(goods, visit.now)
  // The visitor's own bargain on these goods. Where there is none, the reply carries 0 as
  // bargain_order_id.
  const own = visit.of(bargains).running(visit.guest?.user_id, goods.id)
  const record = goodsRecord(goods, visit)
  // The common goods record is spread first so that the fields after it win. Member prices are
  // blanked on the goods and on each sku, coupons are emptied, and id becomes the activity's,
  // which is why the goods' own id goes out as goods_id.
  return {
    ...record,
    attr: record.attr.map((sku) => ({ ...sku, member_price: undefined })),
    member_price: undefined,
    is_specified_level: 0,
    coupon_list: [],
    every_num: 1,
    id: active_id,
    goods_id: goods.id,
    bargain_active_status: status,
    start_time,
    end_time,
    min_price: lowest(goods),
    participant: goods.sold,
    rules: [
      '<p>一、选择商品发起砍价，并邀请好友帮忙；每位好友可帮砍一次。</p>',
      '<p>二、24小时内砍到最低价即可购买，逾期砍价失败。</p>',
    ].join(''),
    bargain_order_id: own?.id ?? 0,
  }
})

answer(bargainApi.start, ({ active_id, attr_id }, visit) => ({
  bargain_order_id: visit.of(bargains).start(visit.user, goodsOfCampaign(active_id), attr_id).id,
}))

/**
 * Derived from what the store returns, so it follows the store's type by itself.
 */
type Bargain = ReturnType<typeof theirs>[number]
const theirs = (visit: Visit) => visit.of(bargains).ofUser(visit.user.user_id)

/** What lists and the bargain's own page say alike. */
function shown(bargain: Bargain, visit: Visit) {
  const all = visit.of(bargains)
  const { lowest: min, cut, left } = all.pricesOf(bargain)
  const { name } = visit.of(catalogue).find(bargain.goodsId)
  // Two prices leave as text, but reset_price leaves as a number: 1250 cents become 12.5. The end
  // is cut from milliseconds to whole seconds.
  return {
    cover_pic: visit.of(catalogue).sku(bargain.goodsId, bargain.attrId).picture,
    goods_name: name,
    min_price: priceText(min),
    bargain_price: priceText(cut),
    reset_price: left / 100,
    finish_time_at: Math.floor(all.endsAt(bargain) / 1000),
  }
}

answer(bargainApi.bargain, ({ bargain_order_id }, visit) => {
  const all = visit.of(bargains)
  // Looked up by its id alone and not through the visitor, because invited friends open the same
  // page as the owner.
  const bargain = all.find(bargain_order_id)
  const owner = visit.of(people).byId(bargain.userId)
  const sku = visit.of(catalogue).sku(bargain.goodsId, bargain.attrId)
  // Undefined for a visitor without an account, so is_owner and is_helped both come out as 0.
  const myId = visit.guest?.user_id
  return {
    ...shown(bargain, visit),
    user: { nickname: owner?.nickname ?? '', avatar_url: owner?.avatar_url ?? '' },
    is_owner: bargain.userId === myId ? 1 : 0,
    is_helped: bargain.cuts.some(({ by }) => by.user_id === myId) ? 1 : 0,
    goods_id: bargain.goodsId,
    attr_id: bargain.attrId,
    attr: sku.label,
    price: priceText(sku.price),
    order_id: all.orderOf(bargain)?.id ?? 0,
    helpers: bargain.cuts.map(({ by: { nickname, avatar_url }, cents, at }) => ({
      nickname,
      avatar_url,
      money: priceText(cents),
      created_at: Math.floor(at / 1000),
    })),
  }
})

answer(bargainApi.cut, ({ bargain_order_id }, visit) => {
  const all = visit.of(bargains)
  // Anyone who signs in can cut here, not just the owner: the bargain is found by id and the
  // helper is passed along. What cut returns is in cents.
  return { money: priceText(all.cut(all.find(bargain_order_id), visit.user)) }
})

answer(ownBargainsApi.bargainList, ({ order_status, ...page }, visit) => {
  const all = visit.of(bargains)
  // Compares two booleans. The running filter keeps bargains that still run, and any other value
  // keeps those that don't, so no value gives both kinds at once.
  const isWanted = (bargain: Bargain) => all.isRunning(bargain) === (order_status === BargainFilter.running)
  const rows = theirs(visit)
    .filter(isWanted)
    .map((bargain) => {
      const goods = visit.of(catalogue).find(bargain.goodsId)
      // status speaks of the goods' activity at this moment and not of the bargain, so a bargain
      // can be over while its status is 1.
      return {
        ...shown(bargain, visit),
        bargain_order_id: bargain.id,
        bargain_active_id: campaignId(goods.id),
        order_status: all.orderOf(bargain) ? 1 : 0,
        status: activityOf(goods, visit.now).status === ActivityState.running ? 1 : 0,
      }
    })
  return paged(rows, page)
})

answer(popupApi.wonBargains, ({ show_times = 1 }, visit) =>
  visit
    .of(bargains)
    .tellWon(visit.user.user_id, show_times)
    .map((bargain) => {
      // Taken from the same function as the lists, so the popup can't name another price than they
      // do.
      const { goods_name, cover_pic, min_price } = shown(bargain, visit)
      const bargain_active_id = campaignId(bargain.goodsId)
      return { id: bargain.id, bargain_active_id, goods_name, cover_pic, min_price }
    }),
)

// The won bargain is fetched before the order is created, so a failure there leaves no order
// behind. marketing_type is written after the sent data and so overrides whatever the body says.
// The order's id exists only after creation, which is why it is noted on the bargain last. A body
// without data gives NaN as the bargain's id.
answer(checkoutOf('bargain').create({}), (body, visit) => {
  const { data } = body as { data?: Record<string, unknown> }
  const bargain = visit.of(bargains).won(visit.user, Number(data?.bargain_order_id))
  const made = create({ ...body, data: { ...data, marketing_type: 'Bargain' } }, visit)
  bargain.orderId = made.order_id
  return made
})
