/*
 * Runs group buying in five levels, where each paid order for goods of a level becomes a group of
 * its own. Groups are not stored: `groupsOf` works out members, status and award afresh from the
 * time since payment, so they fill up as the visit's clock moves on. The totals, the lists, the
 * member tree and the award log all start from its result, mostly through `inState`. The id of a
 * group is the id of its order.
 */
import { starGroupApi, type StarRankStatus, type StarTreeNode } from '@/routes/customAddons3/StarGroup/api'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { briefGoodsRow } from '../../stock/goods/goodsReplies'
import { catalogue } from '../../stock/goods/goods'
import { orders } from '../../stock/orders/orders'

sample('/customAddons3/StarGroup/activityCenter', {}, { title: '星级拼团' })
sample('/customAddons3/StarGroup/inProgress', { rank_id: 4, status: 'ing' })
sample('/customAddons3/StarGroup/inProgress', { rank_id: 3, status: 'success' })

const stars = ['一星', '二星', '三星', '四星', '五星']
/**
 * The size is also the shape of the member tree: the user, two below, and four below those. The
 * tree code assumes seven, and the rules text states it.
 */
const groupSize = 7

answer(starGroupApi.banners, () => [
  {
    pic_path: '/static/banner/group.svg',
    pic_link: { params: { route: '/customAddons3/StarGroup/starGroup' } },
  },
  { pic_path: '/static/banner/tea.svg' },
])

/**
 * The position in `stars` sets both the category searched and the level number, so the first star
 * is category 1 and level 1. Reordering the stars would move their goods.
 */
const levelsOf = (visit: Visit) =>
  stars.map((star, index) => ({
    title: `${star}拼团`,
    goods: visit.of(catalogue).search({ categoryId: index + 1, sort: 'sales' }),
  }))

answer(starGroupApi.levels, (_, visit) =>
  levelsOf(visit).map(({ title, goods }, index) => ({
    title,
    level: index + 1,
    goods_list: goods.map(briefGoodsRow),
  })),
)

answer(starGroupApi.rules, () =>
  [
    '<p>一、购买任意星级的商品即可入团，满7人成团。</p>',
    '<p>二、成团后奖励发放到账户，并扣除平台服务费。</p>',
  ].join(''),
)

/** What was paid for goods of a level enters a group after an hour; from then on somebody joins every day. */
function groupsOf(visit: Visit) {
  const levels = levelsOf(visit)
  const bought = visit.of(orders).paidBy(visit.user.user_id)
  return bought.flatMap(({ id, paidAt, price }) => {
    const [line] = price.lines
    // Only the first line of an order counts, and the first level that holds its goods wins.
    const level = levels.find(({ goods }) => goods.some((one) => one.id === line?.goodsId))
    // An order that has no line, a price of 0 or goods outside the levels makes no group.
    if (!line?.price || !level) return []
    const days = (visit.now - paidAt) / dayMs
    // The payer is the first member and each full day adds one: 3.5 days give 4 members, and after
    // 6 days the group stays at 7.
    const members = Math.min(groupSize, 1 + Math.floor(days))
    // An hour is 1/24 of a day. The test for the first hour comes first, because the member count
    // is already 1 then and would pass for a group in progress.
    const status: StarRankStatus = days < 1 / 24 ? 'wait' : members < groupSize ? 'ing' : 'success'
    // A tenth of the price, in cents; the fee is then a tenth of the award. A line of 19800 gives
    // 1980 and a fee of 198, so 1782 is left.
    const award = Math.round(line.price * 0.1)
    // `formedAt` lies six days after payment, the moment the seventh member joins. For a group
    // still filling up it is in the future, so it is meaningful only for formed ones.
    return {
      id,
      status,
      members,
      title: level.title,
      goods: { pic_url: line.picture, goods_name: line.name, goods_price: priceText(line.price) },
      award,
      fee: Math.round(award * 0.1),
      formedAt: paidAt + (groupSize - 1) * dayMs,
    }
  })
}
type Group = ReturnType<typeof groupsOf>[number]

const inState = (visit: Visit, status: string) => groupsOf(visit).filter((group) => group.status === status)
const sum = (groups: Group[], cents: (group: Group) => number) =>
  priceText(groups.reduce((total, group) => total + cents(group), 0))

answer(starGroupApi.userData, (_, visit) => {
  const formed = inState(visit, 'success')
  // Money comes from formed groups only. Groups in their first hour appear in neither count, as
  // `wait_num` takes those in progress.
  return {
    total_award: sum(formed, ({ award }) => award),
    sub_award: sum(formed, ({ fee }) => fee),
    site_award: sum(formed, ({ award, fee }) => award - fee),
    wait_num: inState(visit, 'ing').length,
    success_num: formed.length,
  }
})

answer(starGroupApi.groups, ({ status, ...page }, visit) => {
  const rows = inState(visit, status).map(({ id, title, members, goods }) => ({
    rank: {
      rank_id: id,
      title,
      level_num: status === 'success' ? 1 : 0,
      rank_ratio: Math.round((members / groupSize) * 100),
      rank_num: members,
    },
    goods,
  }))
  return paged(rows, page)
})

answer(starGroupApi.group, ({ rank_id }, visit) => {
  const found = groupsOf(visit).find(({ id }) => id === rank_id) ?? refuse('拼团不存在')
  const { user_id: id, avatar_url } = visit.user
  // The user is one of the members, so one fewer is made up here, with ids from 31 on: 4 members
  // give 31, 32 and 33.
  const others = Array.from({ length: found.members - 1 }, (_, index) => ({
    id: index + 31,
    avatar_url: `/static/avatar/${index + 31}.svg`,
  }))
  const below = others.slice(2)
  // The first two others stand directly below the user and the rest follow in pairs: 33 and 34
  // under 31, 35 and 36 under 32. Both nodes are always built, so in a small group a node may have
  // no user.
  const middle = [0, 1].map((place): StarTreeNode => {
    const children = below.filter((_, at) => Math.floor(at / 2) === place)
    return { user: others[place], children: children.map((user) => ({ user })) }
  })
  const isFormed = found.status === 'success'
  return {
    rank_info: {
      title: found.title,
      goods: found.goods,
      rank_num: groupSize,
      rank_text: `还差${groupSize - found.members}人成团`,
      is_success: isFormed ? 1 : 0,
    },
    list: { user: { id, avatar_url }, children: middle },
    user_num: isFormed ? { [id]: { level_num: 1 } } : {},
    award_info: { success_money: priceText(found.award), sub_money: priceText(found.fee) },
    page_count: 1,
  }
})

answer(starGroupApi.awards, ({ date, ...page }, visit) => {
  // Without dates the bounds are open: every text sorts from '' on, and '9' sorts after years that
  // begin with a lower digit.
  const [from = '', to = '9'] = date ? date.split(',') : []
  // The filter comes after the mapping because it compares the formatted date, cut to its first
  // ten characters so that the last day is included.
  const rows = inState(visit, 'success')
    .map(({ title, goods, award, fee, formedAt }) => ({
      title,
      goods,
      success_money: priceText(award),
      sub_money: priceText(fee),
      money: priceText(award - fee),
      success_date: timeText(formedAt),
    }))
    .filter(({ success_date }) => success_date.slice(0, 10) >= from && success_date.slice(0, 10) <= to)
  return paged(rows, page)
})
