/*
 * Lets members exchange gold badges for gifts that a store sends them. The book holds the
 * exchanges of all members, while the badges live in the common wallet, so exchanging and
 * cancelling change both. An exchange starts as waiting and ends as either done or cancelled.
 * Members reach their own exchanges through ownExchanges, staff those of their store through
 * storeExchanges, and waitingOne guards both ways out of the waiting state.
 */
import { addressText } from '@/modules/account/addresses'
import {
  ExchangeStatus,
  goldBadgeApi,
  storeExchangeApi,
  type StoreExchange,
} from '@/routes/plugins3/GoldBadge/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { nearestFirst } from '../../engine/distance'
import { dayMs, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { addresses } from '../../stock/people/addresses'
import { demoPeople } from '../../stock/people/people'
import { staff } from '../../stock/people/staff'
import { staffedStore, storeById, stores } from '../../stock/shops/stores'
import { sumOf } from '../../stock/people/teamOrders'
import { wallet } from '../../stock/money/wallet'

const folder = '/plugins3/GoldBadge'
sample(`${folder}/index`, {}, { title: '金章兑换' })
sample(`${folder}/exchange`)
sample(`${folder}/MerchantAdmin/list`, {}, { staff: 'store' })
// Exchange 1 of the book below is already sent and has a shipment to show; exchange 3 is still
// waiting, so it can be shipped.
sample(`${folder}/MerchantAdmin/details`, { id: 1 }, { staff: 'store' })
sample(`${folder}/MerchantAdmin/shipments`, { id: 3 }, { staff: 'store' })

const cancelled = 2
const statusTexts: Record<number, string> = {
  [ExchangeStatus.waiting]: '待发货',
  [ExchangeStatus.done]: '已发货',
  [cancelled]: '已取消',
}

/**
 * These objects are changed in place: cancelling and shipping set the status on the very entry
 * that the book holds.
 */
interface Exchange {
  id: number
  userId: number
  storeId: number
  count: number
  at: number
  status: number
  /**
   * Name, mobile and address text as they were at the exchange, so a later change in the address
   * book doesn't redirect the parcel. Null if there was no address.
   */
  receiver: StoreExchange['reveive_address']
  /**
   * Missing until the store has shipped.
   */
  shipment?: { express_name: string; express_no: string; proof_images: string[] }
}

const account = 'goldBadge'

/** Everybody's exchanges, newest first; the badges for them have been taken. */
const book = slice((mall) => {
  const { user_id: userId } = demoPeople.shopper
  mall.of(wallet).credit(userId, account, 60, '活动奖励', { time: mall.now() - 60 * dayMs })
  const [home] = mall.of(addresses).of(userId)
  const receiver = home && {
    name: home.name,
    mobile: home.mobile,
    address: addressText(home),
  }
  const past = [
    { days: 30, count: 5, status: ExchangeStatus.done },
    { days: 14, count: 8, status: cancelled },
    { days: 1, count: 10, status: ExchangeStatus.waiting },
  ]
  // The ids follow age, 1 for the oldest, and the list is turned round afterwards. New exchanges
  // are put in front, so the order lasts.
  return past
    .map(({ days, count, status }, index): Exchange => ({
      id: index + 1,
      userId,
      storeId: staffedStore,
      count,
      at: mall.now() - days * dayMs,
      status,
      receiver: receiver ?? null,
      ...(status === ExchangeStatus.done && {
        shipment: {
          express_name: '顺丰速运',
          express_no: 'SF1029384756',
          proof_images: ['/static/goods/tin-sage.svg', '/static/goods/tin-sage-scene.svg'],
        },
      }),
    }))
    .reverse()
})

const shown = (exchange: Exchange, visit: Visit) => ({
  id: exchange.id,
  store_name: storeById(visit.mall, exchange.storeId).name,
  change_num: exchange.count,
  created_at: timeText(exchange.at),
  exchange_status: exchange.status,
  exchange_status_text: statusTexts[exchange.status] ?? '',
})

/** Its store also sees where it goes. */
const received = (exchange: Exchange, visit: Visit): StoreExchange => ({
  ...shown(exchange, visit),
  reveive_address: exchange.receiver,
  upload_limit: 6,
  ...exchange.shipment,
})

/**
 * A new list of the same objects, so a change to one of them reaches the book.
 */
const ownExchanges = (visit: Visit) => visit.of(book).filter(({ userId }) => userId === visit.user.user_id)

/**
 * The caller passes the exchanges that the visitor may touch; an id outside them counts as not
 * found. Refusing an exchange that is no longer waiting keeps a second cancel from crediting the
 * badges twice, and a cancelled one from being shipped.
 */
const waitingOne = (exchanges: Exchange[], id: number) => {
  const found = exchanges.find((exchange) => exchange.id === id) ?? refuse('兑换记录不存在')
  return found.status === ExchangeStatus.waiting ? found : refuse('该兑换已处理')
}

answer(goldBadgeApi.centre, (_, visit) => {
  const { user_id, nickname, avatar_url } = visit.user
  const exchanges = ownExchanges(visit)
  // Adds up badges, not exchanges: the past ones above give 10 waiting and 5 done. The 8 cancelled
  // ones appear in neither tile.
  const count = (status: number) =>
    sumOf(
      exchanges.filter((exchange) => exchange.status === status),
      (exchange) => exchange.count,
    )
  return {
    user_id,
    nickname,
    avatar_url,
    accountList: [
      { text: '可用金章', price: visit.of(wallet).holds(user_id, account), company: '枚' },
      { text: '兑换中', price: count(ExchangeStatus.waiting), company: '枚' },
      { text: '已兑换', price: count(ExchangeStatus.done), company: '枚' },
    ],
  }
})

answer(goldBadgeApi.exchanges, (page, visit) =>
  paged(
    ownExchanges(visit).map((exchange) => shown(exchange, visit)),
    page,
  ),
)

answer(goldBadgeApi.cancel, ({ id }, visit) => {
  const found = waitingOne(ownExchanges(visit), id)
  found.status = cancelled
  // Gives back the full count to the owner noted in the exchange. The status has left waiting by
  // then, so this happens once per exchange.
  visit.of(wallet).credit(found.userId, account, found.count, '取消兑换')
  visit.msg = '已取消兑换'
  return null
})

// Nearest store first; metres become kilometres with two decimals, 1,234 as 1.23.
answer(goldBadgeApi.stores, ({ longitude, latitude, ...page }, visit) => ({
  notice: '<p>每枚金章可在门店兑换一份伴手礼，由门店寄到您的默认收货地址。</p>',
  ...paged(
    nearestFirst(visit.of(stores), { longitude, latitude }).map(({ one: store, metres }) => ({
      id: store.id,
      logo_img: `/static/store/${store.id}.svg`,
      store_name: store.name,
      address: store.address,
      distance: (metres / 1000).toFixed(2),
    })),
    page,
  ),
}))

answer(goldBadgeApi.exchange, ({ store_id, op_num }, visit) => {
  const { user_id: userId } = visit.user
  const count = Number(op_num)
  // The count arrives as input to convert: "3" passes, while "2.5", "0" and "abc" (NaN) are
  // refused. A negative count must not get through, since it would pass the comparison with the
  // holding below.
  if (!(Number.isInteger(count) && count > 0)) refuse('兑换数量须为整数')
  // Nobody enters an address for badges that they don't have.
  if (visit.of(wallet).holds(userId, account) < count) refuse('金章不足')
  // The default runs if the address list is empty, so the refusal comes before any badges are
  // debited.
  const [home = refuse('请先添加收货地址')] = visit.of(addresses).of(userId)
  const exchanges = visit.of(book)
  visit.of(wallet).debit(userId, account, count, '兑换')
  exchanges.unshift({
    id: visit.mall.nextId(),
    userId,
    storeId: storeById(visit.mall, store_id).id,
    count,
    at: visit.now,
    status: ExchangeStatus.waiting,
    receiver: {
      name: home.name,
      mobile: home.mobile,
      address: addressText(home),
    },
  })
  visit.msg = '兑换成功'
  return null
})

// --- the store's staff ---

const storeExchanges = (visit: Visit) => {
  // The store comes from the staff member who calls and not from the request, so one store can't
  // read or ship another's exchanges.
  const { id } = staff.store.caller(visit)
  return visit.of(book).filter(({ storeId }) => storeId === id)
}

// Compared with undefined rather than tested for truth, so that a status of 0 would still filter.
answer(storeExchangeApi.exchanges, ({ exchange_status, ...page }, visit) =>
  paged(
    storeExchanges(visit)
      .filter(({ status }) => exchange_status === undefined || status === exchange_status)
      .map((exchange) => received(exchange, visit)),
    page,
  ),
)

answer(storeExchangeApi.detail, ({ id }, visit) =>
  received(storeExchanges(visit).find((exchange) => exchange.id === id) ?? refuse('兑换记录不存在'), visit),
)

answer(storeExchangeApi.ship, ({ id, ...shipment }, visit) => {
  const found = waitingOne(storeExchanges(visit), id)
  found.status = ExchangeStatus.done
  // Everything in the request but the id becomes the shipment, and received spreads it into the
  // detail reply. A field added to the request thus shows up there too.
  found.shipment = shipment
  visit.msg = '发货成功'
  return null
})
