import { ActivityIncomes, businessActivityApi } from '@/routes/customAddons1/BusinessActivity/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { rewards } from '../../stock/money/rewards'
import { perCent, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons1/BusinessActivity/index', {}, { title: '商家活动', as: 'promoter' })

const income = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 3))

answer(businessActivityApi.signIn, (_, visit) => {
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
