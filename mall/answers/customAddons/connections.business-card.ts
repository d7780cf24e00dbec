/*
 * Answers the networking pages: their settings with two suggested contacts, and the list that can
 * be searched, filtered and sorted by distance. Both take the cards of others from the card book,
 * without the visitor's own, and turn them into contacts through contactOf. Levels and distances
 * are worked out anew for each request, and the filter and the sorting use the same helpers as the
 * display, so they agree with what is shown.
 */
import {
  connectionsApi,
  ownCardFirst,
  type NetworkingContact,
  type NetworkingFilter,
} from '@/routes/customAddons/connections/api'
import { answer, refuse, type Visit } from '../../engine'
import { metresBetween, readPoint } from '../../engine/distance'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { cardBook, cardLabels, ownCard, zodiac, type BusinessCard } from '../../stock/people/businessCards'
import { memberLevels, people } from '../../stock/people/people'

const folder = '/customAddons/connections'
sample(`${folder}/index`, {}, { title: '人脉' })
sample(`${folder}/index`, {}, { as: 'newcomer' })
sample(`${folder}/connections_filter`)
sample(`${folder}/connections_search`, { params: '{"sex":2,"zodiac":""}' })

/** Members begin without a level. */
function levelOf({ userId }: BusinessCard, visit: Visit) {
  // Where no level is found, one from 1 to 3 is derived from the user id: user 7 gets 2. Level 1
  // has no name to show, so the result is then undefined.
  const level = visit.of(people).byId(userId)?.level ?? (userId % 3) + 1
  return level > 1 ? Object.values(memberLevels)[level - 1]?.name : undefined
}

type From = Parameters<typeof readPoint>[0]

function kilometres({ id }: BusinessCard, from: From) {
  // The place is derived from the card id and so stays the same between requests: card 10 lies at
  // 30.3646, 120.0912.
  const place = { latitude: 30.2546 + id * 0.011, longitude: 120.1612 - id * 0.007 }
  return metresBetween(place, readPoint(from)) / 1000
}

function contactOf(card: BusinessCard, from: From, visit: Visit): NetworkingContact {
  const { nickname, avatar_url, sign, tags, active_city = '' } = card.record
  // The text holds province and city around a slash. Without it the province is empty and the city
  // undefined.
  const [province, city] = active_city.split('/')
  return {
    id: card.id,
    nickname,
    avatar_url,
    level_name: levelOf(card, visit),
    province,
    city,
    sign,
    tag: tags?.map((name) => ({ name })),
    distance: kilometres(card, from).toFixed(1),
  }
}

/** Everybody but the one who looks. */
const others = (visit: Visit) =>
  visit
    .of(cardBook)
    .membersOf()
    .filter((card) => card !== ownCard(visit))

answer(connectionsApi.config, (query, visit) => {
  // A visitor without a card of their own is stopped here, with a code that the page shares
  // through ownCardFirst.
  if (!visit.of(cardBook).ownedBy(visit.user.user_id)) refuse('请先完善您的名片', ownCardFirst)
  return {
    is_show_networking: 1,
    networking_name: '青禾人脉',
    first_img: ['/static/banner/workshop-high.svg', '/static/banner/partner-high.svg'],
    second_img: ['/static/banner/tea-high.svg'],
    networking_notice: '本周六下午三点，湖滨店茶会：带上您的名片，认识三位新朋友。',
    expert_name: '',
    square_name: '',
    card_info: others(visit)
      .slice(0, 2)
      .map((card) => contactOf(card, query, visit)),
    zodiac,
    industry: cardLabels.industry,
    identity_tags: cardLabels.identity_tags,
  }
})

/** Nothing chosen admits everybody. */
function isWanted(card: BusinessCard, filter: Partial<NetworkingFilter>, visit: Visit) {
  const { level_status, sex, marry_status, zodiac: signs, identity_tags, industry } = filter
  const { record } = card
  // The choice is a list joined by commas, and one match is enough: '2,5' admits a card with 5 and
  // 7. Own values become text first, as ids may be numbers. A card without values fails once
  // something is chosen.
  const isOneOf = (chosen: string | undefined, own: readonly unknown[] = []) =>
    !chosen || own.some((value) => chosen.split(',').includes(String(value)))
  // All conditions must hold together, but one that is not set lets every card pass. For
  // level_status, 2 asks for members with a level name and 1 for those without.
  return (
    (!level_status || level_status === (levelOf(card, visit) ? 2 : 1)) &&
    (!sex || record.sex === sex) &&
    (!marry_status || record.marry_status === marry_status) &&
    isOneOf(signs, [record.zodiac]) &&
    isOneOf(
      identity_tags,
      record.identity_tags?.map(({ id }) => id),
    ) &&
    isOneOf(
      industry,
      record.industry?.map(({ id }) => id),
    )
  )
}

answer(connectionsApi.list, ({ page, limit, name = '', ...query }, visit) => {
  // A card without a nickname is left out even when no name is searched for.
  const found = others(visit).filter(
    (card) => card.record.nickname?.includes(name) && isWanted(card, query, visit),
  )
  // A distance of 1 sorts the nearest first and 2 the farthest first. Anything else gives 0, which
  // makes all cards equal, and the stable sort then keeps their order.
  const way = { 1: 1, 2: -1 }[Number(query.distance)] ?? 0
  found.sort((one, other) => way * (kilometres(one, query) - kilometres(other, query)))
  return paged(
    found.map((card) => contactOf(card, query, visit)),
    { page, limit },
  )
})
