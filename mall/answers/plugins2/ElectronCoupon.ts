import {
  electronCouponApi,
  ElectronCouponStatus,
  type ElectronCouponRow,
} from '@/routes/plugins2/ElectronCoupon/api'
import { answer, refuse, slice, type Mall, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { demoPeople, people } from '../../stock/people/people'
import { bills } from '../../stock/money/bills'

const { received, activated, redeemed, expired } = ElectronCouponStatus
const name = '电子券'

sample('/plugins2/ElectronCoupon/index', {}, { title: name })
sample('/plugins2/ElectronCoupon/index', { tabIndex: 1 })
sample('/plugins2/ElectronCoupon/gift', { id: 1, status: activated })

interface Kind {
  pic: string
  name: string
  is_give: 0 | 1
  rule: string
  /** What the activation of one costs, in cents. */
  fee: number
}

interface Holding {
  id: number
  kind: Kind
  userId: number
  isProper: boolean
  isExpired: boolean
  received: number
  active: number
  used: number
}

const tea: Kind = {
  pic: '/static/goods/teacup-cream.svg',
  name: '手冲茶饮券',
  is_give: 1,
  rule: '<p>激活后到店出示核销码，每张兑换一杯手冲茶饮。</p>',
  fee: 100,
}
const cake: Kind = {
  pic: '/static/goods/plate-rose.svg',
  name: '茶点拼盘券',
  is_give: 0,
  rule: '<p>仅限本人使用，每桌限用一张。</p>',
  fee: 0,
}

class ElectronCoupons {
  private readonly all: Holding[] = []

  constructor(private readonly mall: Mall) {
    const userId = demoPeople.shopper.user_id
    this.add({ id: 1, kind: tea, userId, received: 3, active: 2, used: 4 })
    this.add({ id: 2, kind: cake, userId, received: 2, active: 1, isProper: true })
    this.add({ id: 3, kind: tea, userId, received: 1, active: 1, isExpired: true })
  }

  private add(fields: Partial<Holding> & Pick<Holding, 'kind' | 'userId'>) {
    const none = { received: 0, active: 0, used: 0, isProper: false, isExpired: false }
    const holding: Holding = { id: fields.id ?? this.mall.nextId(), ...none, ...fields }
    this.all.push(holding)
    return holding
  }

  listed(userId: number, status: number) {
    const isIn = ({ isExpired, ...counts }: Holding) => {
      if (isExpired || status === expired) return isExpired && status === expired
      return { [received]: counts.received, [activated]: counts.active, [redeemed]: counts.used }[status]
    }
    return this.all.filter((holding) => holding.userId === userId && isIn(holding))
  }

  own(id: number | undefined, { user }: Visit) {
    const found = this.all.find((one) => one.id === id && one.userId === user.user_id)
    return found ?? refuse(`${name}不存在`)
  }

  activate(holding: Holding) {
    // Another phone may have paid for them.
    if (!holding.received) refuse(`没有待激活的${name}`)
    holding.active += holding.received
    holding.received = 0
  }

  give(holding: Holding, pile: 'received' | 'active', count: number, userId: number) {
    if (!holding.kind.is_give || holding.isExpired) refuse(`该${name}不可赠送`)
    if (!(count >= 1) || count > holding[pile]) refuse(`${name}数量不足`)
    holding[pile] -= count
    const { kind } = holding
    const [same] = this.all.filter((one) => one.kind === kind && one.userId === userId && !one.isExpired)
    const other = same ?? this.add({ kind, userId })
    other[pile] += count
  }
}

const electronCoupons = slice((mall) => new ElectronCoupons(mall))

function row(holding: Holding, visit: Visit): ElectronCouponRow {
  const { id, kind, userId, isProper } = holding
  const { nickname = '', avatar_url } = visit.of(people).byId(userId) ?? {}
  const user = { id: userId, nickname, avatar_url }
  const { fee: _, ...e_coupon } = kind
  return {
    id,
    e_coupon,
    is_proper: Number(isProper),
    properUser: isProper ? user : undefined,
    user,
    receive_amount: holding.received,
    active_amount: holding.active,
    used_amount: holding.used,
  }
}

answer(electronCouponApi.list, ({ status, ...page }, visit) => ({
  ...paged(
    visit
      .of(electronCoupons)
      .listed(visit.user.user_id, status)
      .map((holding) => row(holding, visit)),
    page,
  ),
  is_allow_deal: 1,
  customize_name: name,
}))

answer(electronCouponApi.detail, ({ id }, visit) => ({
  listItem: row(visit.of(electronCoupons).own(id, visit), visit),
  customize_name: name,
}))

answer(electronCouponApi.activate, ({ id }, visit) => {
  const book = visit.of(electronCoupons)
  const holding = book.own(id, visit)
  const cents = holding.kind.fee * holding.received
  if (!cents) {
    book.activate(holding)
    return null
  }
  const bill = visit.of(bills).open(visit.user.user_id, cents, () => book.activate(holding))
  return { trade: { trade_no: bill.no, trade_id: bill.id }, pay_money: priceText(cents) }
})

answer(electronCouponApi.give, ({ id, status, user_id, amount }, visit) => {
  const book = visit.of(electronCoupons)
  const receiver = visit.of(people).byId(Number(user_id)) ?? refuse('用户不存在')
  if (receiver === visit.user) refuse('不能赠送给自己')
  const pile = status === received ? 'received' : 'active'
  book.give(book.own(id, visit), pile, Number(amount), receiver.user_id)
  visit.msg = '赠送成功'
  return null
})

answer(electronCouponApi.code, ({ id }, visit) => {
  const holding = visit.of(electronCoupons).own(id, visit)
  if (!holding.active) refuse(`没有已激活的${name}`)
  return { code: `EC${String(holding.id).padStart(6, '0')}${holding.used + 1}` }
})
