/*
 * Shows write-off rewards from two sides: to the clerk who did them, and to the store where they
 * were done. The two sides differ only in the predicate, ofClerk or ofStore, that is handed to
 * rewards. From there the path is the same: rewards filters and adds the amounts, tiles sums them
 * per state, and rewardRecord makes the rows that are paged. Everything is derived from writeOffs
 * on each request, without changing it.
 */
import { platformClerkApi, storeRewardApi } from '@/routes/plugins4/platformStoreClerk/api'
import { answer, type Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { people } from '../../stock/people/people'
import { staff } from '../../stock/people/staff'
import { sumOf } from '../../stock/people/teamOrders'
import { writeOffs, type WriteOff } from '../../stock/orders/writeOffs'

sample('/plugins4/platformStoreClerk/income_list', {}, { title: '核销收益' })
sample('/plugins4/platformStoreClerk/income_list', { type: 'admin' }, { staff: 'store' })
sample('/plugins4/platformStoreClerk/statistics_list', {}, { staff: 'store' })

/**
 * The keys double as the type values that rewards understands, so renaming one changes the filter
 * as well as the tile.
 */
const kinds = { all: '累计奖励', settled: '已结算', unsettled: '待结算' }

/**
 * Takes the wanted write-offs, merges in what rewardFor says of each, then narrows by state. The
 * merge has to come before the last filter, which reads isSettled. The spread makes new objects,
 * so the stored write-offs stay as they are. A missing type means all; a type other than all or
 * settled selects the unsettled ones.
 */
function rewards(visit: Visit, isWanted: (one: WriteOff) => boolean, type = 'all') {
  const all = visit.of(writeOffs)
  return all.all
    .filter(isWanted)
    .map((one) => ({ ...one, ...all.rewardFor(one) }))
    .filter(({ isSettled }) => type === 'all' || (type === 'settled') === isSettled)
}
type Reward = ReturnType<typeof rewards>[number]

const tiles = (visit: Visit, isWanted: (one: WriteOff) => boolean) =>
  Object.entries(kinds).map(([type, text]) => {
    // Summed in cents and formatted once at the end, so no rounding creeps in between.
    const cents = sumOf(rewards(visit, isWanted, type), (reward) => reward.cents)
    return { type, text, price: priceText(cents), company: '元' }
  })

/**
 * An order with several lines gives one row with the names joined, not a row for each line.
 */
const rewardRecord = ({ order, cents, at }: Reward) => ({
  goods_name: order.price.lines.map(({ name }) => name).join('、'),
  order_no: order.no,
  reward_num: priceText(cents),
  clerk_time: timeText(at),
  amounts: 1,
})

/**
 * Looks the caller up once and returns a predicate, so the lookup is not repeated for every
 * write-off.
 */
const ofClerk = (visit: Visit) => {
  const { user_id } = visit.of(writeOffs).caller(visit)
  return ({ clerk }: WriteOff) => clerk.user_id === user_id
}
answer(platformClerkApi.income, (_, visit) => {
  const { nickname, user_id, avatar_url } = visit.user
  return { nickname, user_id, avatar_url, accountList: tiles(visit, ofClerk(visit)) }
})
answer(platformClerkApi.records, ({ type, ...page }, visit) =>
  paged(rewards(visit, ofClerk(visit), type).map(rewardRecord), page),
)

const ofStore = (visit: Visit) => {
  const { id } = staff.store.caller(visit)
  return ({ storeId }: WriteOff) => storeId === id
}
// The store takes the place of the person here: its name, id and logo fill the same fields as in
// the clerk's answer.
answer(storeRewardApi.income, (_, visit) => {
  const { id, store_name, logo_img } = staff.store.caller(visit)
  return {
    nickname: store_name,
    user_id: id,
    avatar_url: logo_img,
    accountList: tiles(visit, ofStore(visit)),
  }
})
answer(storeRewardApi.records, ({ type, ...page }, visit) =>
  paged(rewards(visit, ofStore(visit), type).map(rewardRecord), page),
)
answer(storeRewardApi.statistics, (page, visit) => {
  const rows = rewards(visit, ofStore(visit)).map((reward) => {
    // A buyer who is not found leaves user undefined, and the row is still listed.
    const buyer = visit.of(people).byId(reward.order.userId)
    const { nickname, user_id } = reward.clerk
    return {
      ...rewardRecord(reward),
      user: buyer && {
        id: buyer.user_id,
        nickname: buyer.nickname,
        avatar_url: buyer.avatar_url,
        mobile: buyer.mobile,
      },
      clerk_user_info: `${nickname}（ID：${user_id}）`,
    }
  })
  return paged(rows, page)
})
