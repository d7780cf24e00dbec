/*
 * Serves the goods side of group buying: the activity list, the product page, the rules and the
 * news on the home page. Activities are not stored; activitiesOf builds them anew from the
 * best-selling goods on each call, and the product page and the order replies look them up there.
 * An activity id is therefore a place in the current ranking, not a lasting key.
 */
import { groupRushApi } from '@/routes/plugins1/GroupRush/api'
import { link } from '../../../decoration/block'
import { answer, refuse, type Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { catalogue, type Goods } from '../../../stock/goods/goods'
import { campaignGoods, salePrice } from '../../../stock/goods/goodsReplies'
import { demoPeople, people } from '../../../stock/people/people'
import { latestPurchases } from '../../../stock/orders/purchases'

sample('/plugins1/GroupRush/index', {}, { title: '团购专区' })
sample('/plugins1/GroupRush/home', {}, { title: '团购抢购' })
// Activity 1 has index 0 and so carries the promoter's group, which matches the owner given here.
sample('/plugins1/GroupRush/productDetail', { activity_id: 1, group_owner_id: demoPeople.promoter.user_id })

const regions = ['杭州·西湖', '苏州·姑苏', '全国']

/** The best goods of the shop, each in an activity of its own; every other one has a group to look at. */
export function activitiesOf(visit: Visit) {
  // If the promoter is not found, no activity shows a group.
  const leader = visit.of(people).byId(demoPeople.promoter.user_id)
  // Sold-out goods go before the cut to 14, so they take up no places. Even indexes, that is ids
  // 1, 3, 5, carry the leader's group. The regions repeat in turn: index 4 gives 4 % 3 = 1, the
  // second one.
  return visit
    .of(catalogue)
    .search({ sort: 'sales' })
    .filter(({ state }) => state !== 'sold out')
    .slice(0, 14)
    .map((goods, index) => ({
      id: index + 1,
      activity_name: goods.name,
      ...(leader && index % 2 === 0
        ? { group_owner_id: leader.user_id, group_owner: { id: leader.user_id, nickname: leader.nickname } }
        : { group_owner_id: 0, group_owner: null }),
      region_name: regions[index % regions.length] ?? '',
      goods,
      top_text: '拼中返',
      bottom_text: `￥${priceText(reward(goods))}`,
    }))
}
/**
 * Five percent of the price, rounded to a whole cent: 1,299 gives 64.95 and so 65.
 */
const reward = ({ price }: Goods) => Math.round(price * 0.05)

// The full goods record is taken out of each activity and replaced by a picture and two prices, so
// the rest of it stays out of the list.
answer(groupRushApi.activities, (query, visit) => ({
  ...paged(
    activitiesOf(visit).map(({ goods, ...activity }) => ({
      ...activity,
      goods: {
        cover_pic: goods.gallery[0],
        price: priceText(salePrice(goods.price, visit.guest, 'GroupRush')),
        original_price: priceText(goods.price),
      },
    })),
    query,
  ),
  banner: [
    { pic_url: '/static/banner/group.svg', url: link('/plugins1/GroupRush/rule') },
    { pic_url: '/static/banner/tea.svg' },
  ],
}))

answer(groupRushApi.goods, ({ activity_id, group_owner_id }, visit) => {
  const { goods, region_name, top_text, bottom_text } =
    activitiesOf(visit).find(({ id }) => id === activity_id) ?? refuse('活动不存在')
  // The leader comes from the request, not from the activity, so a link to another member's group
  // shows that member. An unknown id gives null.
  const leader = visit.of(people).byId(group_owner_id)
  return {
    ...campaignGoods(goods, visit, 'GroupRush'),
    coupon_list: [],
    region_name,
    group_owner: leader ? { nickname: leader.nickname, avatar_url: leader.avatar_url } : null,
    top_text,
    bottom_text,
  }
})

answer(groupRushApi.rules, () => ({
  rules: [
    '<p>一、选择商品开团，或加入团长的团；每人可以参加多个团。</p>',
    '<p>二、到期人数满足即拼团成功，随后抽奖；未成团的订单原路退款。</p>',
    '<p>三、拼中的商品在48小时内发货，奖励发放到账户余额。</p>',
  ].join(''),
}))

answer(groupRushApi.home, (_, visit) => ({
  name: '团购抢购',
  news: latestPurchases(visit)
    .slice(0, 8)
    .map(({ buyer, goods }, id) => ({
      id,
      avatar_url: buyer.avatar_url,
      text: `${buyer.nickname} 刚刚拼中 ${goods[0]?.goods_name ?? ''}`,
    })),
}))
