/*
 * Grows fruit trees on sunshine: people earn it into a balance of their own, `give` moves the
 * whole balance to their newest tree, and a ripe tree is exchanged for goods through an ordinary
 * order. Level, progress and ripeness follow from the sum of what all planters gave, and whether a
 * tree is exchanged is looked up among the orders. A planter is free for another tree only after
 * that exchange. The slice at the end seeds trees, friends and sunshine, in an order that has to
 * respect this rule.
 */
import { refuse, slice, type Mall } from '../../engine'
import { dayMs, dayText } from '../../engine/format'
import { catalogue } from '../goods/goods'
import { orders } from '../orders/orders'
import { addresses } from '../people/addresses'
import { demoPeople, members, people } from '../people/people'

/** What grows in the farms, and the goods that their fruit is exchanged for. */
export const treeKinds = [
  { id: 1, name: '赣南脐橙树', goods: '赣南脐橙 现摘礼盒' },
  { id: 2, name: '高山油茶树', goods: '冷榨山茶油 500ml' },
  { id: 3, name: '奶油草莓苗', goods: '草莓果酱 低糖熬煮' },
] as const
type TreeKind = (typeof treeKinds)[number]

/** The sunshine with which a tree reaches each level, and at last bears fruit. */
const levelsAt = [0, 100, 250, 450, 700]
/**
 * Also the end of the last level, which runs from 700. A tree may go beyond it with its last gift,
 * but then takes no more.
 */
const ripeAt = 1000

interface Planting {
  userId: number
  sunshine: number
  since: number
}
export interface Tree {
  id: number
  kind: TreeKind
  planters: Planting[]
}
interface SunshineRecord {
  userId: number
  from: string
  desc: string
  change: number
  at: number
}

export const sunshineOf = ({ planters }: Tree) => planters.reduce((sum, { sunshine }) => sum + sunshine, 0)
/**
 * Counts the thresholds reached, so levels run from 1 to 5: 0 gives 1, and 250 gives 3.
 */
export const levelOf = (tree: Tree) => levelsAt.filter((from) => sunshineOf(tree) >= from).length
export const isRipe = (tree: Tree) => sunshineOf(tree) >= ripeAt

/** Per cent of the way to the next level, or to the fruit. */
export function progressOf(tree: Tree) {
  const level = levelOf(tree)
  const from = levelsAt[level - 1] ?? 0
  // The last level has no next threshold and ends at the fruit. Example: 120 is at level 2, from
  // 100 to 250, and 20 of 150 gives 13.3; multiplying by 1000 and dividing by 10 keeps that one
  // decimal.
  const to = levelsAt[level] ?? ripeAt
  return Math.min(100, Math.round(((sunshineOf(tree) - from) / (to - from)) * 1000) / 10)
}

export class Farms {
  /**
   * Oldest first, and nothing is taken out: `plant` numbers a tree by the length, and `treesOf`
   * relies on the order.
   */
  readonly trees: Tree[] = []
  readonly records: SunshineRecord[] = []
  /**
   * Sunshine earned but not yet given to a tree, by user.
   */
  private readonly held = new Map<number, number>()
  private readonly friendships: { between: readonly [number, number]; at: number }[] = []
  readonly visits: { from: number; to: number }[] = []

  constructor(private readonly mall: Mall) {}

  holds = (userId: number) => this.held.get(userId) ?? 0

  /** All that somebody has planted, the newest first. */
  treesOf(userId: number) {
    return this.trees
      .filter(({ planters }) => planters.some((planter) => planter.userId === userId))
      .reverse()
  }

  plant(userId: number, kindId: number, at = this.mall.now()) {
    const kind = treeKinds.find(({ id }) => id === kindId) ?? refuse('请选择果树')
    this.checkFree(userId)
    const tree: Tree = { id: this.trees.length + 1, kind, planters: [{ userId, sunshine: 0, since: at }] }
    this.trees.push(tree)
    return tree
  }

  join(userId: number, treeId: number) {
    const tree = this.trees.find(({ id }) => id === treeId) ?? refuse('果树不存在')
    if (tree.planters.some((planter) => planter.userId === userId)) refuse('您已经在种这棵果树了')
    if (isRipe(tree)) refuse('这棵果树已经成熟')
    this.checkFree(userId)
    tree.planters.push({ userId, sunshine: 0, since: this.mall.now() })
  }

  /** One tree at a time. */
  private checkFree(userId: number) {
    // Looking at the newest is enough, as the ones before had to be exchanged first. A ripe tree
    // still blocks until then, and so does one whose exchange order was cancelled.
    const [present] = this.treesOf(userId)
    if (present && !this.exchangeOf(present, userId)) refuse('您已有正在种植的果树')
  }

  goodsOf({ kind }: Tree) {
    // Matched by name, so the names in `treeKinds` have to equal those in the catalogue to the
    // letter.
    return this.mall.of(catalogue).all.find(({ name }) => name === kind.goods) ?? refuse('商品已下架')
  }

  /** The order that a planter has made of their fruit. */
  exchangeOf(tree: Tree, userId: number) {
    // Keeps apart two trees of the same kind, whose orders are for the same goods: an order from
    // before somebody joined this tree belongs to an earlier one.
    const since = tree.planters.find((planter) => planter.userId === userId)?.since ?? 0
    const goods = this.goodsOf(tree)
    return this.mall
      .of(orders)
      .ofUser(userId)
      .find(
        ({ marketingType, price, createdAt, cancelledAt }) =>
          marketingType === 'Farm' &&
          price.lines[0]?.goodsId === goods.id &&
          createdAt >= since &&
          !cancelledAt,
      )
  }

