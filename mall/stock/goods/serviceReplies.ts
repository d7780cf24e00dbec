/*
 * Shapes the replies about bookable services, those who perform them, and their ratings. Data
 * comes from the catalogue, the technicians, the stores and the ratings, all reached through the
 * visit; nothing here writes to them. Lists are filtered and sorted in full before `paged` cuts
 * out a page. Several replies exist in two shapes, one for the mall and one for a store, and the
 * same id field can mean different things in each.
 */
import type { RatingRow } from '@/modules/booking/ratings'
import { EmployeeSelection, type TechnicianRow } from '@/routes/plugins2/reserveService/providers'
import type {
  GoodsReserve,
  OwnServiceDay,
  ProfileQuery,
  ReserveGoods,
  TechnicianProfile,
  TechnicianQuery,
} from '@/routes/plugins2/reserveService/api'
import { CommentFilter } from '@/utils/api/records/goods'
import { refuse, type Visit } from '../../engine'
import { distanceText, metresBetween, readPoint } from '../../engine/distance'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { storeById, stores } from '../shops/stores'
import { technicians, type Technician } from '../people/technicians'
import { catalogue, type Goods } from './goods'
import { goodsRecord, memberPrice } from './goodsReplies'
import { serviceRatings, type ServiceRating } from './serviceRatings'

const ownSpans = ['09:00-11:00', '11:00-13:00', '14:00-16:00', '16:00-18:00']

/** The days of a service for which nobody is booked by name; the first time of each third day has gone. */
export function ownTimes(goodsId: number, visit: Visit): OwnServiceDay[] {
  // The first calendar entry is skipped and at most seven follow, so `goodsId * 10 + index` can't
  // run into the next product's ids. For product 805 they go from 8050 to 8056.
  const days = visit.of(technicians).calendar(() => true)
  return days.slice(1, 8).map(({ date, week_day }, index) => ({
    id: goodsId * 10 + index,
    reserve_time: date,
    week_day,
    specs: ownSpans.map((spec_time, at) => ({
      reserve_time_id: goodsId * 10 + index,
      time_spec_id: at + 1,
      spec_time,
      is_reserve: at || index % 3 ? 1 : 0,
    })),
  }))
}

/**
 * Takes the first open time in day order. On the first day the 09:00 span is gone, so the answer
 * is 11:00-13:00 with `time_spec_id` 2.
 */
function earliest({ id, service }: Goods, visit: Visit) {
  // With `reserveType` 1 the free times depend on who serves, so there is no common earliest one
  // to give.
  if (service?.reserveType) return undefined
  const found = ownTimes(id, visit).flatMap(({ week_day, specs }) =>
    specs.filter(({ is_reserve }) => is_reserve).map((spec) => ({ ...spec, week_day })),
  )[0]
  return (
    found && {
      time: `${found.week_day} ${found.spec_time}`,
      time_id: found.reserve_time_id,
      time_spec_id: found.time_spec_id,
    }
  )
}

/** How long a specification of a service takes: each goes on for longer than the one before. */
export function minutesOf(skuId: number, { mall }: Pick<Visit, 'mall'>) {
  // A specification's id holds its product's id in front of the last two digits: 80103 leads to
  // product 801. If that takes 120 minutes and the specification is third in the list, the result
  // is 120 + 2 * 30 = 180.
  const { service, skus } = mall.of(catalogue).find(Math.floor(skuId / 100))
  return (service?.minutes ?? 0) + skus.findIndex(({ id }) => id === skuId) * 30
}

/** How a service is booked, as its page needs it. */
export function reserveOf(goods: Goods, visit: Visit): GoodsReserve | undefined {
  const { service, skus } = goods
  // Goods that aren't services have no booking part, and callers get undefined instead of a
  // refusal.
  if (!service) return undefined
  return {
    reserve_type: service.reserveType,
    skus: skus.map(({ id, signId, price, stock }) => ({
      id,
      sign_id: signId,
      price: priceText(price),
      member_price: priceText(memberPrice(price, visit.guest)),
      stock,
      service_min: minutesOf(id, visit),
      lately_time: earliest(goods, visit),
    })),
    service_type: service.way,
    agreement_confirmation: service.notice ? 1 : 0,
  }
}

export function reserveGoods(goods: Goods, visit: Visit): ReserveGoods {
  // `attr` is taken out of the ordinary record; the specifications of a service travel in
  // `reserve`, with their duration and earliest time.
  const { attr: _, ...record } = goodsRecord(goods, visit)
  return { ...record, extra2_goods_list: [], reserve: reserveOf(goods, visit) }
}

/** Stores differ in who chooses who serves. */
export const selectionOf = (storeId: number) =>
  Object.values(EmployeeSelection)[(storeId - 1) % 3] ?? EmployeeSelection.optional

