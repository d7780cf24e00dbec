import { farmApi, FarmTreeStatus } from '@/routes/customAddons/Farm/api'
import { answer, refuse, type Visit } from '../../../engine'
import { dayText, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { farms, isRipe, levelOf, progressOf, treeKinds, type Tree } from '../../../stock/campaigns/farms'
import { orderTexts } from '../../../stock/orders/orderReplies'
import { orders } from '../../../stock/orders/orders'

sample('/customAddons/Farm/index', {}, { title: '农场' })
sample('/customAddons/Farm/index', {}, { as: 'promoter' })
sample('/customAddons/Farm/index', {}, { as: 'newcomer' })
sample('/customAddons/Farm/index', { type: 'friend', friend_id: 201 })
sample('/customAddons/Farm/conversion_list', {}, { as: 'promoter' })

const { tree, friend, combine } = farmApi

function statusOf(own: Tree | undefined, userId: number, visit: Visit) {
  if (!own) return FarmTreeStatus.none
  if (!isRipe(own)) return FarmTreeStatus.growing
  return visit.of(farms).exchangeOf(own, userId) ? FarmTreeStatus.harvested : FarmTreeStatus.ripe
}

const plantersOf = ({ planters }: Tree, visit: Visit) =>
  planters.map(({ userId }) => ({ avatar_url: visit.of(farms).personOf(userId).avatar_url }))

function treeRecord(own: Tree, userId: number, visit: Visit) {
  const progress = progressOf(own)
  const status = statusOf(own, userId, visit)
  const messages: Record<number, string | undefined> = {
    [FarmTreeStatus.ripe]: '水果成熟了，快去兑换吧',
    [FarmTreeStatus.harvested]: '水果已经兑换，再种一棵吧',
  }
  return {
    status,
    level: levelOf(own),
    radio: progress,
    radio_msg: messages[status] ?? `已完成${progress}%，继续加油`,
    sunshine: visit.of(farms).holds(userId),
    combine_user_list: plantersOf(own, visit),
  }
}

const presentTree = (userId: number, visit: Visit) => visit.of(farms).treesOf(userId)[0]
const ownTree = (visit: Visit) => presentTree(visit.user.user_id, visit) ?? refuse('您还没有种树')

answer(tree.check, (_, visit) => {
  const { user_id } = visit.user
  return { status: statusOf(presentTree(user_id, visit), user_id, visit) }
})
answer(tree.info, (_, visit) => treeRecord(ownTree(visit), visit.user.user_id, visit))
answer(tree.collect, (_, visit) => {
  const change_level_list = visit.of(farms).give(visit.user.user_id)
  return change_level_list.length ? { change_level_list } : null
})
answer(tree.kinds, () => treeKinds.map(({ id, name }) => ({ id, name })))
answer(tree.plant, ({ id }, visit) => {
  visit.of(farms).plant(visit.user.user_id, id)
  return null
})

// --- the fruit ---

answer(tree.fruit, (_, visit) => {
  const own = ownTree(visit)
  if (statusOf(own, visit.user.user_id, visit) !== FarmTreeStatus.ripe) refuse('暂无可兑换的水果')
  return { attr_id: visit.of(farms).goodsOf(own).skus[0]?.id ?? 0, user_tree_id: own.id }
})
const statusTexts: Record<number, string> = orderTexts.order_status_text
answer(farmApi.orders, (page, visit) => {
  const { user_id } = visit.user
  const ripe = visit.of(farms).treesOf(user_id).filter(isRipe)
  const rows = ripe.map((one) => {
    const { id, name, gallery } = visit.of(farms).goodsOf(one)
    const order = visit.of(farms).exchangeOf(one, user_id)
    const status = order && visit.of(orders).statusOf(order)
    return {
      goods: { goods_id: id, goods_name: name, pic_url: gallery[0] ?? '' },
      tree_time: dayText(one.planters[0]?.since ?? 0),
      order_status: status === undefined ? '待兑换' : (statusTexts[status] ?? ''),
      is_send: order ? 1 : 0,
      ...(order && { order_id: order.id }),
    }
  })
  return paged(rows, page)
})

// --- friends ---

answer(friend.home, ({ user_id }, visit) => {
  const friendId = user_id
  const theirs = presentTree(friendId, visit) ?? refuse('好友还没有种树')
  visit.of(farms).visits.push({ from: visit.user.user_id, to: friendId })
  return { ...treeRecord(theirs, friendId, visit), nickname: visit.of(farms).personOf(friendId).nickname }
})
const sunshineForFriend = 50
answer(friend.bind, ({ friend_user_id }, visit) => {
  const { user_id } = visit.user
  const sharerId = friend_user_id
  const isNew = !visit
    .of(farms)
    .friendsOf(user_id)
    .some(({ id }) => id === sharerId)
  visit.of(farms).befriend(user_id, sharerId)
  if (isNew) visit.of(farms).earn(sharerId, '邀请好友', sunshineForFriend, visit.user.nickname)
  return null
})
answer(friend.lists, (page, visit) => {
  const { user_id } = visit.user
  const farm = visit.of(farms)
  const count = (from: number, to: number) =>
    farm.visits.filter((one) => one.from === from && one.to === to).length
  const friends = farm.friendsOf(user_id)
  const rows = friends.map(({ id }) => {
    const theirs = presentTree(id, visit)
    return {
      user_id: id,
      ...farm.personOf(id),
      id: theirs?.id ?? 0,
      ...(theirs && { tree_name: theirs.kind.name, combine_user_list: plantersOf(theirs, visit) }),
      is_combine: theirs?.planters.length ?? 0,
      help_me_count: count(id, user_id),
      help_her_count: count(user_id, id),
    }
  })
  const help_collect_count = rows.reduce((sum, { help_me_count }) => sum + help_me_count, 0)
  return { ...paged(rows, page), count: friends.length, help_collect_count }
})
answer(friend.info, (_, visit) => {
  const { user_id } = visit.user
  const today = dayText(visit.now)
  const friends = visit.of(farms).friendsOf(user_id)
  return {
    count: friends.length,
    today_sum: friends.filter(({ at }) => dayText(at) === today).length * sunshineForFriend,
    first_invite: sunshineForFriend,
  }
})

// --- one tree, several planters ---

answer(tree.invite, (_, visit) => {
  const own = ownTree(visit)
  const { nickname, avatar_url } = visit.user
  return {
    nickname,
    avatar_url,
    invite_msg: '一起收集阳光，一起收获水果',
    user_tree_id: own.id,
    tree_name: own.kind.name,
  }
})
answer(combine.do, ({ user_tree_id }, visit) => {
  visit.of(farms).join(visit.user.user_id, user_tree_id)
  return null
})
answer(combine.lists, (page, visit) =>
  paged(
    ownTree(visit).planters.map(({ userId, sunshine, since }) => ({
      user_id: userId,
      ...visit.of(farms).personOf(userId),
      created_at: dayText(since),
      total_sunshine: sunshine,
    })),
    page,
  ),
)

// --- the sunshine ---

answer(farmApi.ranking, (page, visit) => {
  const farm = visit.of(farms)
  const totals = new Map<number, number>()
  for (const { userId, sunshine } of farm.trees.flatMap(({ planters }) => planters))
    totals.set(userId, (totals.get(userId) ?? 0) + sunshine)
  const rows = [...totals]
    .sort(([, one], [, other]) => other - one)
    .map(([user_id, total_sunshine], index) => ({
      total_sunshine,
      ranking: index + 1,
      ...farm.personOf(user_id),
    }))
  return paged(rows, page)
})
answer(farmApi.records, (page, visit) => {
  const own = visit.of(farms).records.filter(({ userId }) => userId === visit.user.user_id)
  return paged(
    own.map(({ from, desc, change, at }) => ({
      from_type_name: from,
      desc,
      created_at: timeText(at),
      change_num: change > 0 ? `+${change}` : String(change),
    })),
    page,
  )
})