  /** Sunshine comes with a sign, and goes to the tree with another. */
  private note(userId: number, from: string, change: number, desc: string, at = this.mall.now()) {
    this.records.unshift({ userId, from, desc, change, at })
  }

  earn(userId: number, from: string, sunshine: number, desc = '完成任务奖励', at?: number) {
    this.held.set(userId, this.holds(userId) + sunshine)
    this.note(userId, from, sunshine, desc, at)
  }

  hasEarnedToday(userId: number, from: string) {
    const today = dayText(this.mall.now())
    return this.records.some(
      (record) => record.userId === userId && record.from === from && dayText(record.at) === today,
    )
  }

  earnOnce(userId: number, from: string, sunshine: number) {
    // Has to come before `earn`, which writes the very record that this looks for.
    if (this.hasEarnedToday(userId, from)) refuse('今天已经领取过了')
    this.earn(userId, from, sunshine)
  }

  /** Gives a tree all that its planter holds; answers the levels that it has risen to. */
  give(userId: number) {
    const [tree = refuse('您还没有种树')] = this.treesOf(userId)
    const sunshine = this.holds(userId)
    if (!sunshine) refuse('暂无可收集的阳光')
    if (isRipe(tree)) refuse('水果已经成熟，快去兑换吧')
    // Taken before the sunshine is added, as the answer is the difference. From 90 with 200 held,
    // the tree reaches 290 and goes from level 1 to 3, which gives two steps: 1 to 2, and 2 to 3.
    // Without a rise the list is empty.
    const before = levelOf(tree)
    const planter = tree.planters.find((one) => one.userId === userId)
    if (planter) planter.sunshine += sunshine
    this.held.set(userId, 0)
    this.note(userId, '浇灌果树', -sunshine, tree.kind.name)
    return Array.from({ length: levelOf(tree) - before }, (_, index) => ({
      before_level: before + index,
      after_level: before + index + 1,
    }))
  }

  friendsOf(userId: number) {
    return this.friendships
      .filter(({ between }) => between.includes(userId))
      .map(({ between: [one, other], at }) => ({ id: one === userId ? other : one, at }))
  }

  befriend(userId: number, friendId: number, at = this.mall.now()) {
    if (userId === friendId) refuse('不能添加自己为好友')
    // Friendship has no direction, so a pair already known the other way round isn't added again.
    if (this.friendsOf(userId).some(({ id }) => id === friendId)) return
    this.friendships.push({ between: [userId, friendId], at })
  }

  personOf(userId: number) {
    const { nickname = '', avatar_url = '' } = this.mall.of(people).known(userId) ?? {}
    return { nickname, avatar_url }
  }
}

/** What a tree has got from this many planters so that it stands at `sunshine`. */
function grow(tree: Tree, planterIds: readonly number[], sunshine: number) {
  const [{ since } = { since: 0 }] = tree.planters
  // The first planter gets what the division leaves over, so that the sum is exact: 90 among four
  // gives 24, 22, 22 and 22.
  const share = Math.floor(sunshine / planterIds.length)
  tree.planters = planterIds.map((userId, index) => ({
    userId,
    sunshine: index ? share : sunshine - share * (planterIds.length - 1),
    since: since + index * dayMs,
  }))
}

export const farms = slice((mall) => {
  const farm = new Farms(mall)
  const now = mall.now()
  const { shopper, promoter } = demoPeople
  const ids = members.map(({ id }) => id)

  // Some plant a tree of their own, some the shopper's, and some none.
  const helpers = ids.filter((_, index) => index % 4 === 3)
  for (const [index, userId] of ids.entries()) {
    farm.befriend(shopper.user_id, userId, now - (index + 2) * dayMs)
    if (index % 3 === 0) farm.visits.push({ from: userId, to: shopper.user_id })
    // Of every four members the first two go on to plant, the third has no tree, and the fourth is
    // among the `helpers`.
    if (index % 4 > 1) continue
    const tree = farm.plant(userId, (index % treeKinds.length) + 1, now - (30 - index) * dayMs)
    grow(tree, [userId], 60 + index * 35)
  }

  // The shopper had fruit before, and is about to rise by two levels.
  const first = farm.plant(shopper.user_id, 2, now - 90 * dayMs)
  // This tree must be ripe and exchanged before the shopper's next `plant`, which would otherwise
  // be refused. The order is moved back to 50 days ago, which is still after the planting 90 days
  // ago, so `exchangeOf` finds it.
  grow(first, [shopper.user_id], ripeAt)
  const buyer = mall.of(people).byId(shopper.user_id)
  if (buyer) {
    const [address] = mall.of(addresses).of(buyer.user_id)
    const goods_id = farm.goodsOf(first).id
    const data = { goods_id, num: 1, address_id: address?.id, marketing_type: 'Farm' }
    const { order } = mall.of(orders).create(buyer, data, 'buy_now')
    const at = now - 50 * dayMs
    const past = { createdAt: at, paidAt: at, receivedAt: at + 3 * dayMs, commentedAt: at + 4 * dayMs }
    Object.assign(order, past, { isExample: true })
  }
  const present = farm.plant(shopper.user_id, 1, now - 12 * dayMs)
  // 90 is just below level 2. The 20 and 180 earned next lift the tree to 290, which is level 3,
  // as soon as they are given.
  grow(present, [shopper.user_id, ...helpers], 90)
  farm.earn(shopper.user_id, '每日签到', 20, '连续签到奖励', now - 2 * dayMs)
  farm.earn(shopper.user_id, '好友助力', 180, '好友来访赠送', now - dayMs)

  // Ripe but not exchanged, so that this account can still make the order for its fruit.
  grow(farm.plant(promoter.user_id, 1, now - 40 * dayMs), [promoter.user_id], ripeAt)
  return farm
})
