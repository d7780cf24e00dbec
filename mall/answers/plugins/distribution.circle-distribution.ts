/*
 * Answers the distribution centres: a member's standing, the application to join, the commission
 * logs and goods for buying again. Two programmes share the code for the standing and differ only
 * in the level name. Applications are kept per member and not per programme, so applying in one
 * counts in the other as well. Until a member is a distributor, asking for the standing ends in a
 * refusal that tells the page which step to show.
 */
import { circleDistributionApi } from '@/routes/plugins1/CircleDistribution/api'
import { addonCalls } from '@/utils/api/addons'
import type { DistributionInfo } from '@/utils/api/records/promotion'
import { ApplyStep } from '@/utils/api/records/recruitment'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { cheapestGoods } from '../../stock/goods/goodsReplies'
import { paged } from '../../engine/paging'
import { commissionsOf } from '../../stock/money/commissions'
import { distributorApplications, isDistributor } from '../../stock/people/distributors'
import { levelIn } from '../../stock/people/levelRights'
import { sample } from '../../engine/samples'
import { commissionOf, sumOf, teamOrdersOf, type TeamOrder } from '../../stock/people/teamOrders'

for (const [route, title] of [
  ['/plugins/distribution/index', '分销中心'],
  ['/plugins1/premiumDistribution/index', '尊享分销'],
  ['/plugins1/CircleDistribution/index', '圈层分销'],
] as const) {
  sample(route, {}, { title, as: 'promoter' })
}
// Who hasn't joined is led to the application.
sample('/plugins/distribution/index')

for (const route of [
  '/plugins/distribution/apply',
  '/plugins1/premiumDistribution/apply',
  '/plugins1/CircleDistribution/apply',
]) {
  sample(route)
}

function standing(visit: Visit, programme: string): DistributionInfo {
  const { nickname, avatar_url, user_id } = visit.user
  const protocol = '<p>分销商应如实介绍商品，佣金在售后期结束后结算。</p>'
  // The refusals carry data for the page: is_apply is 2 while an application is under review and 1
  // otherwise. The review has to be checked first, since the second refusal has no condition.
  if (!isDistributor(visit)) {
    const { step } = visit.of(distributorApplications).of(user_id)
    if (step === ApplyStep.underReview) refuse('您的申请正在审核中', 1, { is_apply: 2, protocol })
    refuse('您还不是分销商，申请通过后即可赚取佣金', 1, { is_apply: 1, protocol })
  }
  const orders = teamOrdersOf(visit)
  // Adds up commissions over the same orders under different conditions. Unsettled and settled
  // ones make up total_income: 200 and 300 cents give 500. yesterday_price covers the 24 hours
  // before the visit, not a calendar day, whether settled or not.
  const earned = (counts: (order: TeamOrder) => boolean) =>
    priceText(sumOf(orders.filter(counts), commissionOf))
  return {
    nickname,
    avatar_url,
    level_name: levelIn(programme),
    is_show_share_level: 1,
    frozen_price: earned(({ isSettled }) => !isSettled),
    total_price: earned(({ isSettled }) => isSettled),
    yesterday_price: earned(({ at }) => at > visit.now - dayMs),
    total_income: earned(() => true),
    protocol,
  }
}

const { distribution } = addonCalls.promotion

answer(distribution.info, (_, visit) => standing(visit, 'distribution'))
answer(circleDistributionApi.info, (_, visit) => standing(visit, 'CircleDistribution'))
// Both programmes file the same application, under the member's id and with id 0.
for (const { apply } of [distribution, circleDistributionApi]) {
  answer(apply, (_, visit) => {
    visit.of(distributorApplications).apply(visit.user.user_id, { id: 0 })
    visit.msg = '申请已提交，请等待审核'
    return null
  })
}
answer(distribution.logList, ({ list_type, ...page }, visit) => paged(commissionsOf(visit, list_type), page))
// The reminder goes on the very first row of the log. The index is counted before paging, so later
// pages don't repeat it on their first rows.
answer(circleDistributionApi.logs, ({ list_type, ...page }, visit) =>
  paged(
    commissionsOf(visit, list_type).map((row, index) => ({
      ...row,
      repurchase_msg: index === 0 ? '本月再购满99元即可继续获得收益' : '',
    })),
    page,
  ),
)
answer(circleDistributionApi.repurchaseGoods, (page, visit) => paged(cheapestGoods(visit), page))
