/*
 * Serves a clerk's write-offs: totals and latest entries for the home page, the kinds to filter
 * by, and a filtered list. Apart from the fixed list of kinds, the answers start from own, which
 * narrows the shared writeOffs to those of the caller. The amounts come from rewardFor, asked anew
 * on each request, and incomeOf joins them with the buyer into one row. Nothing is changed here,
 * so the calls may come in any order.
 */
import { writeOffClerkApi } from '@/routes/plugins3/WWriteOff/api'
import { answer, type Visit } from '../../engine'
import { dayText, isBetween, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { people } from '../../stock/people/people'
import { staffedStore, stores } from '../../stock/shops/stores'
import { sumOf } from '../../stock/people/teamOrders'
import { writeOffs, type WriteOff } from '../../stock/orders/writeOffs'

sample('/plugins4/WriteOff/index', {}, { title: '核销' })
sample('/plugins4/WriteOff/index', { tabIndex: 1 })
sample('/plugins3/WWriteOff/index', {}, { title: '核销员' })
sample('/plugins3/WWriteOff/my_writeoff_list')
sample('/plugins3/WWriteOff/check_code', {}, { title: '查询核销码' })

/** By where the order came from. */
const kinds = { store: '门店订单', mall: '商城订单', coupon: '优惠券', card: '次卡' }
/**
 * A storeId of 0 counts as none, so such an order belongs to the mall.
 */
const kindOf = ({ order }: WriteOff) => (order.storeId ? 'store' : 'mall')

/**
 * Matches the clerk by object identity, not by id. The order of the shared list is kept, and both
 * recent and the paging rely on it.
 */
function own(visit: Visit) {
  const clerk = visit.of(writeOffs).caller(visit)
  return visit.of(writeOffs).all.filter((one) => one.clerk === clerk)
}

function incomeOf(writeOff: WriteOff, visit: Visit) {
  const { cents, isSettled } = visit.of(writeOffs).rewardFor(writeOff)
  // The empty object keeps the destructuring from throwing when the buyer is not found; the row
  // then has user_id 0 and no name.
  const { user_id = 0, nickname = '', avatar_url } = visit.of(people).byId(writeOff.order.userId) ?? {}
  return {
    id: writeOff.id,
    user_id,
    nickname,
    avatar_url,
    status: isSettled ? '已结算' : '待结算',
    status_type: Number(isSettled),
    order_no: writeOff.order.no,
    amount: priceText(cents),
    created_at: timeText(writeOff.at),
  }
}

answer(writeOffClerkApi.home, (_, visit) => {
  const done = own(visit)
  const { user_id: id, nickname, level_name, avatar_url } = visit.user
  const store = visit.of(stores).find((one) => one.id === staffedStore)
  // Worked out once for the three tiles. As isSettled splits the rewards in two, the settled and
  // unsettled sums add up to the total.
  const earned = done.map((one) => visit.of(writeOffs).rewardFor(one))
  const tile = (text: string, rewards: typeof earned) => ({
    text,
    price: priceText(sumOf(rewards, ({ cents }) => cents)),
    company: '元',
  })
  // today_num compares day texts, so it counts by calendar day and not over the last 24 hours.
  return {
    user: { id, nickname, level_name, avatar_url, store_name: store?.name ?? '' },
    total_num: done.length,
    today_num: done.filter(({ at }) => dayText(at) === dayText(visit.now)).length,
    accountList: [
      tile('累计收益', earned),
      tile(
        '已结算',
        earned.filter(({ isSettled }) => isSettled),
      ),
      tile(
        '待结算',
        earned.filter(({ isSettled }) => !isSettled),
      ),
    ],
  }
})

answer(writeOffClerkApi.recent, (_, visit) => ({
  list: own(visit)
    .slice(0, 5)
    .map((one) => incomeOf(one, visit)),
}))

answer(writeOffClerkApi.types, () => ({
  capital_type_list: Object.entries(kinds).map(([value, label]) => ({ value, label })),
}))

answer(writeOffClerkApi.records, ({ start_date, end_date, type, ...page }, visit) => {
  // Without a type both kinds pass. Dates are compared as day text, so the time of day plays no
  // part.
  const found = own(visit).filter(
    (one) => (!type || kindOf(one) === type) && isBetween(dayText(one.at), start_date, end_date),
  )
  return paged(
    found.map((one) => incomeOf(one, visit)),
    page,
  )
})
