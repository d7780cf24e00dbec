/*
 * Shows a subsidy of 2 percent on the orders of a member's team, as totals and as a list. Both
 * read the team's orders afresh and sort them with `statusOf`, so a total and the rows listed
 * under the same status rest on the same rule.
 */
import { channelSubsidyApi, SubsidyFilter, SubsidyStatus } from '@/routes/customAddons4/ChannelSubsidy/api'
import { answer } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { perCent, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

sample('/customAddons4/ChannelSubsidy/index', {}, { title: '渠道补贴' })

const subsidy = ({ cents }: TeamOrder) => perCent(cents, 2)
/** Small orders bring a subsidy that lapses. */
const smallCents = 5000

/**
 * Settlement is tested first, so a small order lapses only once it is settled. The limit applies
 * to the order and not to the subsidy: settled orders of 4999 cents are expired, those of 5000 are
 * settled.
 */
function statusOf({ cents, isSettled }: TeamOrder) {
  if (!isSettled) return SubsidyStatus.unsettled
  return cents < smallCents ? SubsidyStatus.expired : SubsidyStatus.settled
}

// Lapsed subsidies appear in neither total.
answer(channelSubsidyApi.getUserData, (_, visit) => {
  const total = (status: number) =>
    priceText(
      sumOf(
        teamOrdersOf(visit).filter((order) => statusOf(order) === status),
        subsidy,
      ),
    )
  return { settled_amount: total(SubsidyStatus.settled), unsettled_amount: total(SubsidyStatus.unsettled) }
})

/**
 * Translates the client's filter into a status. A filter without an entry, such as the default 0
 * if it is not listed, gives undefined, which the list takes as no filter; lapsed orders show up
 * only there.
 */
const wanted: Record<number, number> = {
  [SubsidyFilter.settled]: SubsidyStatus.settled,
  [SubsidyFilter.unsettled]: SubsidyStatus.unsettled,
}

answer(channelSubsidyApi.getCapitalList, ({ settlement_status = 0, ...page }, visit) => {
  const status = wanted[settlement_status]
  const orders = teamOrdersOf(visit).filter((order) => status === undefined || statusOf(order) === status)
  return paged(
    orders.map((order) => ({
      user: order.buyer,
      settlement_status: statusOf(order),
      order_create_text: order.time,
      reward_type_text: '渠道订单补贴',
      reward_money: priceText(subsidy(order)),
    })),
    page,
  )
})
