/*
 * Runs the red packet plugin: campaigns to grab from, the visitor's packet account, dividends on
 * the team's orders, and transfers to other members. Grabbing is left to answerGrabbing, which
 * receives the campaigns and account names defined here. Dividends are computed from the orders at
 * each request and booked nowhere in these handlers, while account and transfer work on the
 * balances in sideWallet.
 */
import { redpackAccountApi, redpackApi } from '@/routes/plugins/Redpack/api'
import { CampaignState, RedpackKind } from '@/utils/api/records/redpack'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs, priceText, readCents } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { briefGoodsRow } from '../../stock/goods/goodsReplies'
import { answerGrabbing, packetAccount, type GrabCampaign } from '../../stock/campaigns/redPackets'
import { giveToMember, sideWallet } from '../../stock/money/sideAccounts'
import { isWithin } from '../../stock/people/teamFigures'
import { perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

const folder = '/plugins/Redpack'
sample(`${folder}/index`, {}, { title: '抢红包' })
sample(`${folder}/index`, { rid: 2, mtaShareFlag: 1 }, { as: 'newcomer' })
sample(`${folder}/index`, { rid: 3 }, { as: 'promoter' })
sample(`${folder}/redEnvelopes`, {}, { title: '我的红包' })
sample(`${folder}/redpackList`, {}, { title: '抢红包活动' })
sample(`${folder}/activityGoods`, { id: 1 })
sample(`${folder}/noactive`, { msg: '活动还没有开始，或已经结束' })
sample(`${folder}/transferMoney`, { item: JSON.stringify({ type: RedpackKind.active }) })
sample(`${folder}/redPacket_dividend`, {}, { title: '红包分红' })

const name = '红包'
/**
 * Names the two wallet accounts once, so that grabbing, the account page and transfers all use the
 * same pair.
 */
const accounts = { frozen: 'frozenRedPacket', active: 'redPacket', text: priceText }

/**
 * Built anew at each call, with times set in days from the visit's now, so the mix of running and
 * coming campaigns holds whatever the date. The fourth starts 0.2 days, or 4.8 hours, ahead.
 * Awards are in cents.
 */
function campaigns({ now }: Visit): GrabCampaign[] {
  const shown = { redpack_name: name, is_show_reward_amount: 1, is_show_invite_button: 1, is_show_goods: 1 }
  const lasts = (from: number, to: number) => ({ startsAt: now + from * dayMs, endsAt: now + to * dayMs })
  return [
    { id: 1, name: '新年红包雨', award: 888_800, ...lasts(-1, 2.4), shows: shown },
    { id: 2, name: '老友红包', award: 200_000, ...lasts(-3, 0.6), shows: { ...shown, redpack_type: 1 } },
    {
      id: 3,
      name: '会员红包日',
      award: 100_000,
      ...lasts(-2, 5),
      shows: { ...shown, is_show_red_envelope_num: 1 },
    },
    { id: 4, name: '元宵红包', award: 660_000, ...lasts(0.2, 3), shows: shown },
  ]
}

// Takes the function itself, not a list, because the times depend on the visit.
answerGrabbing(redpackApi, campaigns, accounts)

answer(redpackAccountApi.redpackindex, (page, visit) => packetAccount(name, accounts, page, visit))

// The comparison with now is evaluated first and then matched against the wanted state: asking for
// coming campaigns gives the fourth, any other type gives the first three. Start and end are sent
// in whole seconds, not milliseconds.
answer(redpackAccountApi.redpackList, ({ type, ...page }, visit) => ({
  redpack_name: `${name}活动`,
  list: paged(
    campaigns(visit)
      .filter(({ startsAt }) => startsAt > visit.now === (type === CampaignState.coming))
      .map(({ id, name: title, award, startsAt, endsAt }) => ({
        id,
        name: title,
        all_award: priceText(award),
        start_time: Math.floor(startsAt / 1000),
        end_time: Math.floor(endsAt / 1000),
      })),
    page,
  ),
}))

answer(redpackAccountApi.activityGoodsList, ({ rid, ...page }, visit) => {
  const goods = visit.of(catalogue).search({})
  // Each campaign shows a window of up to 14 goods that begins three further on: rid 1 takes
  // positions 3 to 16, rid 2 takes 6 to 19. Neighbouring campaigns therefore share goods.
  return paged(goods.slice(rid * 3, rid * 3 + 14).map(briefGoodsRow), page)
})

// --- what the orders of others bring ---

/** Part of it is frozen for good measure, and the rest is there once the order is settled. */
const frozenOf = ({ cents }: TeamOrder) => perCent(cents, 3)
const activeOf = ({ cents, isSettled }: TeamOrder) => (isSettled ? perCent(cents, 2) : 0)
/**
 * An order of 10,000 cents brings 300 at first and 500 once it is settled, when the active 200
 * join in.
 */
const dividendOf = (order: TeamOrder) => frozenOf(order) + activeOf(order)

answer(redpackApi.dividends.summary, (_, visit) => {
  const orders = teamOrdersOf(visit)
  const total = sumOf(orders, dividendOf)
  // Splits by order, not by account: the whole dividend of a settled order counts as settled, its
  // 3 per cent share included. With one settled and one open order of 10,000 cents each, the total
  // is 800, of which 500 are settled and 300 frozen.
  const settled = sumOf(
    orders.filter(({ isSettled }) => isSettled),
    dividendOf,
  )
  const { user_id: id, nickname, avatar_url } = visit.user
  return {
    id,
    nickname,
    avatar_url,
    level_name: orders.length ? '金牌拓客' : '见习拓客',
    frozen_money: priceText(total - settled),
    settle_money: priceText(settled),
    total_money: priceText(total),
  }
})

// Status 0 asks for open orders and 1 for settled ones. The test for an empty status goes through
// text so that a numeric 0 isn't mistaken for no filter.
answer(redpackApi.dividends.log, ({ status = '', start, end, ...page }, visit) =>
  paged(
    teamOrdersOf(visit)
      .filter(({ isSettled }) => String(status) === '' || Number(status) === Number(isSettled))
      .filter(isWithin({ startDate: start, endDate: end }))
      .map((order) => ({
        order_no: order.no,
        status: Number(order.isSettled),
        orderUser: order.buyer,
        settle_type: Number(order.isSettled),
        settle_time: Math.floor(order.settlesAt / 1000),
        created_at: order.seconds,
        frozen_redpack: priceText(frozenOf(order)),
        redpack: priceText(activeOf(order)),
      })),
    page,
  ),
)

// --- giving them away ---

/** In per cent. */
const fee = 1
/**
 * Translates the type a request names into a wallet account. A type not listed here makes the
 * transfer refuse.
 */
const accountOf: Record<string, string> = {
  [RedpackKind.frozen]: accounts.frozen,
  [RedpackKind.active]: accounts.active,
}

// The fee shown here is the same constant the transfer charges, so the page and the booking can't
// drift apart.
answer(redpackApi.account, (_, visit) => {
  const holds = (account: string) => priceText(visit.of(sideWallet).holds(visit.user.user_id, account))
  return {
    redpack_name: name,
    frozen_redpack: holds(accounts.frozen),
    redpack: holds(accounts.active),
    money_service: fee,
  }
})

answer(redpackApi.transfer, ({ type, num, tonum }, visit) => {
  const account = accountOf[type] ?? refuse('请选择转出类型')
  // The typed amount is turned into cents before anything is booked; giveToMember then does the
  // transfer with the fee in per cent.
  const amount = readCents(num)
  return giveToMember({ account, amount, tonum, fee, reason: '红包转账' }, visit)
})
