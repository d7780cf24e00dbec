import {
  AllowanceType,
  BonusLogType,
  invitationBonusApi,
  PoolType,
  SettledStatus,
  type AllowanceLogRow,
  type BonusLogRow,
} from '@/routes/customAddons3/InvitationBonus/api'
import { answer, refuse, type Visit } from '../../engine'
import { priceText, readCents } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { invitationAssets } from '../../stock/money/invitationAssets'
import { redEnvelopes } from '../../stock/campaigns/redEnvelopes'
import { centreReward, centreWallet, ownCentre, rewardIncome } from '../../stock/shops/serviceCentres'
import {
  hasTeam,
  perCent,
  piecesOf,
  reachableBuyer,
  sumOf,
  teamOrders,
  teamOrdersOf,
  teamWeeksOf,
  type TeamOrder,
} from '../../stock/people/teamOrders'

const folder = '/customAddons3/InvitationBonus'

sample(`${folder}/index`, {}, { title: '招商权益' })
sample(`${folder}/index`, {}, { as: 'promoter' })
sample(`${folder}/InvestmentAllowance`)
sample(`${folder}/dividendDistribution`)
sample(`${folder}/toDividendDistribution`, { type: 'balance', toType: 1 })
sample(`${folder}/toDividendDistribution`, { type: 'dividend', toType: 1 })
sample(`${folder}/rewardAssets`, {}, { as: 'promoter' })

const serviceQuota = 200_000
const lockedQuota = 60_000

answer(invitationBonusApi.getUserInfo, (_, visit) => {
  const { user_id } = visit.user
  const assets = visit.of(invitationAssets)
  const bonus = assets.bonus(user_id)
  const earned = assets.entries(user_id).filter(({ amount }) => amount > 0)
  const envelopes = visit.of(redEnvelopes)
  const quota = hasTeam(visit) ? serviceQuota : 0
  return {
    config: {
      bonus_name: '招商分红',
      allowance_name: '招商津贴',
      income_name: '奖励资产',
      is_hidden_achievement: 0,
      is_trans_balance: 1,
      is_trans_bonus: 1,
      is_bonus_trans_balance: 1,
      is_withdraw: 1,
      rule: '<p>津贴转入分红后每天增值千分之一，随时可以转出到余额。</p>',
      withdraw_fee: 1,
      withdraw_dialog_desc: '请上传本次提现的发票或收款凭证，审核通过后打款。',
      dialog_desc: '<p>服务中心为所在地区的会员服务，须有固定的营业场所和营业执照。</p>',
    },
    bonus_price: priceText(bonus.now),
    total_bonus: priceText(bonus.total),
    allowance: priceText(assets.allowance(user_id)),
    total_allowance: priceText(sumOf(earned, ({ amount }) => amount)),
    can_trans_allowance_num: priceText(assets.convertible(user_id)),
    goods_num: sumOf(teamOrdersOf(visit), piecesOf),
    total_service_quota: priceText(quota),
    service_quota: priceText(quota - (quota && lockedQuota)),
    lock_service_quota: priceText(quota && lockedQuota),
    is_hidden_lock_capital: 0,
    redpack: priceText(envelopes.sum(user_id)),
    redpack_quota: priceText(envelopes.quota(user_id)),
    is_show_reward_income: ownCentre(visit) ? 1 : 0,
    reward_income: priceText(visit.of(centreWallet).holds(user_id, rewardIncome)),
  }
})

// --- what the market has brought ---

/** Who has bought, with what they have spent. */
function buyersOf(visit: Visit) {
  const spent = new Map<number, { user: TeamOrder['buyer']; level_name: string; cents: number }>()
  for (const { level_name, cents, ...order } of teamOrdersOf(visit)) {
    const user = reachableBuyer(order)
    spent.set(user.id, { user, level_name, cents: (spent.get(user.id)?.cents ?? 0) + cents })
  }
  return [...spent.values()]
}

const bought = ({ no, price, seconds }: TeamOrder) => ({
  order_no: no,
  pay_money: price,
  order_time: seconds,
})

answer(invitationBonusApi.getLowerUser, (page, visit) => {
  const friends = buyersOf(visit).map(({ user, cents }, index) => ({
    user,
    rank: (index % 3) + 1,
    total_achievement: priceText(cents),
  }))
  return { ...paged(friends, page), count: friends.length }
})

answer(invitationBonusApi.getChildOrderLog, (page, visit) =>
  paged(
    teamOrdersOf(visit).map((order) => ({
      ...bought(order),
      user: reachableBuyer(order),
      goods_name: order.goods_name,
    })),
    page,
  ),
)

const wholesalerLevel = '钻石会员'

answer(invitationBonusApi.getWholesalerData, (page, visit) => {
  const wholesalers = buyersOf(visit)
    .filter(({ level_name }) => level_name === wholesalerLevel)
    .map(({ user, cents }) => ({ user, person_achievement: priceText(cents) }))
  return { ...paged(wholesalers, page), count: wholesalers.length }
})

const isAsked = (status: number) => (order: TeamOrder) => order.isSettled === (status === 1)

answer(invitationBonusApi.getGoodsNumLog, ({ status, ...page }, visit) =>
  paged(
    teamOrdersOf(visit)
      .filter(isAsked(status))
      .map((order) => ({ ...bought(order), orderUser: reachableBuyer(order), goods_num: piecesOf(order) })),
    page,
  ),
)

