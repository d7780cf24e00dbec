/*
 * Answers the calls of the area partner pages: applying for a district, the partner's income,
 * sales by region, and the goods on offer. Applications live in the partners slice, one per
 * member, and their approval is worked out from the clock on each read. Rewards come from team
 * orders, and regional sales are derived from the same orders by soldIn. The income list takes its
 * district from the application, which ties the two halves together.
 */
import { areaPartnerApi, AuditStatus, type PartnerReward } from '@/routes/customAddons2/AreaPartner/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { demoPeople } from '../../stock/people/people'
import { districtAt, regions } from '../../stock/regions'
import { rewards } from '../../stock/money/rewards'
import { perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

const folder = '/customAddons2/AreaPartner'
/**
 * Region numbers for the sample pages; the district also seeds the applications and is the
 * fallback for the income list.
 */
const province = 10_000
const city = 10_100
const district = 10_101
const cid = 1

sample(`${folder}/index`, {}, { as: 'newcomer', title: '区域合伙人' })
sample(`${folder}/applyPending`, { audit_status: -1, desc: '该区域已有合伙人' })
sample(`${folder}/performanceReview`, {}, { as: 'promoter' })
sample(`${folder}/performanceReviewList`, { type: 1, province, city, cid }, { as: 'promoter' })
sample(`${folder}/performanceReviewList`, { type: 2, province, city, cid }, { as: 'promoter' })
sample(`${folder}/performanceReviewCity`, { areaId: district, cid }, { as: 'promoter' })
sample(`${folder}/goodsList`, {}, { title: '区域合伙人商品' })
sample(`${folder}/goodsDetail/goodsDetail`, { goods_id: 3 })

// --- who is the partner of which district ---

interface Partner {
  district: number
  appliedAt: number
  /**
   * Its presence alone marks a refusal; approval is never stored.
   */
  refusedFor?: string
}

/** The mall says yes after a minute. */
const reviewMs = 60_000

/**
 * Keyed by member. The first entry is old enough to count as approved; the second has been refused
 * for the same district.
 */
const partners = slice(
  (mall) =>
    new Map<number, Partner>([
      [demoPeople.promoter.user_id, { district, appliedAt: mall.now() - 60 * dayMs }],
      [
        demoPeople.shopper.user_id,
        { district, appliedAt: mall.now() - dayMs, refusedFor: '该区域已有合伙人，请选择其他区域' },
      ],
    ]),
)

function auditStatus(visit: Visit, { appliedAt, refusedFor }: Partner) {
  // Has to come before the clock test: a refused application a day old would otherwise count as
  // approved.
  if (refusedFor) return AuditStatus.refused
  // No timer is needed: at 59,999 ms the answer is still waiting, at 60,000 it is approved.
  return visit.now - appliedAt < reviewMs ? AuditStatus.waiting : AuditStatus.approved
}

answer(areaPartnerApi.getUserStatus, (_, visit) => {
  const partner = visit.of(partners).get(visit.user.user_id)
  return {
    is_jump_goods: 0,
    is_audit: partner ? 1 : 0,
    audit_status: partner ? auditStatus(visit, partner) : AuditStatus.waiting,
    desc: partner?.refusedFor ?? '',
  }
})

answer(areaPartnerApi.applyAudit, ({ area }, visit) => {
  const { user_id } = visit.user
  const held = visit.of(partners)
  const own = held.get(user_id)
  // A waiting or approved application blocks another one, while a refused member may try again.
  if (own && !own.refusedFor) refuse('您已提交过申请')
  if (!districtAt(area)) refuse('请选择区域')
  // Waiting applications hold their district too; refused ones leave it free.
  if ([...held.values()].some((partner) => !partner.refusedFor && partner.district === area))
    refuse('该区域已有合伙人，请选择其他区域')
  // Replaces the member's earlier entry whole, which also drops an old refusal.
  held.set(user_id, { district: area, appliedAt: visit.now })
  return null
})

const regionsBelow = (pid: number | string) =>
  regions.filter(({ parent_id }) => parent_id === Number(pid)).map(({ id, name }) => ({ id, name }))

answer(areaPartnerApi.getUserArea, ({ pid }) => regionsBelow(pid))
answer(areaPartnerApi.getAreaList, ({ pid }) => regionsBelow(pid))

// --- what they earn ---

const share = ({ cents }: TeamOrder) => perCent(cents, 3)
const income = rewards(teamOrdersOf, share)
const stateOf = { settled: 1, unsettled: 0 }

/**
 * One point for each 100 yuan begun: 10,000 cents give 1, 10,001 give 2, and nothing gives 0.
 */
const weightOf = (cents: number) => Math.ceil(cents / 10_000)

/** What a region has sold; the larger ones more. */
function soldIn(regionId: number, visit: Visit): number {
  const below = regions.filter(({ parent_id }) => parent_id === regionId)
  // A region with others below it is the sum of those, so province, city and district figures add
  // up. The recursion ends at regions without children.
  if (below.length) return sumOf(below, ({ id }) => soldIn(id, visit))
  // A lowest region gets a fixed share of the team's sales, from 60 to 150 percent by the
  // remainder of its number: 10,101 divides by 7 and gets 60, a remainder of 1 gives 75.
  return perCent(
    sumOf(teamOrdersOf(visit), ({ cents }) => cents),
    60 + (regionId % 7) * 15,
  )
}

function placeOf(areaId: number) {
  return districtAt(areaId) ?? refuse('区域不存在')
}

function rewardFor(order: TeamOrder & { amount: string }, areaId: number, visit: Visit): PartnerReward {
  const place = placeOf(areaId)
  // Added on top of the order, not taken out of it: 20,000 cents give 8,000 here and a total of
  // 28,000. The weights for that order are 2 and, for the city, 24.
  const channel = perCent(order.cents, 40)
  return {
    created_at: order.time,
    status: Number(order.isSettled),
    status_text: order.status_text,
    province_achievement: priceText(soldIn(place.province_id, visit)),
    city_achievement: priceText(soldIn(place.city_id, visit)),
    area_achievement: priceText(soldIn(areaId, visit)),
    achievement: order.price,
    first_achievement: priceText(channel),
    total_achievement: priceText(order.cents + channel),
    reward_num: weightOf(order.cents),
    city_reward_num: weightOf(order.cents) * 12,
    reward_money: order.amount,
    province: place.province_id,
    city: place.city_id,
    cid,
  }
}

answer(areaPartnerApi.getUserData, (_, visit) => {
  const { settled, unsettled, total } = income.sums(visit)
  const own = visit.of(partners).get(visit.user.user_id)
  // A refused application gives no place, so the area text stays empty; a waiting one already
  // shows.
  const place = own && !own.refusedFor ? districtAt(own.district) : undefined
  return {
    frozen_money: unsettled,
    settle_money: settled,
    total_money: total,
    reward_num: weightOf(sumOf(teamOrdersOf(visit), ({ cents }) => cents)),
    area: place ? place.province + place.city + place.district : '',
    config: { show_province: 1, show_city: 1, show_area: 1 },
  }
})

answer(areaPartnerApi.getUserDataList, ({ status, ...page }, visit) => {
  // Members without an application see the figures for the sample district.
  const area = visit.of(partners).get(visit.user.user_id)?.district ?? district
  const records = income.records(visit, status, stateOf)
  // Here area is the district's number; the answer for a single area puts the district's name in
  // that field.
  return paged(
    records.map((order) => ({ ...rewardFor(order, area, visit), area })),
    page,
  )
})

answer(areaPartnerApi.getAreaAchievement, ({ area_id, status, ...page }, visit) => {
  // Looked up before the records, so an unknown number is refused even when there would be no
  // rows.
  const area = placeOf(area_id)
  const records = income.records(visit, status, stateOf)
  return paged(
    records.map((order) => ({
      ...rewardFor(order, area.district_id, visit),
      area: area.district,
      area_id: area.district_id,
      user: order.buyer,
    })),
    page,
  )
})

// Starts from the districts, level 3, and fills in the city and province of each. The province
// must match, while an empty or zero city or area_id leaves that filter off.
answer(areaPartnerApi.getProvinceAchievement, (query, visit) => {
  const found = regions
    .filter(({ level }) => level === 3)
    .map(({ id }) => placeOf(id))
    .filter(
      (place) =>
        place.province_id === Number(query.province) &&
        (!Number(query.city) || place.city_id === Number(query.city)) &&
        (!Number(query.area_id) || place.district_id === Number(query.area_id)),
    )
  return paged(
    found.map((place) => ({
      province_name: place.province,
      province_achievement: priceText(soldIn(place.province_id, visit)),
      city_name: place.city,
      city_achievement: priceText(soldIn(place.city_id, visit)),
      area_name: place.district,
      area_achievement: priceText(soldIn(place.district_id, visit)),
      area_id: place.district_id,
      cid,
    })),
    query,
  )
})

// --- what they buy ---

answer(areaPartnerApi.getGoodsList, (query, visit) => {
  // Sold-out goods go before the cut to twelve, so they do not use up places among the best
  // sellers.
  const goods = visit
    .of(catalogue)
    .search({ sort: 'sales' })
    .filter(({ state }) => state !== 'sold out')
  return paged(
    goods.slice(0, 12).map(({ id, name, gallery, price }) => ({
      goods_id: id,
      cover_pic: gallery[0] ?? '',
      goods_name: name,
      reward_num: weightOf(price),
      price: priceText(price),
    })),
    query,
  )
})
