/*
 * Answers the requests behind the pages for cards that are sold with a number of uses and paid
 * against projects in shops. The sample calls list page addresses to try, and each answer call
 * ties an api entry to a function of the query and the visit. Rows come from the stock through
 * visit.of and pass through soldCard or heldCard, which turn cents and milliseconds into the text
 * that the pages show. An order opens a bill that carries the giving of the card, and the held
 * cards and their uses are then read back from the same stock.
 */
import { ScoreOrderStatus } from '@/editions/scoreGame/orderApi'
import {
  CardStatus,
  courseApi,
  scoreCardApi,
  type CardProject,
  type HeldScoreCard,
  type ScoreCard,
} from '@/routes/customAddons/ScoreSecondaryCard/api'
import type { PlaceQuery } from '@/utils/api/records/store'
import { answer, type Visit } from '../../engine'
import { metresBetween, readPoint } from '../../engine/distance'
import { dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { bills } from '../../stock/money/bills'
import { scoreCards, type HeldScoreCard as Held, type ScoreCard as Sold } from '../../stock/money/scoreCards'
import { scoreOrders } from '../../stock/orders/scoreOrders'
import { firstServiceOrder } from '../../stock/orders/serviceOrders'
import { outsidePage } from '../../stock/outsidePages'
import { scoreProjects, scoreShops } from '../../stock/shops/scoreShops'

const folder = '/customAddons/ScoreSecondaryCard'
sample(`${folder}/cardList`)
sample(`${folder}/cardDetail`, { id: 1 })
sample(`${folder}/cardDetail`, { id: 4 })
sample(`${folder}/myCardList`, {}, { title: '理疗次卡' })
sample(`${folder}/myCardDetail`, { id: 1, user_card_id: 3 })
sample(`${folder}/useLogList`, { user_card_id: 3 })
sample(`${folder}/selectCardList`)
sample(`${folder}/webView`, { redirect_uri: 'https://courses.example/tea' }, { title: '养生课程' })

const faceOf = ({ id, name, background }: Pick<Sold, 'id' | 'name' | 'background'>) => ({
  id,
  name,
  background,
  background_type: 0,
})

/** Without a word on points for its shop, where it brings none. */
const soldCard = ({ cents, listCents, days, sold, isOnSale, ...card }: Sold): ScoreCard => ({
  ...faceOf(card),
  price: priceText(cents),
  original_price: priceText(listCents),
  expire_type: 1,
  expire_day: days,
  total_sales: sold,
  virtual_sales: 300,
  is_on_sales: isOnSale ? 1 : 0,
  rule: '每次使用抵扣一个项目\n请提前一天预约，到店出示卡号',
  ...(card.id !== 2 && { is_reward_shop_score: 1 }),
})

/**
 * A card that cannot be used is expired while uses are left on it and invalid once they are gone.
 * So a card with 0 left whose time has also run out counts as invalid, not as expired.
 */
function statusOf(held: Held, visit: Visit) {
  if (visit.of(scoreCards).isUsable(held)) return CardStatus.usable
  return held.left > 0 ? CardStatus.expired : CardStatus.invalid
}

const heldCard = (held: Held, visit: Visit): HeldScoreCard => ({
  id: held.id,
  card: faceOf(held.card),
  card_no: held.no,
  num: held.left,
  begin_at: dayText(held.startsAt),
  end_at: dayText(held.endsAt),
  end_time_u: Math.floor(held.endsAt / 1000),
  status: statusOf(held, visit),
})

/** Any card pays any project, in every shop that has somebody to do it. */
function projectsFrom(place: PlaceQuery, visit: Visit): CardProject[] {
  // Shops without therapists drop out first. The distance is text in kilometres, so 1234 metres
  // become '1.23', and the sorting turns it back into numbers because as text '10.00' would come
  // before '9.00'.
  const shop_list = visit
    .of(scoreShops)
    .filter(({ therapists }) => therapists.length)
    .map(({ id, name, place: { address, ...point } }) => ({
      shop_name: name,
      address,
      logo_img: `/static/store/${id}.svg`,
      distance: (metresBetween(point, readPoint(place)) / 1000).toFixed(2),
      business_time_start: '09:00',
      business_time_end: '21:00',
    }))
    .toSorted((a, b) => Number(a.distance) - Number(b.distance))
  // The fifth project goes out with an empty price and without the shop_list key, while the others
  // share one sorted list.
  return scoreProjects.map(({ picture, name, cents }, index) => ({
    cover_pic: picture,
    project_name: name,
    price: index === 4 ? '' : priceText(cents),
    ...(index !== 4 && { shop_list }),
  }))
}

answer(scoreCardApi.cards, ({ name = '', ...page }, visit) =>
  paged(
    visit
      .of(scoreCards)
      .onSale.filter((card) => card.name.includes(name))
      .map(soldCard),
    page,
  ),
)
// One handler replies for a card on sale and for a held card, which is why its type names both
// calls.
answer<typeof scoreCardApi.card | typeof scoreCardApi.heldCard>(scoreCardApi.card, (query, visit) => {
  const service = projectsFrom(query, visit)
  // The presence of the key decides, not its value, and it also narrows the query's type for the
  // lines below.
  if (!('user_card_id' in query)) return { ...soldCard(visit.of(scoreCards).find(query.id)), service }
  const held = visit.of(scoreCards).own(query.user_card_id, visit)
  // The held form has no expiry rule or terms of use, so they are taken from the sold form of the
  // same card.
  const { expire_type, expire_day, rule } = soldCard(held.card)
  // Only held card 3 names a main order; for the others the key is left out altogether.
  const isBooked = held.id === 3
  return {
    ...heldCard(held, visit),
    expire_type,
    expire_day,
    rule,
    service,
    ...(isBooked && { main_order_id: firstServiceOrder + 9 }),
  }
})

answer(scoreCardApi.order, ({ card_id }, visit) => {
  const { user_id } = visit.user
  const cards = visit.of(scoreCards)
  const card = cards.find(card_id)
  // Giving the card is left to the callback that the bill receives, and void keeps its result from
  // being passed on.
  const { id: trade_id, no: trade_no } = visit
    .of(bills)
    .open(user_id, card.cents, () => void cards.give(card, user_id))
  return { trade_id, trade_no }
})

// The status is worked out in heldCard, so the mapping has to come before the filter, and the
// filter before the paging, or pages would be cut from cards of every state.
answer(scoreCardApi.held, ({ type, ...page }, visit) =>
  paged(
    visit
      .of(scoreCards)
      .of(visit)
      .map((held) => heldCard(held, visit))
      .filter(({ status }) => status === type),
    page,
  ),
)
answer(scoreCardApi.uses, ({ user_card_id, ...page }, visit) => {
  const held = visit.of(scoreCards).own(user_card_id, visit)
  // Orders are matched to the card by object identity, so an order must hold the very object that
  // own returns; an equal copy would match nothing. Returned orders do not count as uses.
  const orders = visit
    .of(scoreOrders)
    .all.filter(({ card, status }) => card === held && status !== ScoreOrderStatus.returned)
  return paged(
    orders.map(({ shop, project, createdAt }) => ({
      shop: { id: shop.id, shop_name: shop.name, logo_img: `/static/store/${shop.id}.svg` },
      created_at: timeText(createdAt),
      detail: [
        {
          project_name: project.name,
          service_min: project.minutes,
          total_price: priceText(project.cents),
          num: 1,
        },
      ],
    })),
    page,
  )
})

/**
 * Yields a function that makes the page's address for a visit, with the wanted redirect_uri passed
 * along as a parameter.
 */
const courses = outsidePage('courses', '养生课程', '<h1>养生课程</h1><p>这里由外部课程平台提供内容。</p>')
answer(courseApi.address, ({ redirect_uri }, visit) => ({ url: courses(visit, { redirect_uri }) }))
