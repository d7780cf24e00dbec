import { refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs } from '../../engine/format'
import { demoPeople } from '../people/people'
import { receiverOf } from '../people/callers'
import { commissionOf, perCent, teamOrders } from '../people/teamOrders'
import { wallet } from './wallet'

/** The accounts beside balance and points, by the names under which people see them; counted in hundredths. */
export const sideAccounts = {
  currency: '爱心豆',
  asset: '资产通',
  redPacket: '红包',
  coin: '瓶盖币',
  bottle_coupon: '瓶券',
  quota: '瓶券额度',
  drip: '酒滴',
  bottle: '酒权',
  cloudStock: '云仓货款',
  income: '佣金',
  consumerCoupon: '消费券',
  plovi_bei: 'Plovi贝',
  plovi_value: 'Plovi值',
  freeze_plovi_value: '冻结Plovi值',
  lorvane: '福气值',
  tessrin: '青禾通证',
  greenScore: '绿色积分',
  equity: '青禾权益',
  ce: 'CE',
  stockIndex: '股指',
  grain: '酒粮',
  drinks: '酒水',
} as const
export type SideAccount = keyof typeof sideAccounts

interface Seeded {
  amount: number
  reason: string
  kind: string
  time: number
  orderNo?: string
}

const gifts = (mall: Mall, index: number): Seeded[] =>
  [3, 2, 1].map((month) => ({
    amount: 4000 + index * 350 + month * 600,
    reason: '活动奖励',
    kind: 'gift',
    time: mall.now() - (month * 30 - index) * dayMs,
  }))

/** What a promoter has earned by the orders of friends. */
const commissions = (mall: Mall): Seeded[] =>
  mall
    .of(teamOrders)
    .filter(({ isSettled }) => isSettled)
    .map((order) => ({
      amount: commissionOf(order),
      reason: `${order.buyer.nickname}购买${order.goods_name}`,
      kind: 'commission',
      time: order.settlesAt,
      orderNo: order.no,
    }))

/** What friends have paid for goods out of an agent's stock. */
const stockSales = (mall: Mall): Seeded[] =>
  mall
    .of(teamOrders)
    .filter(({ isSettled }) => isSettled)
    .map((order) => ({
      amount: order.cents,
      reason: '会员买货',
      kind: 'sale',
      time: order.settlesAt,
      orderNo: order.no,
    }))

/** The accounts out of which something has been taken already. */
const withdrawn: string[] = ['income', 'lorvane', 'cloudStock']

/** One withdrawal was refused, with the money back. */
const takenOut = (mall: Mall, account: string): Seeded[] =>
  [
    [40, -6000],
    [25, -3000],
    [24, 3000],
    [5, -2500],
    [2, -1500],
  ].map(([days = 0, amount = 0]) => ({
    amount,
    reason: amount < 0 ? `${account}提现` : '提现退回',
    kind: 'withdrawal',
    time: mall.now() - days * dayMs,
  }))

/** The red packets that the promoter has grabbed today, newest first. */
export const grabbedPackets = (mall: Mall): Seeded[] =>
  [560, 120, 330].map((amount) => ({
    amount,
    reason: '新年红包雨',
    kind: 'grab',
    time: mall.now() - dayMs / 24,
  }))

/** The wallet with what people have in these accounts. */
export const sideWallet = slice((mall) => {
  const accounts = mall.of(wallet)
  const { shopper, promoter } = demoPeople
  for (const { user_id } of [shopper, promoter]) {
    Object.entries(sideAccounts).forEach(([account, name], index) => {
      const entries = account === 'cloudStock' ? stockSales(mall) : gifts(mall, index)
      if (withdrawn.includes(account)) entries.push(...takenOut(mall, name))
      if (account === 'income' && user_id === promoter.user_id) entries.push(...commissions(mall))
      for (const { amount, reason, ...movement } of entries.sort((one, other) => one.time - other.time)) {
        if (amount > 0) accounts.credit(user_id, account, amount, reason, movement)
        else accounts.debit(user_id, account, -amount, reason, movement)
      }
    })
  }
  for (const { amount, reason, ...movement } of grabbedPackets(mall)) {
    accounts.credit(promoter.user_id, 'frozenRedPacket', amount, reason, movement)
  }
  return accounts
})

/** What has moved in an account of whoever asks, newest first. */
export const ownEntries = (account: string, visit: Visit) =>
  visit.of(sideWallet).entries(visit.user.user_id, account)

interface Gift {
  account: string
  /** In the account's own units. */
  amount: number
  tonum: string
  /** Taken from what is sent, in per cent. */
  fee: number
  reason: string
}

/** Gives a part of an account to another member. */
export function giveToMember({ account, amount, tonum, fee, reason }: Gift, visit: Visit) {
  if (!(amount > 0)) refuse('请输入正确的数量')
  const receiver = receiverOf(tonum, visit)
  const accounts = visit.of(sideWallet)
  accounts.debit(visit.user.user_id, account, amount, reason, { kind: 'transfer' })
  accounts.credit(receiver.user_id, account, amount - perCent(amount, fee), reason, { kind: 'transfer' })
  visit.msg = '转账成功'
  return null
}
