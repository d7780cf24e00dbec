/*
 * Runs a digital coin account and shows the red packets that team orders release. The coins are
 * entries in the common wallet under one account name; sending and converting change them, while
 * the log and the previews read them. The red packets are worked out from the team's orders at
 * each request and aren't booked into that account here. An order's settled state alone moves its
 * packet from frozen to released.
 */
import { digitalApi, releaseApi, ReleaseStatus } from '@/routes/plugins3/ContributionRelease/api'
import { answer, refuse, slice, type Visit } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { catalogue } from '../../stock/goods/goods'
import { goodsRow } from '../../stock/goods/goodsReplies'
import { paged } from '../../engine/paging'
import { guardedAmount, passwordRule } from '../../stock/money/payPassword'
import { demoPeople } from '../../stock/people/people'
import { receiverOf } from '../../stock/people/callers'
import { sample } from '../../engine/samples'
import { perCent, pricedGoods, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'
import { centsPerPoint, wallet } from '../../stock/money/wallet'

sample('/plugins3/ContributionRelease/currency/list', {}, { title: '数字币' })
sample('/plugins3/ContributionRelease/currency/digitalList', {}, { title: '红包释放' })
sample('/plugins3/ContributionRelease/currency/digitalTransmit', { from: 'digital', to: 'balance' })
sample('/plugins3/ContributionRelease/currency/transmit')

const coin = '青禾币'
const account = 'digital'

/** The wallet with the digital coins that people have had before. */
const coins = slice((mall) => {
  // This is the common wallet itself, not a copy. Reading it through coins makes sure that the
  // entries below are there.
  const accounts = mall.of(wallet)
  const { shopper, promoter } = demoPeople
  // Entered oldest first. Each of the two people gains 26,000 + 12,800 - 5,000 = 33,800 cents.
  for (const { user_id } of [shopper, promoter]) {
    accounts.credit(user_id, account, 26_000, '红包释放', { time: mall.now() - 40 * dayMs })
    accounts.credit(user_id, account, 12_800, '红包释放', { time: mall.now() - 20 * dayMs })
    accounts.debit(user_id, account, 5000, '商城支付', { time: mall.now() - 9 * dayMs })
  }
  return accounts
})

const holds = (visit: Visit) => visit.of(coins).holds(visit.user.user_id, account)

answer(digitalApi.account, (_, visit) => ({
  ...passwordRule(visit),
  name: coin,
  digital: priceText(holds(visit)),
  forwarding_charge: '0%',
}))

answer(digitalApi.log, ({ change_type, ...page }, visit) => {
  const entries = visit.of(coins).entries(visit.user.user_id, account)
  const rows = entries.map((entry) => ({
    id: entry.id,
    created_at: Math.floor(entry.time / 1000),
    source_text: entry.reason,
    desc: `剩余${priceText(entry.after)}`,
    change_type: entry.amount > 0 ? 'add' : 'sub',
    change_num: priceText(Math.abs(entry.amount)),
  }))
  // The filter runs before paging, so pages are cut from matching rows. Without a change_type both
  // directions are listed.
  return {
    ...paged(
      rows.filter((row) => !change_type || row.change_type === change_type),
      page,
    ),
    enable_to_balance: 1,
    enable_to_score: 1,
    enable_transfer: 1,
    balance_name: '余额',
    score_name: '积分',
    digital_name: coin,
  }
})

// Both the amount and the receiver are settled before any coins move, so a refusal at either step
// leaves the wallet as it was.
answer(digitalApi.transfer, ({ user_id, ...sent }, visit) => {
  const cents = guardedAmount(sent, visit)
  const receiver = receiverOf(user_id, visit)
  visit.of(coins).transfer(visit.user.user_id, receiver.user_id, account, cents, `${coin}转送`)
  visit.msg = '转送成功'
  return null
})

/** What one coin gives. */
const targets: Record<string, { name: string; ratio: number }> = {
  balance: { name: '余额', ratio: 1 },
  score: { name: '积分', ratio: 100 / centsPerPoint },
}
/**
 * Known targets are the keys of the table above, which double as account names in the wallet. A
 * new target needs an entry there before it can be previewed or converted to.
 */
const targetOf = (to: string) => targets[to] ?? refuse('暂不支持转换')

answer(digitalApi.previewConvert, ({ to }, visit) => ({
  ...passwordRule(visit),
  currency: priceText(holds(visit)),
  from_text: coin,
  to_text: targetOf(to).name,
  from_ratio: 1,
  to_ratio: targetOf(to).ratio,
}))

answer(digitalApi.convert, ({ to, ...sent }, visit) => {
  // Comes first, so that an unknown target is refused before anything is debited.
  const { name } = targetOf(to)
  const cents = guardedAmount(sent, visit)
  const { user_id } = visit.user
  visit.of(coins).debit(user_id, account, cents, `转为${name}`)
  // Points are whole, so a remainder too small for a point is dropped. If a point cost 10 cents,
  // 1,005 cents would give 100 points. The balance takes the cents unchanged.
  const gained = to === 'score' ? Math.floor(cents / centsPerPoint) : cents
  visit.of(coins).credit(user_id, to, gained, `${coin}转入`)
  visit.msg = '转换成功'
  return null
})

const redPacket = ({ cents }: TeamOrder) => perCent(cents, 20)
/**
 * All or nothing: an order of 10,000 cents has a packet of 2,000, which counts as released once
 * the order is settled and as 0 before. Packet less released is therefore what is still frozen.
 */
const released = (order: TeamOrder) => (order.isSettled ? redPacket(order) : 0)

answer(releaseApi.redPackets, (_, visit) => {
  const orders = teamOrdersOf(visit)
  return {
    frozen_redpack_name: '冻结红包',
    frozen_redpack: priceText(sumOf(orders, (order) => redPacket(order) - released(order))),
    active_redpack_name: '激活红包',
    redpack: priceText(sumOf(orders, released)),
  }
})

// Part of an order number is enough to find it. The friend rows are the third, eighth and so on of
// the filtered list, counted before paging, so they stay put from page to page but can change with
// the search. The service fee of a settled order, 20 cents on a packet of 2,000, is listed on its
// own and not taken off free_num.
answer(releaseApi.records, ({ order_no = '', ...page }, visit) =>
  paged(
    teamOrdersOf(visit)
      .filter(({ no }) => no.includes(order_no))
      .map((order, index) => ({
        created_at: Math.floor(order.at / 1000),
        status: order.isSettled ? ReleaseStatus.released : ReleaseStatus.releasing,
        status_msg: order.isSettled ? '已释放' : '释放中',
        // Some red packets come for a friend, not for an order.
        ...(index % 5 === 2
          ? { user: order.buyer }
          : {
              order: {
                detail: pricedGoods(order),
              },
            }),
        desc: '好友首次购物奖励',
        frozen_num: priceText(redPacket(order)),
        frozen_num_name: '冻结红包',
        wait_frozen_num: priceText(redPacket(order) - released(order)),
        wait_frozen_num_name: '待释放',
        free_num: priceText(released(order)),
        free_num_name: '已释放',
        deduct: order.isSettled
          ? [{ deduct_name: '平台服务费', deduct_num: priceText(perCent(redPacket(order), 1)) }]
          : [],
      })),
    page,
  ),
)

// The frozen log has a row for each order, settled or not; other types list settled orders. Both
// show the full packet as an addition.
answer(releaseApi.log, ({ type, ...page }, visit) =>
  paged(
    teamOrdersOf(visit)
      .filter(({ isSettled }) => type === 'frozen' || isSettled)
      .map((order) => ({
        created_at: Math.floor(order.at / 1000),
        order_no: order.no,
        desc: type === 'frozen' ? '购物奖励冻结' : '红包释放到账',
        change_type: 'add',
        change_num: priceText(redPacket(order)),
      })),
    page,
  ),
)

answer(releaseApi.goods, ({ keyword, ...page }, visit) =>
  paged(
    visit
      .of(catalogue)
      .search({ keyword })
      .map((goods) => goodsRow(goods, visit)),
    page,
  ),
)
