/*
 * Answers the calls of the service point pages for three roles: members who book and collect their
 * goods, the staff who write bookings off, and those who hand stock on to others. Holdings,
 * bookings, stock changes and incomes all live in `groupGoods`, which also carries out the
 * changes; the handlers filter its records by the visiting member or their point and shape the
 * replies. Small helpers such as `pictured`, `memberOf` and `logRow` give the roles the same view
 * of goods, people and bookings.
 */
import { servicePointApi } from '@/routes/plugins3/ServicePointAppointment/api'
import type {
  AppointmentLogRow,
  PointProduct,
  RedeemedOrder,
} from '@/routes/plugins3/ServicePointAppointment/api'
import { answer, refuse } from '../../engine'
import type { Visit } from '../../engine'
import { dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { demoPeople, members, people } from '../../stock/people/people'
import { changeKinds, groupGoods, servicePoints } from '../../stock/shops/servicePoints'
import type { GroupBooking, GroupHolding } from '../../stock/shops/servicePoints'

const folder = '/plugins3/ServicePointAppointment'
sample(`${folder}/index`, {}, { title: '服务点预约' })
sample(`${folder}/ServicePoint/index`, {}, { as: 'promoter', title: '服务点管理' })
sample(`${folder}/MakeStock/index`, {}, { title: '服务点云仓' })
sample(`${folder}/MakeStock/distributionSubordinate`, { goods_id: 1 })
sample(`${folder}/LeaveAppointment`, { order_id: 1 })
sample(`${folder}/AppointmentCheckCode`, { id: 16 })
sample(`${folder}/AppointmentCheckCode`, { id: 14 })
sample(`${folder}/VerificationListLog`)
sample(`${folder}/WriteOff/submit`, { clerk_code: '50100016' }, { as: 'promoter' })
sample(`${folder}/WriteOff/submit`, { id: 14 }, { as: 'promoter' })
sample(`${folder}/VerificationListLog`, { type: 'point' }, { as: 'promoter' })
for (const page of ['ServicePoint/orderList', 'ServicePoint/productList', 'WriteOff/index'])
  sample(`${folder}/${page}`, {}, { as: 'promoter' })

/**
 * The product's name goes out as `goods_name`, while `name` carries its subtitle.
 */
const pictured = (goodsId: number, visit: Visit) => {
  const { name, subtitle, gallery } = visit.of(catalogue).find(goodsId)
  return { goods_name: name, pic_url: gallery[0], name: subtitle }
}
/**
 * Leaves the subtitle out, so that replies with an `orderDetail` do not get a stray `name`.
 */
const goodsLine = (goodsId: number, visit: Visit) => {
  const { goods_name, pic_url } = pictured(goodsId, visit)
  return { goods_name, pic_url }
}

/**
 * Looks among the people first and then in the member list. An id found in neither still gives an
 * object, with an empty nickname, and the `distribute` call relies on that to spot unknown
 * members.
 */
function memberOf(id: number, visit: Visit) {
  const person = visit.of(people).byId(id)
  const { nickname = '', avatar_url } = person ?? members.find((member) => member.id === id) ?? {}
  return { id, nickname, avatar_url }
}

// --- members and their goods ---

function orderOf(holding: GroupHolding, visit: Visit) {
  const { id, no, goodsId, num, used } = holding
  // `appointment_id` is present only while the holding has an open booking.
  const open = visit.of(groupGoods).openBookingOf(holding)
  return {
    id,
    order_no: no,
    orderDetail: goodsLine(goodsId, visit),
    num,
    use_num: used,
    ...(open && { appointment_id: open.id }),
  }
}

answer(servicePointApi.orders, (page, visit) =>
  paged(
    visit
      .of(groupGoods)
      .holdings.filter(({ userId, isMine, num }) => userId === visit.user.user_id && isMine && num > 0)
      .map((holding) => orderOf(holding, visit)),
    page,
  ),
)

// The keyword is searched in name and address joined together, and the empty default matches every
// point. Days and hours are left out of the reply when the point has none.
answer(servicePointApi.points, ({ keyword = '', ...page }) =>
  paged(
    servicePoints
      .filter(({ name, address }) => `${name}${address}`.includes(keyword))
      .map(({ id, name, address, desc, contact, userId, days, hours }) => ({
        id,
        name,
        address,
        desc,
        contact_name: contact,
        user_id: userId,
        logo: '/static/icon/store.svg',
        ...(days && { business_day: days }),
        ...(hours && { business_hours: hours }),
      })),
    page,
  ),
)

answer(servicePointApi.book, (form, visit) => ({
  id: visit.of(groupGoods).book(visit.user.user_id, form).id,
}))

// A booking of another member is refused. The code is sent only until the booking is written off;
// after that the time of the write-off takes its place.
answer(servicePointApi.appointment, ({ id }, visit) => {
  const { code, holding, pointId, at, remark, done } = visit.of(groupGoods).booking(id)
  if (holding.userId !== visit.user.user_id) refuse('预约不存在')
  const point = servicePoints.find((one) => one.id === pointId)
  return {
    id: Number(id),
    reserve_at: at,
    remark,
    servicePoint: point && { name: point.name, address: point.address },
    orderDetail: goodsLine(holding.goodsId, visit),
    ...(done ? { underwrite_at: timeText(done.time) } : { clerk_code: code }),
  }
})

/**
 * Gives 0 for an empty list.
 */
const numOf = (products: readonly { num: number }[]) => products.reduce((sum, { num }) => sum + num, 0)

function logRow({ id, at, pointId, done }: GroupBooking, visit: Visit): AppointmentLogRow {
  const point = servicePoints.find((one) => one.id === pointId)
  // An open booking, or one whose point is not found, gets the short row, where user id 0 stands
  // for no write-off.
  if (!done || !point) return { id, reserve_at: at, underwrite_user_id: 0 }
  return {
    id,
    reserve_at: at,
    underwrite_user_id: point.userId,
    underwriter: { user_id: point.userId, user: memberOf(point.userId, visit) },
    underwrite_at: timeText(done.time),
    servicePoint: { name: point.name },
    reserve_num: numOf(done.products),
    remaining_num: done.left,
  }
}

// Without an `order_id` all of the member's bookings are listed. The id is converted because the
// comparison is strict and a query may bring it as text.
answer(servicePointApi.appointments, ({ order_id, ...page }, visit) =>
  paged(
    visit
      .of(groupGoods)
      .bookings.filter(({ holding }) => holding.userId === visit.user.user_id)
      .filter(({ holding }) => !order_id || holding.id === Number(order_id))
      .map((booking) => logRow(booking, visit)),
    page,
  ),
)

// --- the staff of a service point ---

const clerkApi = servicePointApi.point

/** The service point that the member runs, with its appointments. */
function ownPoint(visit: Visit) {
  // The staff calls start here, so they see just the bookings made at the member's own point.
  const known = visit.of(groupGoods)
  const point = known.pointOf(visit.user.user_id)
  return { known, point, bookings: known.bookings.filter(({ pointId }) => pointId === point.id) }
}

function productsOf(visit: Visit): PointProduct[] {
  const { known, bookings } = ownPoint(visit)
  // Open bookings have no `done` and add nothing. If two bookings handed out 2 and 1 of the same
  // product, its `use_num` is 3. The stock comes from `groupGoods` as a whole, while the used
  // number covers this point's bookings.
  const handedOut = bookings.flatMap(({ done }) => done?.products ?? [])
  return [...known.stock].map(([id, stock]) => ({
    id,
    ...pictured(id, visit),
    stock,
    use_num: numOf(handedOut.filter((product) => product.id === id)),
  }))
}

answer(clerkApi.home, (_, visit) => {
  const { point, bookings } = ownPoint(visit)
  const products = productsOf(visit)
  // Sold out is whatever is not in stock, so the two numbers add up to the total.
  const in_stock = products.filter(({ stock }) => stock > 0).length
  return {
    name: point.name,
    logo: '/static/icon/store.svg',
    header_image: '/static/goods/teapot-clay-scene.svg',
    address: point.address,
    desc: point.desc,
    user: { nickname: point.contact, id: point.userId, mobile: visit.user.mobile },
    wait_num: bookings.filter(({ done }) => !done).length,
    products: { total: products.length, in_stock, sold_out: products.length - in_stock },
  }
})

/** A GET brings its numbers as text; without a status all count. */
const hasStatus = ({ done }: GroupBooking, status: number | undefined) =>
  status === undefined || Boolean(done) === (Number(status) === 1)

// Status 1 keeps the bookings that are written off and any other number the open ones. Remark and
// write-off time are left out when there are none.
answer(clerkApi.orders, ({ status, ...page }, visit) =>
  paged(
    ownPoint(visit)
      .bookings.filter((booking) => hasStatus(booking, status))
      .map(({ id, holding, at, remark, done }) => ({
        id,
        order_no: holding.no,
        user: memberOf(holding.userId, visit),
        orderDetail: goodsLine(holding.goodsId, visit),
        reserve_at: at,
        ...(remark && { remark }),
        ...(done && { underwrite_at: timeText(done.time) }),
      })),
    page,
  ),
)

// `>` binds tighter than `===`, so this compares "has stock" with "was asked for stock"; without
// `in_stock` all products pass.
answer(clerkApi.products, ({ in_stock, ...page }, visit) =>
  paged(
    productsOf(visit).filter(({ stock }) => in_stock === undefined || stock > 0 === (Number(in_stock) === 1)),
    page,
  ),
)

answer(clerkApi.log, ({ status, ...page }, visit) =>
  paged(
    ownPoint(visit)
      .bookings.filter((booking) => hasStatus(booking, status))
      .map((booking) => logRow(booking, visit)),
    page,
  ),
)

/**
 * The booking's id must come after the spread, since `orderOf` sets the id of the holding.
 * `product_num` adds up the stock of the given products, not what was used.
 */
function redeemed(booking: GroupBooking, products: PointProduct[], visit: Visit): RedeemedOrder {
  const product_num = products.reduce((sum, { stock }) => sum + stock, 0)
  return { ...orderOf(booking.holding, visit), id: booking.id, product_num, products }
}

answer(clerkApi.order, ({ clerk_code }, visit) => {
  const { known, point } = ownPoint(visit)
  // Products without stock cannot be chosen for handing out, so they are dropped before the order
  // is shown.
  const products = productsOf(visit).filter(({ stock }) => stock > 0)
  return redeemed(known.byCode(clerk_code, point.id), products, visit)
})

answer(clerkApi.logOrder, ({ id }, visit) => {
  const booking = ownPoint(visit).bookings.find((one) => one.id === Number(id)) ?? refuse('核销记录不存在')
  // Shows what was handed out at the time: `use_num` is the number given in this booking and stock
  // is set to 0, which makes `product_num` 0 too. An open booking gives an empty list.
  const products = (booking.done?.products ?? []).map((product) => ({
    id: product.id,
    ...pictured(product.id, visit),
    stock: 0,
    use_num: product.num,
  }))
  return redeemed(booking, products, visit)
})

answer(clerkApi.writeOff, ({ clerk_code, products }, visit) => {
  const { known, point } = ownPoint(visit)
  // The booking is looked up by code together with the point's id. The message is set afterwards,
  // so a write-off that throws reports no success.
  known.writeOff(known.byCode(clerk_code, point.id), products)
  visit.msg = '核销成功'
  return null
})

// --- the stock that members hand on ---

const stockApi = servicePointApi.stock
/**
 * Only the demo shopper counts as a service provider; the same test sets the flags in the replies
 * and guards `distribute`.
 */
const isServiceUser = ({ user }: Visit) => user.user_id === demoPeople.shopper.user_id

/** A member's groups by goods. */
function stockOf(visit: Visit) {
  const known = visit.of(groupGoods)
  const { user_id } = visit.user
  // Several holdings can be of the same goods, so the set makes `left` run once for each. Goods
  // with nothing left are dropped.
  const goods = new Set(
    known.holdings.filter(({ userId }) => userId === user_id).map(({ goodsId }) => goodsId),
  )
  return [...goods]
    .map((goodsId) => ({ goodsId, ...known.left(user_id, goodsId) }))
    .filter(({ num }) => num > 0)
}

answer(stockApi.centre, (_, visit) => {
  const { user_id } = visit.user
  // Adds up the member's incomes of all time, in cents.
  const earned = visit.of(groupGoods).incomes.filter(({ userId }) => userId === user_id)
  return {
    user: memberOf(user_id, visit),
    is_service_user: isServiceUser(visit) ? 1 : 0,
    ...(isServiceUser(visit) && { service_user: { level: { name: '区县服务商' } } }),
    stock_num: numOf(stockOf(visit)),
    capital_amount: priceText(earned.reduce((sum, { cents }) => sum + cents, 0)),
  }
})

const stockGoods = (goodsId: number, visit: Visit) => {
  const { goods_name, pic_url } = pictured(goodsId, visit)
  return { goods_name, cover_pic: pic_url }
}

answer(stockApi.list, (page, visit) => {
  const stock = stockOf(visit)
  const rows = stock.map(({ goodsId, num, holdings }) => ({
    goods_id: goodsId,
    goods: stockGoods(goodsId, visit),
    num,
    is_mine: holdings.some(({ isMine }) => isMine) ? 1 : 0,
  }))
  // The total covers the whole stock, not just the rows of the requested page.
  return { ...paged(rows, page), totalData: numOf(stock), is_service_user: isServiceUser(visit) ? 1 : 0 }
})

answer(stockApi.goods, ({ goods_id }, visit) => ({
  ...stockGoods(Number(goods_id), visit),
  num: visit.of(groupGoods).left(visit.user.user_id, Number(goods_id)).num,
}))

/**
 * The filter list and the change log both take their texts from here, so a new kind needs an entry
 * in this table.
 */
const changeTexts = {
  [changeKinds.bought]: '购买入库',
  [changeKinds.received]: '上级分发',
  [changeKinds.handedOn]: '分发下级',
  [changeKinds.redeemed]: '核销兑换',
}

// `Object.entries` returns the keys as text, hence the conversion back to numbers.
answer(stockApi.changeTypes, () => ({
  stockTypeList: Object.entries(changeTexts).map(([type, name]) => ({ name, type: Number(type) })),
}))

// Both dates are inclusive and compared as text, which works as long as the query writes days the
// way `dayText` does, year first and zero-padded. Bought and received stock has direction 1, the
// other kinds 2.
answer(stockApi.changes, ({ start_date, end_date, type, ...page }, visit) =>
  paged(
    visit
      .of(groupGoods)
      .changes.filter(({ userId }) => userId === visit.user.user_id)
      .filter(({ kind }) => !type || kind === Number(type))
      .filter(
        ({ time }) =>
          (!start_date || dayText(time) >= start_date) && (!end_date || dayText(time) <= end_date),
      )
      .map(({ id, time, kind, goodsId, num, otherId }) => ({
        id,
        from_desc: changeTexts[kind],
        created_at: Math.floor(time / 1000),
        goods_name: pictured(goodsId, visit).goods_name,
        num,
        direction: kind === changeKinds.bought || kind === changeKinds.received ? 1 : 2,
        ...(otherId && { contributor: memberOf(otherId, visit) }),
      })),
    page,
  ),
)

// Without a keyword the first eight members are suggested. Otherwise the keyword must equal the
// whole id, so a part of it finds nobody, and the visitor's own id is skipped.
answer(stockApi.searchUser, ({ keyword }, visit) => {
  const { user_id } = visit.user
  if (!keyword) return members.slice(0, 8).map(({ id }) => memberOf(id, visit))
  const others = [...visit.of(people).all.map((person) => person.user_id), ...members.map(({ id }) => id)]
  return others.filter((id) => id !== user_id && String(id) === keyword).map((id) => memberOf(id, visit))
})

answer(stockApi.distribute, ({ goods_id, user_id, num }, visit) => {
  if (!isServiceUser(visit)) refuse('您还不是服务商')
  const { nickname } = memberOf(user_id, visit)
  // An empty nickname means the id is unknown. All checks come before `handOn`, so a refused call
  // moves no stock.
  if (!nickname || user_id === visit.user.user_id) refuse('请选择其他用户')
  visit.of(groupGoods).handOn(visit.user.user_id, user_id, goods_id, num)
  return { distribution_content: `已向${nickname}分发${num}组` }
})

// The month is matched as the start of the day text, and times go out in whole seconds, rounded
// down.
answer(stockApi.capital, ({ month, ...page }, visit) =>
  paged(
    visit
      .of(groupGoods)
      .incomes.filter(({ userId }) => userId === visit.user.user_id)
      .filter(({ time }) => !month || dayText(time).startsWith(month))
      .map(({ id, time, sourceId, goodsId, num, desc, orderNo, cents }) => {
        const { nickname } = memberOf(sourceId, visit)
        return {
          id,
          created_at: Math.floor(time / 1000),
          sourceUser: { id: sourceId, nickname },
          goods_name: pictured(goodsId, visit).goods_name,
          goods_num: num,
          desc,
          order_no: orderNo,
          amount: priceText(cents),
        }
      }),
    page,
  ),
)