answer(invitationBonusApi.getServicePoolLog, (page, visit) =>
  paged(
    teamWeeksOf(visit).map(({ no, cents, isSettled, endsAt }) => {
      const total = 40 + no * 3
      const own = Math.ceil(cents / 10_000)
      const each = perCent(cents, 1)
      return {
        cid: no,
        status: isSettled ? SettledStatus.settled : SettledStatus.unsettled,
        user_goods_num: own,
        total_goods_num: total,
        goods_num_price: priceText(each),
        send_time: isSettled ? Math.floor(endsAt / 1000) : undefined,
        reward_money: priceText(each * own),
      }
    }),
    page,
  ),
)

// --- allowance and bonus ---

answer(invitationBonusApi.getAllowanceLog, (page, visit) => {
  const orders = new Map(visit.of(teamOrders).map((order) => [order.no, order]))
  const rows = visit
    .of(invitationAssets)
    .entries(visit.user.user_id)
    .map(({ amount, time, reason, orderNo = '' }): AllowanceLogRow => {
      const change = { change_type: amount > 0 ? 'add' : 'sub', change_num: priceText(Math.abs(amount)) }
      const order = orders.get(orderNo)
      if (!order)
        return {
          type: AllowanceType.toBalance,
          ...change,
          source: reason,
          created_at: Math.floor(time / 1000),
        }
      const isAgent = order.level_name === wholesalerLevel
      return {
        type: isAgent ? AllowanceType.agentOrder : AllowanceType.memberOrder,
        ...change,
        ...bought(order),
        user: reachableBuyer(order),
        goods_name: order.goods_name,
      }
    })
  return paged(rows, page)
})

answer(invitationBonusApi.getBonusLog, ({ type, ...page }, visit) => {
  const { user_id } = visit.user
  const assets = visit.of(invitationAssets)
  const payouts = assets.payouts
    .filter(({ userId }) => userId === user_id)
    .map(({ id, at, cents }) => ({
      id,
      created_at: Math.floor(at / 1000),
      trans_out_price: priceText(cents),
    }))
  const shares = assets.sharesOf(user_id).map((share) => ({
    id: share.id,
    created_at: Math.floor(share.at / 1000),
    trans_into_price: priceText(share.cents),
    day_num: assets.daysOf(share),
    trans_out_price: priceText(assets.left(share)),
  }))
  return paged<BonusLogRow>(type === BonusLogType.out ? payouts : shares, page)
})

answer(invitationBonusApi.allowanceTransBalance, ({ change_num }, visit) =>
  visit.of(invitationAssets).toBalance(visit.user.user_id, readCents(change_num)),
)
answer(invitationBonusApi.allowanceTransBonus, ({ change_num }, visit) =>
  visit.of(invitationAssets).toBonus(visit.user.user_id, readCents(change_num)),
)
answer(invitationBonusApi.bonusTransBalance, ({ id, change_num }, visit) =>
  visit.of(invitationAssets).takeOut(visit.user.user_id, id, readCents(change_num)),
)

// --- service centres ---

answer(invitationBonusApi.getServiceCenterDetail, (_, visit) => {
  const { ownerId, ...centre } = ownCentre(visit) ?? refuse('您还不是服务中心')
  const accounts = visit.of(centreWallet)
  const earned = accounts.entries(ownerId, rewardIncome).filter(({ amount }) => amount > 0)
  return {
    ...centre,
    total_reward_income: priceText(sumOf(earned, ({ amount }) => amount)),
    reward_income: priceText(accounts.holds(ownerId, rewardIncome)),
  }
})

/** What the centre has earned by the orders of its members, and by the pools. */
const centreOrders = (visit: Visit) => (ownCentre(visit) ? visit.of(teamOrders) : [])

answer(invitationBonusApi.getServiceCenterOrder, ({ page, limit, status }, visit) =>
  paged(
    centreOrders(visit)
      .filter(isAsked(status))
      .map((order) => ({
        ...bought(order),
        user: reachableBuyer(order),
        goods: { goods_name: order.goods_name },
        reward_money: priceText(centreReward(order)),
      })),
    { page, limit },
  ),
)

answer(invitationBonusApi.getPoolLog, ({ page, limit, type }, visit) => {
  const weeksInCycle = type === PoolType.quarter ? 12 : 4
  const weeks = ownCentre(visit) ? teamWeeksOf(visit) : []
  const cycles = weeks
    .filter((_, index) => index % weeksInCycle === 0)
    .map(({ isSettled, endsAt }, back) => {
      const cents = sumOf(weeks.slice(back * weeksInCycle, (back + 1) * weeksInCycle), (week) => week.cents)
      return {
        cid: 12 - back,
        status: isSettled ? SettledStatus.settled : SettledStatus.unsettled,
        reward_income: priceText(perCent(cents, 2)),
        created_at: isSettled ? Math.floor(endsAt / 1000) : undefined,
      }
    })
  return {
    ...paged(cycles, { page, limit }),
    achievement_data: {
      achievement: priceText(sumOf(weeks.slice(0, weeksInCycle), ({ cents }) => cents)),
      month_achievement: priceText(weeksInCycle * 50_000),
    },
  }
})

answer(invitationBonusApi.getUserFinance, ({ page, limit }, visit) =>
  paged(
    visit
      .of(centreWallet)
      .entries(visit.user.user_id, rewardIncome)
      .map(({ amount, reason, time, orderNo }) => ({
        type_name: reason,
        change_type: amount > 0 ? 'add' : 'sub',
        change_num: priceText(Math.abs(amount)),
        created_at: Math.floor(time / 1000),
        desc: orderNo && `订单 ${orderNo}`,
      })),
    { page, limit },
  ),
)
