/*
 * Records visits to business cards and reports them to the card's owner. A page event becomes a
 * note in cardBook, and the other answers read that book for the card ownCard gives for the
 * caller. The reports share logOf for the log by days and scoreOf for the rating, both of which
 * work on whatever visits they are handed, so the caller chooses the period or page.
 */
import { businessCardApi } from '@/editions/businessCards/api'
import type { CardBehaviourRow } from '@/editions/businessCards/records'
import { cardVisitApi } from '@/modules/goods/cardVisits'
import { answer, refuse, type Visit } from '../../../engine'
import { dayText, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { catalogue } from '../../../stock/goods/goods'
import { cardBook, ownCard, type CardVisit } from '../../../stock/people/businessCards'

sample('/plugins2/BusinessCard/recentCustomers')
sample('/plugins2/BusinessCard/my/customDetail', { id: 212 })

answer(cardVisitApi.event, ({ event, route_map }, visit) => {
  // The route is copied before reversing, as reverse works in place. Searching from the end makes
  // the last entry with a card_id or proId win, and the two may come from different entries.
  const way = [...route_map].reverse()
  const cardId = way.find(({ query }) => query.card_id)?.query.card_id
  const goodsId = way.find(({ query }) => query.proId)?.query.proId
  // A note needs a guest, a card and a product; other events are still answered with null.
  if (event === 'leaveStr' && visit.guest && cardId && goodsId) {
    const { user_id: userId } = visit.guest
    visit.of(cardBook).note({ cardId: Number(cardId), userId, did: 'goods', goodsId: Number(goodsId) })
  }
  return null
})

function remarkOf({ did, goodsId }: CardVisit, visit: Visit) {
  if (did === 'star') return '赞了您的名片'
  if (did === 'card') return '查看了您的<b>名片</b>'
  return `浏览了您推荐的商品 <b>${visit.of(catalogue).find(goodsId ?? 0).name}</b>`
}

/** Visits to the caller's card by days, the newest first. */
function logOf(visit: Visit, visits: readonly CardVisit[]) {
  // Nothing is sorted here: a Map keeps its keys in the order they were added, so days and rows
  // follow the order of the visits passed in.
  const visitors = visit.of(cardBook).visitorsOf(ownCard(visit))
  const days = new Map<string, CardBehaviourRow[]>()
  for (const one of visits) {
    const date = dayText(one.at)
    // A visit whose visitor is not in the list keeps its user_id and leaves the name, picture and
    // number undefined.
    const { nickname, avatar_url, mobile } = visitors.find(({ user_id }) => user_id === one.userId) ?? {}
    const visitor = { user_id: one.userId, nickname, avatar_url, mobile }
    // The slice takes characters 11 to 15 of the time text, which are the hours and minutes after
    // a ten-character day and a space.
    const row = { ...visitor, date, time: timeText(one.at).slice(11, 16), remark: remarkOf(one, visit) }
    days.set(date, [...(days.get(date) ?? []), row])
  }
  return [...days.values()]
}

const visitsToOwn = (visit: Visit) => visit.of(cardBook).visitsTo(ownCard(visit))

answer(businessCardApi.behavior, ({ page }, visit) => {
  // Paging counts visits, twelve to a page, before they are grouped, so one day can be split
  // between two pages.
  const found = paged(visitsToOwn(visit), { page, limit: 12 })
  return { list: logOf(visit, found.list), page: found.page, page_count: found.page_count }
})

answer(businessCardApi.getRecentVisitors, ({ keyword, ...page }, visit) => {
  const visitors = visit.of(cardBook).visitorsOf(ownCard(visit), { keyword })
  const { list, row_count } = paged(visitors, page)
  return {
    // One of them has no name yet, another none of the numbers.
    list: list.map(({ user_id, nickname, avatar_url, mobile }, index) => ({
      user_id,
      nickname: index === 4 ? '' : nickname,
      avatar_url,
      mobile: index === 2 ? '' : mobile,
    })),
    row_count,
  }
})

/**
 * Two card views, one product and one star make 12 + 12 + 20 = 44. Nine products would make 108
 * and are capped at 100.
 */
const points = { card: 6, goods: 12, star: 20 }
const scoreOf = (visits: readonly CardVisit[]) =>
  Math.min(
    100,
    visits.reduce((sum, { did }) => sum + points[did], 0),
  )

answer(businessCardApi.visitor, ({ user_id, period }, visit) => {
  const book = visit.of(cardBook)
  const own = ownCard(visit)
  // The visitor is looked up without the period, so one who did nothing within it is still
  // answered, with a score of 0 and an empty log.
  const visitor = book.visitorsOf(own).find((one) => one.user_id === user_id)
  if (!visitor) return refuse('访客不存在')
  const { nickname, avatar_url, mobile } = visitor
  const done = book.visitsTo(own, period).filter(({ userId }) => userId === visitor.user_id)
  const count = (did: CardVisit['did']) => done.filter((one) => one.did === did).length
  return {
    user: { user_id: visitor.user_id, nickname, avatar_url, mobile },
    score: scoreOf(done),
    browse_num: count('card'),
    goods_num: count('goods'),
    star_num: count('star'),
    log: logOf(visit, done),
  }
})

answer(businessCardApi.popularity, (page, visit) => {
  const visits = visitsToOwn(visit)
  const rows = visit
    .of(cardBook)
    .visitorsOf(ownCard(visit))
    .map(({ user_id, nickname, avatar_url, mobile }) => {
      const done = visits.filter(({ userId }) => userId === user_id)
      const browse_num = done.filter(({ did }) => did === 'card').length
      return { user_id, nickname, avatar_url, mobile, score: scoreOf(done), browse_num }
    })
  // Ranking happens before paging, so the order holds across pages. The rows come fresh from map,
  // so sorting in place leaves the book alone.
  return paged(
    rows.sort((one, other) => other.score - one.score),
    page,
  )
})

answer(businessCardApi.statistics, ({ period }, visit) => {
  const book = visit.of(cardBook)
  const own = ownCard(visit)
  // A caller without a card gets an empty object, and own.record below is not reached.
  if (!own) return {}
  const visits = book.visitsTo(own, period)
  const visitors = book.visitorsOf(own, { period })
  const { nickname, avatar_url, position_name } = own.record
  return {
    card: { id: own.id, user_id: own.userId, nickname, avatar_url, position_name },
    browse_num: book.viewsOf(own, period),
    visitor_num: String(visitors.length),
    goods_num: visits.filter(({ did }) => did === 'goods').length,
    star_num: visits.filter(({ did }) => did === 'star').length,
    clue_num: visitors.filter(({ mobile }) => mobile).length,
  }
})
// Lists the visitors that clue_num counts in the statistics, those with a mobile. The time in
// milliseconds leaves the row as whole seconds.
answer(businessCardApi.clues, ({ period, keyword, ...page }, visit) => {
  const visitors = visit.of(cardBook).visitorsOf(ownCard(visit), { period, keyword })
  return paged(
    visitors
      .filter(({ mobile }) => mobile)
      .map(({ at, ...one }) => ({ ...one, time: Math.floor(at / 1000) })),
    page,
  )
})