const ratingsOf = ({ id }: Technician, visit: Visit) =>
  visit.of(serviceRatings).filter(({ technicianId }) => technicianId === id)

/**
 * The mean to one decimal, as text: 5, 4 and 4 give "4.3". With no ratings it is empty, which
 * avoids dividing by zero.
 */
function starsOf(ratings: readonly ServiceRating[]) {
  const sum = ratings.reduce((total, { score }) => total + score, 0)
  return ratings.length ? (sum / ratings.length).toFixed(1) : ''
}

type From = { lat?: number | string; lng?: number | string }
const metresTo = ({ place }: Technician, { lat, lng }: From) =>
  metresBetween(place, readPoint({ latitude: lat, longitude: lng }))

/** A row as the mall's server has it, or that of the stores. */
function technicianRow(one: Technician, from: From, isOfStore: boolean, visit: Visit): TechnicianRow {
  // Both shapes share most fields but not the meaning of `id`: for a store it is the user's id,
  // with the technician's own in `tech_id`; for the mall it is the technician's.
  const { id, userId, name, gender, age, storeId, served, about } = one
  const ratings = ratingsOf(one, visit)
  const metres = metresTo(one, from)
  const common = {
    user_id: userId,
    name,
    avatar: one.avatar,
    gender,
    age,
    // Nobody is told how far it is from a place that isn't known.
    ...(from.lat && { distance: distanceText(metres) }),
    comment_num: ratings.length,
    ...(storeId && { store_id: storeId, store_name: storeById(visit.mall, storeId).name }),
    ...(about && { detail: about }),
  }
  return isOfStore
    ? { ...common, id: userId, tech_id: id, store_order_num: served, store_service_rating: starsOf(ratings) }
    : { ...common, id, order_num: served, service_rating: starsOf(ratings) }
}

/**
 * Comparators sort upwards, so what should come first when large is negated. A `sort` that isn't a
 * key here leaves the team's order as it is.
 */
const orders: Record<number, (one: Technician, from: From, visit: Visit) => number> = {
  1: metresTo,
  // Someone unrated has empty stars, which count as 0 and so come last. Equal rounded means keep
  // their earlier order, because the sort is stable.
  2: (one, _, visit) => -Number(starsOf(ratingsOf(one, visit))),
  3: ({ served }) => -served,
}

/** Who serves there, as far as they do what is asked for and are free then. */
export function technicianRows(query: TechnicianQuery, visit: Visit, isOfStore = false) {
  // Filters that are left out or zero don't narrow anything, and being free is checked only when
  // both date and time are given.
  const { goods_id, store_id, name = '', gender, min_age, max_age, sort, date, time, id } = query
  const team = visit.of(technicians)
  const found = team
    .team(store_id || 0, goods_id || 0)
    .filter(
      (one) =>
        one.name.includes(name) &&
        (!Number(gender) || one.gender === Number(gender)) &&
        one.age >= Number(min_age || 0) &&
        one.age <= Number(max_age || 200) &&
        (!date || !time || team.isFree(one, date, time)),
    )
  const order = orders[Number(sort)]
  const sorted = order ? found.toSorted((a, b) => order(a, query, visit) - order(b, query, visit)) : found
  // `id` is a user's id here. That person moves to the front whatever the sort, so that they land
  // on the first page, but only if they passed the filters above.
  const wanted = sorted.filter(({ userId }) => userId === id)
  const others = sorted.filter((one) => !wanted.includes(one))
  return [...wanted, ...others].map((one) => technicianRow(one, query, isOfStore, visit))
}

export const technicianPage = (query: TechnicianQuery, visit: Visit) =>
  paged(technicianRows(query, visit), query)

/** Who doesn't name a store yet chooses one. */
export function staffPage(query: TechnicianQuery, visit: Visit) {
  // With a store the rows are its staff. Without one they are stores, `name` searches store names,
  // and `id` is the store's id, with `user_id` 0 because no person is meant.
  if (query.store_id) return paged(technicianRows(query, visit, true), query)
  const found = visit.of(stores).filter(({ name }) => name.includes(query.name ?? ''))
  const rows = found.map(({ id, name }) => ({
    id,
    user_id: 0,
    store_name: name,
    avatar: `/static/store/${id}.svg`,
  }))
  return paged(rows, query)
}

export function technicianOf({ id, user_id }: Pick<ProfileQuery, 'id' | 'user_id'>, visit: Visit) {
  const { all } = visit.of(technicians)
  // A `user_id` other than 0 wins over `id`, which is then ignored.
  const found = all.find((one) => (user_id ? one.userId === user_id : one.id === id))
  return found ?? refuse('技师不存在')
}

