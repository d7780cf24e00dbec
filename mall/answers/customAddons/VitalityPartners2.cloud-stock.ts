/*
 * Answers the reward lists of the cloud stock pages: equal level rewards, price differences and
 * lost profits. Each list takes its records from stockRewards, filters them by month, joins the
 * fields from purchase with its own amount and text, and cuts the result into pages. The amounts
 * at the top serve only the sample addresses.
 */
import { cloudStockRewardApi, type StockProfit } from '@/routes/customAddons/VitalityPartners2/api'
import { answer, type Visit } from '../../engine'
import { dayText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { stockRewards } from '../../stock/money/stockRewards'
import { piecesOf, type TeamOrder } from '../../stock/people/teamOrders'

const amounts = {
  pending_level_reward: {
    equal_award_frozen_price: '86.20',
    equal_award_price: '312.40',
    total_equal_award_price: '398.60',
  },
  settled_level_reward: {
    equal_award_frozen_price: '86.20',
    equal_award_price: '312.40',
    total_equal_award_price: '398.60',
  },
  price_difference: { difference_profit: '1260.00' },
  forfeited_amount: { loss_amount: '35.50' },
}
// Each key becomes the code of one sample address and its amounts travel along as JSON text in
// params.
for (const [code, params] of Object.entries(amounts)) {
  const query = { code, params: JSON.stringify(params) }
  sample('/customAddons/VitalityPartners2/index', query, { as: 'promoter' })
}

/**
 * The creation time goes out in seconds here, while the filters by month below compare the text in
 * order.time.
 */
const purchase = (order: TeamOrder) => ({
  created_at: order.seconds,
  from_user_id: order.buyer.id,
  from_user_mobile: order.mobile,
  goods_name: order.goods_name,
  num: piecesOf(order),
  order_no: order.no,
})

/** The page names the present month, and sends none, until another is chosen. */
const shownMonth = (month = '', { now }: Visit) => month || dayText(now).slice(0, 7)

// A month is a prefix such as '2027-01', matched against the start of the settled record's time.
// Unsettled records pass whatever month is chosen.
answer(cloudStockRewardApi.equalLevel, ({ active_name, month, ...page }, visit) =>
  paged(
    stockRewards.equalLevel
      .records(visit, active_name, { settled: 'settlement', unsettled: 'noSettlement' })
      // What is still to be settled stands under no month.
      .filter(({ time, isSettled }) => !isSettled || time.startsWith(shownMonth(month, visit)))
      .map((order) => ({
        ...purchase(order),
        change_num: order.amount,
        capital_type_text: '平级奖',
        desc: `${order.buyer.nickname}补货`,
      })),
    page,
  ),
)

/**
 * The position matters: type counts from 1, so type 2 means the second entry. Kinds are dealt out
 * by index before the filter, so an order keeps its kind whichever month or type is asked for. A
 * type of 0 or none admits all three.
 */
const businessTypes = ['上级配货', '下级补货', '会员买货']

/** Each business in turn. */
const profitsOf =
  (reward: typeof stockRewards.profit) =>
  (
    { type, month, ...page }: { type?: number; month?: string; page?: number; limit?: number },
    visit: Visit,
  ) =>
    paged(
      reward
        .records(visit)
        .map((order, index) => ({ order, kind: index % 3 }))
        .filter(
          ({ order, kind }) =>
            (!type || type === kind + 1) && order.time.startsWith(shownMonth(month, visit)),
        )
        .map(({ order, kind }): StockProfit => ({
          ...purchase(order),
          money: order.amount,
          type_text: businessTypes[kind] ?? '',
        })),
      page,
    )

// Both lists have the same shape and differ only in the reward that their records come from.
answer(cloudStockRewardApi.priceDifference, profitsOf(stockRewards.profit))
answer(cloudStockRewardApi.lost, profitsOf(stockRewards.lost))
