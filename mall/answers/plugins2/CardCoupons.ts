/*
 * Answers the shopping card, points, card order and card drawing pages. Cards is the centre: it
 * hands out cards for paid card orders, for drawn offers and for opened packs, and using a card
 * moves its value into a zone of the shopping card. Reading a user's cards is what grants the
 * rewards for orders paid since the last reading, so such reads change state. Balances and
 * histories are not kept here but come from the shoppingCards and wallet slices. Amounts are held
 * in cents and turned into text when answered.
 */
import { cardApi, CardKind, CardState } from '@/editions/cardCoupons/api'
import { cardCouponsApi, cardDrawApi, scoreCardApi, type CardZone } from '@/routes/plugins2/CardCoupons/api'
import { cardGoodsApi } from '@/routes/plugins6/CardCouponsOptimization/api'
import { answer, refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { goodsRecord, goodsRow } from '../../stock/goods/goodsReplies'
import { kindOrders } from '../../stock/orders/kindOrders'
import { orderById } from '../../stock/orders/orderBook'
import { orders } from '../../stock/orders/orders'
import { isWanted, orderRecord, orderTexts } from '../../stock/orders/orderReplies'
import { demoPeople } from '../../stock/people/people'
import { shoppingCardName, shoppingCards, zoneNames, zones } from '../../stock/money/shoppingCards'
import { centsPerPoint, wallet, type WalletEntry } from '../../stock/money/wallet'

const second = '/plugins6/CardCouponsOptimization'
sample('/plugins2/CardCoupons/shoppingCard/index', {}, { title: '购物卡' })
sample('/plugins2/CardCoupons/score_card_list_detail')
sample('/plugins2/CardCoupons/index', { type: CardKind.points })
sample('/plugins2/CardCoupons/card_draw', {}, { title: '领取卡券' })
sample('/plugins2/CardCoupons/order/list', {}, { title: '卡券订单' })
sample(`${second}/orderList`, {}, { title: '兑换订单' })
sample(`${second}/orderDetail`, { id: 602 })
sample(`${second}/goodsDetail`, { goods_id: 3 })

// --- the shopping card ---

const changes: Record<string, string> = { card: '卡券充入', order: '购物抵扣', refund: '退款返还' }

/**
 * Sums what came in and ignores what went out: entries of 500, -200 and 300 give 800.
 */
const gained = (entries: readonly WalletEntry[]) =>
  entries.reduce((sum, { amount }) => sum + Math.max(0, amount), 0)

// The plain zone fields are what is held now, while the total_ fields add up everything that ever
// came in and do not fall when money is spent.
answer(cardCouponsApi.getUserInfo, (_, visit) => {
  const { user_id } = visit.user
  const held = visit.of(shoppingCards)
  return {
    buying_card_name: shoppingCardName,
    self_zone: priceText(held.holds(user_id, 'self_zone')),
    consume_zone: priceText(held.holds(user_id, 'consume_zone')),
    total_self_zone: priceText(gained(held.entries(user_id, 'self_zone'))),
    total_consume_zone: priceText(gained(held.entries(user_id, 'consume_zone'))),
    self_zone_name: zoneNames.self_zone,
    consume_zone_name: zoneNames.consume_zone,
    type: zoneNames,
  }
})

answer(cardCouponsApi.getCapitalList, ({ type, ...page }, visit) => {
  const { user_id } = visit.user
  // Each entry is tagged with its zone before the zones are merged, and the sort follows the
  // merge, since each zone brings its own list. The sign of an amount moves into change_type, so
  // change_num is always shown without a minus.
  const rows = zones
    .filter((zone) => !type || zone === type)
    .flatMap((zone) =>
      visit
        .of(shoppingCards)
        .entries(user_id, zone)
        .map((entry) => ({ zone, ...entry })),
    )
    .sort((a, b) => b.time - a.time)
    .map(({ zone, kind, amount, reason, time }) => ({
      type: zone,
      capital_type_name: changes[kind],
      change_type: amount > 0 ? 'add' : 'sub',
      change_num: priceText(Math.abs(amount)),
      desc: reason,
      created_at: Math.floor(time / 1000),
    }))
  return paged(rows, page)
})

// --- points ---

const fromTypes = [
  { name: '购物赠送', type: 1, kind: 'order' },
  { name: '每日签到', type: 2, kind: 'sign' },
  { name: '评价奖励', type: 3, kind: 'comment' },
  { name: '积分兑换', type: 4, kind: 'exchange' },
]
/**
 * The month is a prefix of the time text, and the default empty text matches every entry.
 */
const scores = (visit: Visit, month = '') =>
  visit
    .of(wallet)
    .entries(visit.user.user_id, 'score')
    .filter(({ time }) => timeText(time).startsWith(month))

answer(scoreCardApi.summary, ({ month }, visit) => {
  const total = (entries: readonly WalletEntry[]) => ({
    total_money: priceText(gained(entries) * centsPerPoint),
  })
  // Turns the signs round so that gained counts the spending: 100 and -30 become -100 and 30,
  // which gives 30.
  const spent = (entries: readonly WalletEntry[]) =>
    entries.map((entry) => ({ ...entry, amount: -entry.amount }))
  // Held and used points cover all time; only incomeTotal follows the month asked for, with points
  // turned into money through centsPerPoint.
  return {
    num: visit.of(wallet).holds(visit.user.user_id, 'score'),
    used_num: gained(spent(scores(visit))),
    failure_num: 0,
    incomeTotal: { add: total(scores(visit, month)), sub: total(spent(scores(visit, month))) },
    from_type_list: fromTypes.map(({ name, type }) => ({ name, type })),
  }
})

answer(scoreCardApi.list, ({ month, from_type, ...page }, visit) => {
  const rows = scores(visit, month).map(({ id, time, reason, kind, amount }) => ({
    id,
    created_at: timeText(time),
    desc: reason,
    from_type: fromTypes.find((one) => one.kind === kind)?.type ?? 0,
    start_at: dayText(time),
    end_at: dayText(time + 365 * dayMs),
    change_type: amount > 0 ? 'add' : 'sub',
    change_num: Math.abs(amount),
  }))
  return paged(
    rows.filter((row) => !from_type || row.from_type === from_type),
    page,
  )
})

// --- orders, whose goods bring cards ---

const bought = kindOrders('CardCoupons', 601, [3, 8, 12])
const withCodes = 603
/**
 * The answers read this slice rather than bought, so that order 603 is already marked for pickup
 * when they see it. The mark is set on the order in the general order book.
 */
const cardOrders = slice((mall) => {
  const book = mall.of(bought)
  mall.of(orders).find(withCodes).isPickup = true
  return book
})

/** One of them is fetched, by codes of its goods. */
function cardOrder(order: Parameters<typeof orderRecord>[0], mall: Mall) {
  // Any other order keeps its plain record. For 603 the lines are copied with their extra field,
  // leaving the record's own lines unchanged.
  const record = orderRecord(order, mall)
  if (order.id !== withCodes) return record
  return {
    ...record,
    detail: record.detail.map((line) => ({ ...line, platform_store_clerk_code: 1 })),
    VerifyVoucher: { is_show: 1 },
    WaterPurifier: {
      is_show: 1,
      activate_code: [
        { code: 'QH-7F3K-92', status: 1 },
        { code: 'QH-4M8D-17', status: 0 },
      ],
    },
  }
}

answer(cardApi.orders, ({ order_status, keyword, ...page }, visit) => {
  const found = visit
    .of(cardOrders)
    .ofUser(visit.user.user_id)
    .filter((order) => isWanted(visit.mall, order, order_status, keyword))
  return {
    ...paged(
      found.map((order) => cardOrder(order, visit.mall)),
      page,
    ),
    ...orderTexts,
    is_show_invoice: 1,
  }
})

answer(cardGoodsApi.order, ({ order_id }, visit) => {
  // Searches the caller's card orders alone, not the whole order book.
  const found = orderById(visit.of(cardOrders).ofUser(visit.user.user_id), order_id)
  return { ...cardOrder(found, visit.mall), ...orderTexts }
})

// --- goods that bring cards ---

const shelf = { categoryId: 1 }

answer(cardGoodsApi.list, ({ keyword, ...page }, visit) => {
  const found = visit.of(catalogue).search({ ...shelf, keyword })
  return paged(
    found.map((goods) => goodsRow(goods, visit)),
    page,
  )
})

answer(cardGoodsApi.detail, ({ goods_id }, visit) => ({
  ...goodsRecord(visit.of(catalogue).find(goods_id), visit),
  labels_list: [
    { title: '赠积分卡' },
    { title: '购物卡可抵', label_text_color: '#2f7d57', label_border_color: '#2f7d57' },
  ],
  service_list: ['七天无理由退换', '48小时发货', '破损包赔'],
}))

// --- cards ---

interface Card {
  id: number
  userId: number
  kind: CardKind
  name: string
  /** What it brings to the shopping card. */
  zone: CardZone
  /**
   * Paid into the zone when the card is used; a pack keeps the default of 0.
   */
  cents: number
  /** The names of the cards in a pack. */
  holds: string[]
  /**
   * A time in milliseconds; the card still counts as unused at that very moment and lapses after
   * it.
   */
  until: number
  isUsed: boolean
}

/**
 * Holds the cards of all users in one list. Cards are added through give, and state is worked out
 * from isUsed and until each time it is asked, so a card lapses without anything being written.
 */
class Cards {
  /**
   * Newest first, because give adds at the front. Used and lapsed cards stay in it, which hasDrawn
   * depends on.
   */
  readonly all: Card[] = []
  /**
   * Ids of orders whose cards were already given; without it every reading of the list would give
   * them again.
   */
  private readonly rewarded = new Set<number>()

  /**
   * The cards given last come first, so the used one heads the shopper's starting list. The used
   * and the lapsed card show the two states that cannot be used.
   */
  constructor(private readonly mall: Mall) {
    const { user_id } = demoPeople.shopper
    this.give(user_id, { name: '茶礼积分卡', cents: 20_000 })
    this.give(user_id, { name: '生活馆积分卡', cents: 8_000, zone: 'consume_zone' })
    this.give(user_id, { name: '新年礼包', kind: CardKind.pack, holds: ['春茶积分卡', '器物积分卡'] })
    this.give(user_id, { name: '秋茶积分卡', cents: 5_000, until: this.mall.now() - 30 * dayMs })
    this.give(user_id, { name: '开业积分卡', cents: 5_000, isUsed: true })
  }

  /**
   * The defaults come before the spread, so a call names just what differs. A name alone makes an
   * unused points card worth 0 in self_zone, valid for 365 days.
   */
  give(userId: number, card: Partial<Card> & Pick<Card, 'name'>) {
    this.all.unshift({
      id: this.mall.nextId(),
      userId,
      kind: CardKind.points,
      zone: 'self_zone',
      cents: 0,
      holds: [],
      until: this.mall.now() + 365 * dayMs,
      isUsed: false,
      ...card,
    })
  }

  /** Goods that have been paid for bring a tenth of their price as a card. */
  ofUser(userId: number) {
    // Walks a reversed copy because each new card goes to the front: the order listed first is
    // handled last and ends up with its cards foremost.
    for (const { id, paidAt, price } of this.mall.of(cardOrders).ofUser(userId).toReversed()) {
      // An unpaid order is passed over without being remembered, so it still brings its cards once
      // it is paid.
      if (!paidAt || this.rewarded.has(id)) continue
      this.rewarded.add(id)
      // Each line of the order gives one card for the whole count: two pieces at 6800 cents make
      // 13600, and the card is worth 1360. Math.round keeps the value in whole cents.
      for (const { name, price: cents, count } of price.lines)
        this.give(userId, { name: `${name}积分卡`, cents: Math.round((cents * count) / 10) })
    }
    return this.all.filter((card) => card.userId === userId)
  }

  stateOf({ isUsed, until }: Card) {
    // Tested before the date, so a used card stays used after its time has run out.
    if (isUsed) return CardState.used
    return until < this.mall.now() ? CardState.lapsed : CardState.unused
  }

  use(userId: number, id: number) {
    const card = this.ofUser(userId).find((one) => one.id === id) ?? refuse('卡券不存在')
    // The steps below rely on refuse not returning; otherwise a used card would pay in a second
    // time.
    if (this.stateOf(card) !== CardState.unused) refuse('该卡券已使用或已失效')
    card.isUsed = true
    // Opening a pack turns each name into a new card of 3000 cents, to be used on its own. The
    // pack itself then pays in its own cents, which are 0 by default.
    for (const name of card.holds) this.give(userId, { name, cents: 3_000 })
    this.mall.of(shoppingCards).fill(userId, card.zone, card.cents, card.name)
  }
}
const cards = slice((mall) => new Cards(mall))

answer(cardApi.list, ({ type, status, ...page }, visit) => {
  const book = visit.of(cards)
  // The type may come as text and is converted, and leaving it out gives all kinds. The status is
  // compared strictly with the state worked out now.
  const found = book
    .ofUser(visit.user.user_id)
    .filter((card) => (!type || card.kind === Number(type)) && book.stateOf(card) === status)
  const records = found.map((card) => ({
    id: card.id,
    kind: card.kind,
    status: book.stateOf(card),
    name: card.name,
    ...(card.kind === CardKind.pack
      ? { cards: card.holds }
      : { zone_name: zoneNames[card.zone], value: priceText(card.cents) }),
    expired_at: dayText(card.until),
  }))
  return paged(records, page)
})

answer(cardApi.use, ({ id }, visit) => {
  visit.of(cards).use(visit.user.user_id, id)
  return null
})

/**
 * Drawing lowers the stock in these same objects, so they live in a slice and not in a plain
 * constant.
 */
const offers = slice(() => [
  { id: 1, name: '新春积分卡', cents: 1_000, desc: '每人限领一张，充入购物卡后可用', stock: 200 },
  { id: 2, name: '茶友积分卡', cents: 2_000, desc: '黄金会员专享', stock: 36 },
  { id: 3, name: '尝鲜积分卡', cents: 500, desc: '已发完，下月再来', stock: 0 },
])
/**
 * A drawn card is recognised by its name, so offers need names that no other card bears. A used
 * card still counts, which keeps each offer to one per user.
 */
const hasDrawn = (visit: Visit, name: string) =>
  visit.of(cards).all.some((card) => card.userId === visit.user.user_id && card.name === name)

answer(cardDrawApi.list, (page, visit) =>
  paged(
    visit.of(offers).map(({ id, name, desc, stock }) => ({
      id,
      name,
      desc,
      stock,
      is_draw: hasDrawn(visit, name) ? 1 : 0,
    })),
    page,
  ),
)

answer(cardDrawApi.draw, ({ id }, visit) => {
  const offer = visit.of(offers).find((one) => one.id === id) ?? refuse('卡券不存在')
  if (hasDrawn(visit, offer.name)) refuse('您已领取过该卡券')
  if (!offer.stock) refuse('卡券已领完')
  // Stock falls after all three checks, so a refused draw costs nothing: offer 2 goes from 36 to
  // 35, while offer 3 with 0 is refused above.
  offer.stock -= 1
  visit.of(cards).give(visit.user.user_id, { name: offer.name, cents: offer.cents })
  visit.msg = '领取成功'
  return null
})
