/*
 * Answers an area agent's page from the visitor's own team. The info call takes its award sums
 * from rewards built on the team's weeks, and the franchisee call pages through the same
 * customersOf(visit, 1) that info counts.
 */
import { areaRankApi } from '@/routes/plugins3/areaRank/api'
import { answer } from '../../engine'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { customersOf } from '../../stock/people/customers'
import { briefly } from '../../stock/people/people'
import { rewards } from '../../stock/money/rewards'
import { perCent, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/plugins3/areaRank/index', {}, { title: '区域排行', as: 'promoter' })

const award = rewards(teamWeeksOf, ({ cents }) => perCent(cents, 2))
const awards = ['销量奖', '新客奖']

answer(areaRankApi.info, (_, visit) => {
  const { avatar_url, nickname } = visit.user
  const { total, settled } = award.sums(visit)
  return {
    avatar_url,
    nickname,
    level_map: customersOf(visit, 1).length ? '区域加盟商 · 杭州市' : '',
    accountList: [
      { text: '累计奖励', price: total },
      { text: '已发放', price: settled },
      { text: '加盟商', price: customersOf(visit, 1).length },
    ],
    award_list: awards.map((name, index) => ({ id: index + 1, name })),
  }
})

// Customers are dealt out by the remainder of their id: with two awards, even ids fall to award 1
// and odd ids to award 2. Without an award_id nobody is filtered out.
answer(areaRankApi.franchisees, ({ award_id, ...page }, visit) =>
  paged(
    customersOf(visit, 1)
      .filter(({ id }) => !award_id || id % awards.length === award_id - 1)
      .map((user) => ({ user: briefly(user) })),
    page,
  ),
)
