/*
 * Serves a member's stock of goods groups: what is left, how it changed, what it earned, and the
 * handing on of groups to another member. The replies read the holdings, changes and incomes of
 * the shared groupGoods record and keep the rows whose userId is the visitor's. Only distribute
 * writes to it, through handOn, after its checks have passed. Amounts stay in cents and times in
 * milliseconds until a reply turns them into price text and seconds.
 */
import { servicePointApi } from '@/routes/plugins3/ServicePointAppointment/api'
import { answer, refuse, type Visit } from '../../../engine'
import { dayText, isBetween, priceText } from '../../../engine/format'
import { paged } from '../../../engine/paging'
import { sample } from '../../../engine/samples'
import { demoPeople, members, people } from '../../../stock/people/people'
import { changeKinds, groupGoods } from '../../../stock/shops/servicePoints'
import { memberOf, numOf, pictured } from './appointments'

const folder = '/plugins3/ServicePointAppointment/MakeStock'
sample(`${folder}/index`, {}, { title: '服务点云仓' })
sample(`${folder}/distributionSubordinate`, { goods_id: 1 })

const stockApi = servicePointApi.stock
/**
 * One fixed demo member counts as a service user. The flag is worked out on each call, so there is
 * no stored state to keep in step.
 */
const isServiceUser = ({ user }: Visit) => user.user_id === demoPeople.shopper.user_id

/** A member's groups by goods. */
function stockOf(visit: Visit) {
  const known = visit.of(groupGoods)
  const { user_id } = visit.user
  // A member can have several holdings of the same goods. The set keeps each goods id once, so
  // left() is asked once per goods and no group is listed twice.
  const goods = new Set(
    known.holdings.filter(({ userId }) => userId === user_id).map(({ goodsId }) => goodsId),
  )
  // Goods of which none are left drop out here, so callers never see a row with num 0.
  return [...goods]
    .map((goodsId) => ({ goodsId, ...known.left(user_id, goodsId) }))
    .filter(({ num }) => num > 0)
}

answer(stockApi.centre, (_, visit) => {
  const { user_id } = visit.user
  const earned = visit.of(groupGoods).incomes.filter(({ userId }) => userId === user_id)
  // For other members the spread of false adds nothing, so service_user is absent from the reply
  // and not null.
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
  // totalData is taken from the whole stock before paging, so it doesn't vary with the page asked
  // for.
  return { ...paged(rows, page), totalData: numOf(stock), is_service_user: isServiceUser(visit) ? 1 : 0 }
})

answer(stockApi.goods, ({ goods_id }, visit) => stockGoods(goods_id, visit))

const changeTexts = {
  [changeKinds.bought]: '购买入库',
  [changeKinds.received]: '上级分发',
  [changeKinds.handedOn]: '分发下级',
  [changeKinds.redeemed]: '核销兑换',
}

// Object keys come back as strings. Number restores them, because the changes answer compares type
// with kind by ===.
answer(stockApi.changeTypes, () => ({
  stockTypeList: Object.entries(changeTexts).map(([type, name]) => ({ name, type: Number(type) })),
}))

// A missing or zero type lets all kinds through. In the rows, direction 1 marks groups that came
// in (bought or received) and 2 those that went out.
answer(stockApi.changes, ({ start_date, end_date, type, ...page }, visit) =>
  paged(
    visit
      .of(groupGoods)
      .changes.filter(({ userId }) => userId === visit.user.user_id)
      .filter(({ kind }) => !type || kind === type)
      .filter(({ time }) => isBetween(dayText(time), start_date, end_date))
      .map(({ time, kind, goodsId, num, otherId }) => ({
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

answer(stockApi.searchUser, ({ keyword }, visit) => {
  const { user_id } = visit.user
  if (!keyword) return members.slice(0, 8).map(({ id }) => memberOf(id, visit))
  // With a keyword the whole id has to match, so 12 doesn't find 123.
  const others = [...visit.of(people).all.map((person) => person.user_id), ...members.map(({ id }) => id)]
  return others.filter((id) => id !== user_id && String(id) === keyword).map((id) => memberOf(id, visit))
})

answer(stockApi.distribute, ({ goods_id, user_id, num }, visit) => {
  if (!isServiceUser(visit)) refuse('您还不是服务商')
  const { nickname } = memberOf(user_id, visit)
  // A member without a nickname is treated as not found. This and handing on to oneself must be
  // refused before handOn changes the stock.
  if (!nickname || user_id === visit.user.user_id) refuse('请选择其他用户')
  visit.of(groupGoods).handOn(visit.user.user_id, user_id, goods_id, num)
  return { distribution_content: `已向${nickname}分发${num}组` }
})

// The month is matched as a prefix of the day text, so it has to be written the way that text
// begins. Without it all months count.
answer(stockApi.capital, ({ month, ...page }, visit) =>
  paged(
    visit
      .of(groupGoods)
      .incomes.filter(({ userId }) => userId === visit.user.user_id)
      .filter(({ time }) => !month || dayText(time).startsWith(month))
      .map(({ time, sourceId, goodsId, num, desc, orderNo, cents }) => {
        const { nickname } = memberOf(sourceId, visit)
        return {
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
