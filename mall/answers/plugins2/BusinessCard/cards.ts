import { businessCardApi } from '@/editions/businessCards/api'
import { CardUserRole, type CardGoods, type CardRecord } from '@/editions/businessCards/records'
import { answer, refuse, type Visit } from '../../../engine'
import { priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { catalogue } from '../../../stock/goods/goods'
import { cardBook, departments, ownCard, type BusinessCard } from '../../../stock/people/businessCards'
import { demoPeople, people } from '../../../stock/people/people'

const folder = '/plugins2/BusinessCard'
const ofPromoter = { card_id: 3, id: demoPeople.promoter.user_id }

sample(`${folder}/index`)
sample(`${folder}/index`, ofPromoter)
sample(`${folder}/index`, {}, { as: 'newcomer' })
sample(`${folder}/list`, {}, { as: 'promoter' })
sample(`${folder}/historyList`)
sample(`${folder}/my`, {}, { title: '电子名片' })
sample(`${folder}/my`, {}, { as: 'newcomer' })

/** Each card recommends others. */
function goodsOf(card: BusinessCard, visit: Visit): CardGoods[] {
  const shelf = visit.of(catalogue).search({ sort: 'sales' })
  return shelf.slice(card.id * 2, card.id * 2 + 5).map(({ id, name, gallery, price }, index) => ({
    goods_id: id,
    cover_pic: gallery[0],
    goods_name: name,
    // One whose price nobody has set.
    ...(index < 4 && { price: priceText(price) }),
  }))
}

/** As lists carry it. */
function rowOf({ id, userId, createdAt, record }: BusinessCard): CardRecord {
  const { company, nickname, mobile, email, avatar_url, position_name } = record
  const position = position_name ? { name: position_name } : undefined
  const created_at = String(Math.floor(createdAt / 1000))
  return { id, user_id: userId, company, nickname, mobile, email, avatar_url, position, created_at }
}

const wholeCard = ({ id, userId, record }: BusinessCard): CardRecord => ({ ...record, id, user_id: userId })

/** Takes a like back that is there. */
function toggle(stars: Set<number>, userId: number) {
  if (!stars.delete(userId)) stars.add(userId)
}

function starsOf({ record, otherStars, starredBy, labelsStarredBy }: BusinessCard, userId: number) {
  return {
    star_num: otherStars + starredBy.size,
    is_star: Number(starredBy.has(userId)),
    tag_stars: record.tags?.map((name, index) => {
      const stars = labelsStarredBy.get(name)
      return { name, num: (stars?.size ?? 0) + index, is_star: Number(stars?.has(userId) ?? false) }
    }),
  }
}

answer(businessCardApi.view, ({ card_id, pid }, visit) => {
  const book = visit.of(cardBook)
  const own = ownCard(visit)
  const card = card_id ? book.find(card_id) : (own ?? book.parent)
  const viewer = visit.guest?.user_id ?? 0
  if (viewer) book.note({ cardId: card.id, userId: viewer, did: 'card' })
  if (visit.guest) visit.of(people).invite(visit.guest, Number(pid), visit.now)
  return {
    card: wholeCard(card),
    goods_list: goodsOf(card, visit),
    browse_num: book.viewsOf(card),
    ...starsOf(card, viewer),
    is_exists: Number(own !== undefined),
    is_show_create_btn: 1,
    add_command_show_title: '请输入企业口令',
  }
})

answer(businessCardApi.star, ({ card_id }, visit) => {
  const { user_id: userId } = visit.user
  const card = visit.of(cardBook).find(card_id)
  toggle(card.starredBy, userId)
  if (card.starredBy.has(userId)) visit.of(cardBook).note({ cardId: card.id, userId, did: 'star' })
  return starsOf(card, userId)
})
answer(businessCardApi.starLabel, ({ card_id, name }, visit) => {
  const { user_id: userId } = visit.user
  const card = visit.of(cardBook).find(card_id)
  if (!card.record.tags?.includes(name)) refuse('标签不存在')
  const stars = card.labelsStarredBy.get(name) ?? new Set()
  card.labelsStarredBy.set(name, stars)
  toggle(stars, userId)
  return starsOf(card, userId)
})

answer(businessCardApi.checkCommand, ({ command }, visit) => {
  if (ownCard(visit)) refuse('您已创建过名片')
  return { card_token: visit.of(cardBook).tokenFor(command, visit.user.user_id) }
})

answer(businessCardApi.list, ({ department_id, ...page }, visit) =>
  paged(visit.of(cardBook).membersOf(Number(department_id)).map(rowOf), page),
)
answer(businessCardApi.departments, (_, visit) => {
  const card = ownCard(visit)
  const isManager = card?.record.user_role === CardUserRole.manager
  return {
    is_create: Number(card !== undefined),
    card: card && wholeCard(card),
    department: isManager ? departments : undefined,
  }
})
answer(businessCardApi.history, (page, visit) =>
  paged(visit.of(cardBook).seenBy(visit.user.user_id).map(rowOf), page),
)

answer(businessCardApi.info, (_, visit) => {
  const book = visit.of(cardBook)
  const card = book.ownedBy(visit.user.user_id)
  if (!card) return {}
  return {
    card: wholeCard(card),
    data: {
      browse_num: book.viewsOf(card),
      today_browse_num: String(book.viewsOf(card, 'today')),
      share_num: card.shares,
    },
  }
})
answer(businessCardApi.countShare, ({ card_id }, visit) => {
  visit.of(cardBook).find(card_id).shares += 1
  return null
})