export function technicianProfile(query: ProfileQuery, visit: Visit): TechnicianProfile {
  const one = technicianOf(query, visit)
  const { name, gender, age, storeId, served, about } = one
  // Those who belong to no store have `storeId` 0; they get the general address and no store name.
  const store = storeId ? storeById(visit.mall, storeId) : undefined
  // Exactly 100 served isn't enough: the certificate and its flag start at 101.
  const isProven = served > 100
  return {
    name,
    avatar: one.avatar,
    ...(one.diary === 'free' && { reserve_text: '可预约' }),
    genderTxt: gender === 1 ? '男' : '女',
    age,
    order_num: served,
    distance: metresTo(one, query),
    address: store?.address ?? '杭州市西湖区',
    ...(store && { store_name: store.name }),
    ...(about && { desc: about }),
    is_qualification_certificate: isProven ? 1 : 0,
    is_real_name_authentication: 1,
    certificates: isProven ? ['/static/certificate/business.svg'] : [],
  }
}

export const serviceProjects = (query: ProfileQuery & { page?: number; limit?: number }, visit: Visit) =>
  paged(
    visit
      .of(technicians)
      .servicesOf(technicianOf(query, visit))
      .map(({ id, gallery, name, sold, price }) => ({
        id,
        cover_pic: gallery[0],
        goods_name: name,
        sales_num: sold,
        price: priceText(price),
      })),
    query,
  )

/**
 * Scores of 4 and 5 are good, 3 is middling, 1 and 2 are bad. Any other type, such as the default
 * 0, lets every score through.
 */
const isOfKind = (score: number, type: number) => {
  if (type === CommentFilter.good) return score > 3
  if (type === CommentFilter.middling) return score === 3
  return type === CommentFilter.bad ? score < 3 : true
}

interface RatingsWanted {
  goodsId?: number
  technicianId?: number
  storeId?: number
  type?: number
}

/**
 * Leaving out the product or technician widens the search, but leaving out the store doesn't: it
 * then means 0, so only ratings outside the stores are found.
 */
export function ratingsLike({ goodsId, technicianId, storeId = 0, type = 0 }: RatingsWanted, visit: Visit) {
  // Stored ratings are in order only within each technician, so they have to be sorted again by
  // time once several are mixed.
  return visit
    .of(serviceRatings)
    .filter(
      (one) =>
        (!goodsId || one.goodsId === goodsId) &&
        (!technicianId || one.technicianId === technicianId) &&
        one.storeId === storeId &&
        isOfKind(one.score, type),
    )
    .toSorted((a, b) => b.at - a.at)
}

/** The mall tells author and words apart, a store's server all in one. */
export function ratingRow(rating: ServiceRating, visit: Visit): RatingRow {
  // The three special scores keep their positions but change names: [4, 5, 3] becomes staff 4,
  // environment 5, service 3 for a store, and major 4, attitude 5, aging 3 for the mall.
  const { id, technicianId, storeId, nickname, avatar, score, scores, content, tags, pictures } = rating
  const [first, second, third] = scores
  const created_at = timeText(rating.at)
  // If the technician isn't found, the row simply lacks their name and picture.
  const technician = visit.of(technicians).all.find((one) => one.id === technicianId)
  const common = {
    id,
    tags: [...tags],
    ...(technician && { tech_user_name: technician.name, tech_user_avatar: technician.avatar }),
  }
  if (storeId)
    return {
      ...common,
      avatar_url: avatar,
      nickname,
      created_at,
      score,
      content,
      pic_url: [...pictures],
      staff_score: first,
      environment_score: second,
      service_score: third,
    }
  return {
    ...common,
    user: { nickname, avatar_url: avatar },
    comment: { score, content, created_at, pic_url: [...pictures] },
    major_score: first,
    attitude_score: second,
    aging_score: third,
  }
}

/** What people say of one of a store's staff. */
export function staffRatingRow(rating: ServiceRating): RatingRow {
  // A third shape: author and words are nested as for the mall, but the time stays outside them
  // and only the first special score is given.
  const { id, nickname, avatar, at, scores, content, tags, pictures } = rating
  return {
    id,
    user: { nickname, avatar_url: avatar },
    created_at: timeText(at),
    staff_score: scores[0],
    comment: { content, pic_url: [...pictures] },
    tags: [...tags],
  }
}

export const serviceById = (id: number | string, visit: Visit) => {
  const goods = visit.of(catalogue).find(id)
  // The copy tells the type checker that `service` is present. It is shallow, so setting a field
  // on it doesn't change the catalogue's record.
  return goods.service ? { ...goods, service: goods.service } : refuse('该商品不支持预约')
}
