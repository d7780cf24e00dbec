/*
 * Answers the signing in at an opening activity and the income that a promoter draws from it.
 * Signing in is remembered per user in signedIn, while incomes are derived from team orders
 * through rewards.
 */
import { ActivityIncomes, businessActivityApi } from '@/routes/customAddons1/BusinessActivity/api'
import { answer, refuse, slice } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { openingActivity } from '../../stock/posters'
import { rewards } from '../../stock/money/rewards'
import { perCent, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons1/BusinessActivity/index', {}, { title: '商家活动', as: 'promoter' })
sample('/pages/index/index', { scene: openingActivity.scene }, { title: '活动签到' })

/**
 * The visitor earns 3 per cent of each team order, so one of 20000 cents brings 600. The sums and
 * the list both come from here and therefore agree.
 */
const income = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 3))

/**
 * Holds the ids of users who have signed in, so a second attempt is refused.
 */
const signedIn = slice(() => new Set<number>())

answer(businessActivityApi.signIn, ({ id }, visit) => {
  // The app asks for whatever a scanned poster stands for.
  if (Number(id) !== openingActivity.id) refuse('不是活动海报', 999)
  const { user_id } = visit.user
  if (visit.of(signedIn).has(user_id)) refuse('您已签到')
  visit.of(signedIn).add(user_id)
  visit.msg = '签到成功'
  return null
})

answer(businessActivityApi.info, (_, visit) => {
  const { avatar_url, nickname, user_id, level_name } = visit.user
  const { settled, unsettled } = income.sums(visit)
  return { avatar_url, nickname, user_id, level_name, settled_money: settled, unsettled_money: unsettled }
})

answer(businessActivityApi.incomes, ({ status, ...page }, visit) =>
  paged(
    income.records(visit, status, ActivityIncomes).map((order) => ({
      activity_name: '新店开业签到礼',
      user: order.buyer,
      order_no: order.no,
      order_money: order.price,
      money: order.amount,
      created_at: order.seconds,
    })),
    page,
  ),
)
