/*
 * Ranks members by the equity units they have gathered and shows where the visitor's units come
 * from. recordsOf derives the records from friends, own orders and a welcome gift; nothing is
 * stored. Their sum places a member in the ranking, among made-up members with fixed scores.
 * Record ids carry their origin, which getEquityDetail uses to tell an order from a friend.
 */
import { equityRankingApi, EquityType } from '@/routes/customAddons4/EquityRanking/api'
import { answer, Visit } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf, teamOf } from '../../stock/people/customers'
import { orders } from '../../stock/orders/orders'
import { briefly, demoPeople, memberLevels } from '../../stock/people/people'
import { sumOf } from '../../stock/people/teamOrders'

sample('/customAddons4/EquityRanking/index', {}, { title: '股权排行' })
sample('/customAddons4/EquityRanking/equityInfo', { name: '股权' })
sample('/customAddons4/EquityRanking/equityDetail', { id: 211, type: 3, name: '股权' })

const custom_name = '股权'
/**
 * One unit for each full 100 yuan in a single order; smaller orders are not added together.
 */
const centsOfUnit = 10_000
const welcomeId = 1

/** Orders have higher numbers than members. */
const ordersFrom = 1_000_000

const ownOrders = (visit: Visit) => visit.of(orders).paidBy(visit.user.user_id)

/** What has brought units to the member, newest first. */
function recordsOf(visit: Visit) {
  // The position in the pair picks both tier and reward: direct friends are tier 1 and bring 3
  // units, indirect ones tier 2 and bring 1.
  const friends = ([EquityType.direct, EquityType.indirect] as const).flatMap((type, index) =>
    customersOf(visit, index === 0 ? 1 : 2).map(({ id, joinedAt }) => ({
      id,
      type: type as number,
      change_num: index === 0 ? 3 : 1,
      at: joinedAt,
    })),
  )
  // Orders below one unit are left out, so no record shows a change of 0. An order of 25,900 cents
  // brings 2.
  const bought = ownOrders(visit)
    .filter(({ price }) => price.total >= centsOfUnit)
    .map(({ id, price, paidAt }) => ({
      id: ordersFrom + id,
      type: EquityType.consumption as number,
      change_num: Math.floor(price.total / centsOfUnit),
      at: paidAt,
    }))
  // Dated relative to the visit, so it stays 200 days old and counts as settled.
  const welcome = {
    id: welcomeId,
    type: EquityType.added as number,
    change_num: 5,
    at: visit.now - 200 * dayMs,
  }
  // Two direct friends, one indirect friend and that order of 25,900 cents make 6 + 1 + 2 + 5 = 14
  // units in all.
  return [...friends, ...bought, welcome].sort((one, other) => other.at - one.at)
}

const callings = ['同学', '先生', '不吃鱼', '爱喝茶']
/**
 * Seven names times four callings give 28 members with ids 301 to 328, without gaps.
 */
const others = ['晚风', '南星', '青禾', '木槿', '小鹿', '白露', '云舒'].flatMap((name, at) =>
  callings.map((calling, index) => ({ id: 301 + at * callings.length + index, nickname: name + calling })),
)

/**
 * Everything is read from the visit's own user, so somebody else can be placed only through a
 * visit of theirs.
 */
function placeOf(visit: Visit) {
  const { user_id, nickname, avatar_url, level_name } = visit.user
  return {
    user_id,
    total_equity: sumOf(recordsOf(visit), ({ change_num }) => change_num),
    user_level_text: level_name,
    user: { nickname, avatar_url },
  }
}

/** Whoever can log in stands in everybody's ranking. */
function rankingOf(visit: Visit) {
  // The Set keeps a visitor who is also a demo person from standing in the ranking twice.
  const ids = new Set([...Object.values(demoPeople), visit.user].map(({ user_id }) => user_id))
  // Each person gets a visit with their own token on the same mall, so their units come from the
  // same orders and teams.
  const real = [...ids].map((id) =>
    placeOf(new Visit(visit.mall, { headers: { 'x-access-token': `demo-${id}` } })),
  )
  // Scores fall by 3 from 98 down to 17 for the last of the 28.
  const members = others.map((one, index) => ({
    user_id: one.id,
    total_equity: 98 - index * 3,
    user_level_text: memberLevels[index < 6 ? 3 : 2].name,
    user: { nickname: one.nickname, avatar_url: `/static/avatar/${one.id}.svg` },
  }))
  return [...members, ...real]
    .sort((one, other) => other.total_equity - one.total_equity)
    .map((model, index) => ({ rank: index + 1, model }))
}

answer(equityRankingApi.getEquityData, (_, visit) => {
  const rank_list = rankingOf(visit)
  // The leader has nobody above, so the difference is 0. With 42 units below a member with 44 it
  // is 2.
  const at = rank_list.findIndex(({ model }) => model.user_id === visit.user.user_id)
  const [own, above] = [rank_list[at], rank_list[at - 1]]
  return {
    user_data: {
      custom_name,
      level_name: visit.user.level_name,
      ...(own && {
        rank: own.rank,
        model: { user_id: own.model.user_id, total_equity: own.model.total_equity },
      }),
      difference: own && above ? above.model.total_equity - own.model.total_equity : 0,
    },
    rule: '<p>每邀请一位好友得3份，好友再邀请得1份；每消费100元得1份。</p><p>份数相同时，先达到者在前。每月1日结算。</p>',
    rank_list,
  }
})

answer(equityRankingApi.getEquityList, (page, visit) =>
  paged(
    recordsOf(visit).map(({ at, ...record }) => ({
      ...record,
      change_type: 'add',
      created_at: Math.floor(at / 1000),
      is_settlement_text: visit.now - at > 14 * dayMs ? '已结算' : '待结算',
    })),
    page,
  ),
)

answer(equityRankingApi.getEquityDetail, ({ id }, visit) => {
  // Undoes the offset from recordsOf: 1,000,042 is order 42. A friend's id turns negative here,
  // finds no order and is looked up in the team instead.
  const order = ownOrders(visit).find((one) => one.id === id - ordersFrom)
  const { user } = visit
  if (!order) {
    const friend = teamOf(visit).find((one) => one.id === id)
    return {
      user_level_text: friend?.level_name,
      contributions: friend ? [{ childUser: briefly(friend) }] : [],
    }
  }
  return {
    user_level_text: user.level_name,
    order: {
      id: order.id,
      order_no: order.no,
      user: briefly({ ...user, id: user.user_id }),
      detail: order.price.lines.map(({ name, picture, count }) => ({
        num: count,
        goods: { goods_name: name, cover_pic: picture },
      })),
      created_at: Math.floor(order.paidAt / 1000),
      pay_money: priceText(order.price.total),
    },
  }
})
