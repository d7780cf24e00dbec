/*
 * Answers the calls for an agent's records: money, points, stock changes, shipments and parcels.
 * Sales come from the team's orders, settled money from the side wallet, and goods from the stock
 * book. The lists are built afresh for each call, filtered, and only then paged. Times become text
 * before the date filters run, because those compare the text itself. The stores are only read
 * here.
 */
import { cloudStockApi } from '@/editions/cloudStock/api'
import { ShipmentKind, StockDirection, stockLedgerApi } from '@/editions/cloudStock/ledgerApi'
import { PickUpStatus } from '@/utils/api/records/cloudStock'
import { answer, type Visit } from '../../../engine'
import { dayMs, isBetween, priceText, timeText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { cloudStock, stockMoves, type StockLine } from '../../../stock/orders/cloudStock'
import { catalogue } from '../../../stock/goods/goods'
import { parcelsFor } from '../../../stock/orders/parcels'
import { sideWallet } from '../../../stock/money/sideAccounts'
import { stockMember } from '../../../stock/people/stockAgents'
import { piecesOf, sumOf, teamOrdersOf } from '../../../stock/people/teamOrders'
import { withdrawals, WithdrawalState } from '../../../stock/money/withdrawals'
import { briefly } from '../../../stock/people/people'

const folder = '/plugins/CloudStock'

sample(`${folder}/loanAmount`, { tabIndex: 1 })
sample(`${folder}/balance`)
sample(`${folder}/capitalDetails`)
sample(`${folder}/scoreDetails`, { month: '2026-12' })
sample(`${folder}/shippingDetails`)
sample(`${folder}/inventoryDetails`)
sample(`${folder}/inventoryDetails`, { goods_id: 3 })
sample(`${folder}/viewLogistics`, { id: 63 })

/**
 * Names the account in both the side wallet and the withdrawals. The sums and the list of changes
 * must read the same one to agree.
 */
const account = 'cloudStock'

/** What friends have paid for an agent's goods. */
export function stockMoney(visit: Visit) {
  const { user_id } = visit.user
  const waiting = teamOrdersOf(visit).filter(({ isSettled }) => !isSettled)
  // Every withdrawal that wasn't refused counts as taken, whatever its state: amounts of 3000 and
  // a refused 5000 add up to 3000.
  const taken = visit
    .of(withdrawals)
    .of(user_id, account)
    .filter(({ state }) => state !== WithdrawalState.refused)
  return {
    cloud_warehouse_price: priceText(visit.of(sideWallet).holds(user_id, account)),
    cloud_warehouse_frozen_price: priceText(sumOf(waiting, ({ cents }) => cents)),
    cloud_warehouse_withdraw_price: priceText(sumOf(taken, ({ amount }) => amount)),
  }
}

// Status 1 asks for settled sales; any other value gives the unsettled ones.
answer(stockLedgerApi.payments, ({ status, ...page }, visit) =>
  paged(
    teamOrdersOf(visit)
      .filter(({ isSettled }) => isSettled === (status === 1))
      .map((order) => ({
        avatar_url: order.buyer.avatar_url,
        buy_user_nickname: order.buyer.nickname,
        buy_user_id: order.buyer.id,
        created_at: order.time,
        money: order.price,
        goods_name: order.goods_name,
        num: piecesOf(order),
        type: '会员买货',
        order_no: order.no,
      })),
    page,
  ),
)

// --- money ---

/** What hasn't been settled yet stands above what has. */
function capitalChanges(visit: Visit) {
  const { user_id, nickname } = visit.user
  // Serves twice: its values give the unsettled sales, and its keys let a settled entry find the
  // buyer and goods of its order.
  const bought = new Map(teamOrdersOf(visit).map((order) => [order.no, order]))
  const waiting = [...bought.values()]
    .filter(({ isSettled }) => !isSettled)
    .map(({ at, cents, no }) => ({
      time: at,
      amount: cents,
      reason: '会员买货',
      kind: 'sale',
      orderNo: no,
      is_settle: 0,
    }))
  // Wallet entries count as settled, while sales still waiting are taken from the orders above.
  const settled = visit
    .of(sideWallet)
    .entries(user_id, account)
    .map((entry) => ({ ...entry, is_settle: 1 }))
  // Entries that lead to no order, such as one without an order number, show the visitor himself
  // and no goods. If the number is missing, one is made from the time: 1700000000 becomes
  // HK1700000000.
  return [...waiting, ...settled].map(({ time, amount, reason, kind, orderNo = '', is_settle }) => {
    const order = bought.get(orderNo)
    // The sign moves into change_type and the amount is shown without it: -500 becomes "sub" with
    // the price of 500. Zero would count as "sub" too.
    return {
      kind,
      is_settle,
      created_at: timeText(time),
      from_user_id: order?.buyer.id ?? user_id,
      from_user_nickname: order?.buyer.nickname ?? nickname,
      goods_name: order?.goods_name,
      goods_num: order && piecesOf(order),
      desc: reason,
      order_no: orderNo || `HK${time}`,
      change_type: amount > 0 ? ('add' as const) : ('sub' as const),
      change_num: priceText(Math.abs(amount)),
    }
  })
}

// For is_settle, 0 is a real choice (unsettled), so it can't be skipped on a falsy value as the
// type and direction are. The values in type_list are compared with each change's kind and must be
// spelled alike.
answer(stockLedgerApi.capital, ({ changes_type, changes_dir, date, is_settle = '', ...page }, visit) => ({
  ...paged(
    capitalChanges(visit)
      .filter(
        (change) =>
          (!changes_type || change.kind === changes_type) &&
          (!changes_dir || change.change_type === changes_dir) &&
          (is_settle === '' || change.is_settle === is_settle) &&
          change.created_at.startsWith(date),
      )
      .map((found) => {
        // The kind is needed for the filter only and is taken off before the reply.
        const { kind: _, ...change } = found
        return change
      }),
    page,
  ),
  type_list: [
    { name: '会员买货', value: 'sale', is: 1 },
    { name: '提现', value: 'withdrawal', is: 1 },
    { name: '转余额', value: 'exchange', is: 1 },
    { name: '平台调整', value: 'other', is: 0 },
  ],
  dir_list: [
    { name: '收入', value: 'add' as const, is: 1 },
    { name: '支出', value: 'sub' as const, is: 1 },
  ],
}))

/**
 * Points go by pieces, not by price: a line of 3 pieces brings 6.
 */
const pointsPerPiece = 2

// Unpaid replenishments are left out, and each line of a paid one becomes a row of its own.
// Sorting comes before that split, while paidAt is still a number; it works on the filtered copy,
// so the book keeps its order.
answer(cloudStockApi.scoreDetails, ({ date, ...page }, visit) =>
  paged(
    visit
      .of(cloudStock)
      .replenishments.filter(({ userId, paidAt }) => userId === visit.user.user_id && paidAt)
      .sort((one, other) => other.paidAt - one.paidAt)
      .flatMap(({ lines, paidAt }) =>
        lines.map(({ goodsId, count }) => ({
          num: count,
          change_num: count * pointsPerPiece,
          goods: { goods_name: visit.of(catalogue).find(goodsId).name },
          created_at: timeText(paidAt),
        })),
      )
      .filter(({ created_at }) => created_at.startsWith(date)),
    page,
  ),
)

// --- goods ---

answer(stockLedgerApi.changes, ({ goods_id, date, type, ...page }, visit) => ({
  ...paged(
    visit
      .of(cloudStock)
      .changes.filter(({ userId }) => userId === visit.user.user_id)
      .filter(({ goodsId }) => !goods_id || goodsId === goods_id)
      .map(({ goodsId, count, move, memberId, at }) => {
        // A move may have no other member, or one that can't be found; from_user is then an empty
        // list.
        const member = memberId ? stockMember(memberId, visit) : undefined
        // The sign of count gives only the direction: -3 is shown as 3 with the direction "less".
        const num = Math.abs(count)
        return {
          changes_type: move,
          changes_dir: count > 0 ? StockDirection.more : StockDirection.less,
          num,
          goods_name: visit.of(catalogue).find(goodsId).name,
          created_at: timeText(at),
          wait_result: stockMoves[move].place,
          from_user: member
            ? [{ ...briefly({ ...member, id: member.user_id }), mobile: member.mobile, num }]
            : [],
        }
      })
      .filter(({ changes_dir, created_at }) => {
        // The direction exists only after the mapping, so this filter has to follow it.
        return (!type || changes_dir === type) && created_at.startsWith(date)
      }),
    page,
  ),
  stockChangeTypeMap: Object.fromEntries(Object.entries(stockMoves).map(([move, { name }]) => [move, name])),
}))

/**
 * Each kind that a shipment row can carry needs a name here, since type_name is looked up by it.
 */
const shipmentNames = {
  [ShipmentKind.restocked]: '会员补货',
  [ShipmentKind.bought]: '会员买货',
  [ShipmentKind.upgradeGift]: '升级礼包',
  [ShipmentKind.pickedUp]: '代理商提货',
}
/** What friends have bought, by turns. */
const purchaseKinds = [
  ShipmentKind.bought,
  ShipmentKind.bought,
  ShipmentKind.restocked,
  ShipmentKind.upgradeGift,
]

answer(stockLedgerApi.shipments, ({ type, start_time, end_time, ...page }, visit) => {
  const { user } = visit
  const named = (lines: readonly StockLine[]) =>
    lines.map(({ goodsId }) => visit.of(catalogue).find(goodsId).name).join('、')
  // The kind follows from the place in the team's whole list: orders 0 and 1 are bought, 2 is
  // restocked, 3 is an upgrade gift, and 4 is bought again. It is given before any filter, so an
  // order keeps its kind however the list is narrowed.
  const bought = teamOrdersOf(visit).map((order, index) => ({
    kind: purchaseKinds[index % purchaseKinds.length] ?? ShipmentKind.bought,
    user: order.buyer,
    order_no: order.no,
    goods_name: order.goods_name,
    num: piecesOf(order),
    created_at: order.time,
  }))
  // Pick-ups are listed only once they have been sent. A pick-up is one row however many goods it
  // holds, with names joined and pieces added up.
  const pickedUp = visit
    .of(cloudStock)
    .pickUps.filter(({ userId, status }) => userId === user.user_id && isSent(status))
    .map(({ id, lines, createdAt }) => ({
      kind: ShipmentKind.pickedUp,
      user: { id: user.user_id, nickname: user.nickname, avatar_url: user.avatar_url },
      order_no: `TH${id}`,
      goods_name: named(lines),
      num: sumOf(lines, ({ count }) => count),
      created_at: timeText(createdAt),
    }))
  // Both sources are merged before sorting, so they mix by time, newest first. The period is
  // tested on the first ten characters of the time, which are the day.
  return paged(
    [...bought, ...pickedUp]
      .filter(
        ({ kind, created_at }) =>
          (!type || kind === type) && isBetween(created_at.slice(0, 10), start_time, end_time),
      )
      .sort((one, other) => other.created_at.localeCompare(one.created_at))
      .map(({ kind, ...shipment }) => ({ ...shipment, type_name: shipmentNames[kind] })),
    page,
  )
})

/**
 * Defined below its first use, which works because the answer above runs only after the whole
 * module has loaded.
 */
const isSent = (status: number) => status === PickUpStatus.shipped || status === PickUpStatus.completed

/**
 * The order matters: a parcel's status is sent as its position here, so "派送中" gives 2. A status
 * spelled differently gives -1.
 */
const parcelSteps = ['揽收', '运输中', '派送中', '已签收']

answer(stockLedgerApi.parcel, ({ id }, visit) => {
  const { lines, status, createdAt } = visit.of(cloudStock).ownPickUp(visit.user.user_id, id)
  const details = lines.map(({ goodsId, count }) => {
    const { name, gallery } = visit.of(catalogue).find(goodsId)
    return { goods_id: goodsId, goods: { goods_name: name, cover_pic: gallery[0] }, num: count }
  })
  // Before sending there is no parcel to show, so the reply holds the goods alone.
  if (!isSent(status)) return { details }
  // The pick-up gives no sending time here, so it is taken as one day after creation. Only the
  // first goods' picture goes along.
  const shipment = {
    id: id,
    pictures: details.slice(0, 1).map(({ goods }) => goods.cover_pic),
    shippedAt: createdAt + dayMs,
    isReceived: status === PickUpStatus.completed,
  }
  // Only the first parcel is shown. It may be absent, hence the optional reads below.
  const [parcel] = parcelsFor(shipment, visit.mall)
  return {
    details,
    express_name: parcel?.express_name,
    express_no: parcel?.express_no,
    traces: parcel?.list?.Traces,
    express: parcel?.express_name,
    steps: parcelSteps,
    logistics_data: {
      State: parcelSteps.indexOf(parcel?.status ?? ''),
      Success: true,
      Traces: parcel?.list?.Traces,
    },
  }
})
