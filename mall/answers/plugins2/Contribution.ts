import { contributionLogApi } from '@/routes/plugins1/Draw/api'
import { contributionApi } from '@/routes/plugins2/Contribution/api'
import { ContributionRecord } from '@/utils/api/records/contribution'
import { answer, slice, type Visit } from '../../engine'
import { priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { goodsRow } from '../../stock/goods/goodsReplies'
import { people } from '../../stock/people/people'
import { perCent, sumOf, teamOrders } from '../../stock/people/teamOrders'
import { wallet } from '../../stock/money/wallet'
import { logRow } from '../assets'

const folder = '/plugins2/Contribution'

sample(`${folder}/index`, {}, { title: '贡献值' })
sample(`${folder}/scoreEnter`, {}, { title: '积分中心' })
sample(`${folder}/goods`, {}, { title: '贡献值商品' })

/** What a member's purchases bring, in hundredths: contributions, points to be activated, and bonuses by the week. */
const shares = { contribution: 10, activation: 4, contribution_bonus: 1 }
const reasons = { contribution: '消费贡献', activation: '激活资产', contribution_bonus: '贡献值分红' }
type Account = keyof typeof shares

const accounts = slice((mall) => {
  const held = mall.of(wallet)
  for (const { user_id } of mall.of(people).all)
    for (const account of ['contribution', 'activation', 'contribution_bonus'] as const)
      for (const { cents, at: time, no: orderNo } of mall.of(teamOrders).slice(0, 14).reverse())
        held.credit(user_id, account, perCent(cents, shares[account]), reasons[account], { time, orderNo })
  return held
})

const entriesOf = (account: string, visit: Visit) => visit.of(accounts).entries(visit.user.user_id, account)
const sumOfAll = (account: Account, visit: Visit) =>
  priceText(sumOf(entriesOf(account, visit), ({ amount }) => amount))

answer(contributionApi.index, (_, visit) => ({
  contribution_nums: sumOfAll('contribution', visit),
  wait_send_score: sumOfAll('activation', visit),
  total_bonus_score: sumOfAll('contribution_bonus', visit),
}))

/** What each type of record shows: an account, and which way it moved. */
const records: Record<number, { account: string; isIncome?: boolean }> = {
  [ContributionRecord.earned]: { account: 'contribution' },
  [ContributionRecord.scoreIn]: { account: 'score', isIncome: true },
  [ContributionRecord.scoreOut]: { account: 'score', isIncome: false },
  [ContributionRecord.bonus]: { account: 'contribution_bonus' },
  [ContributionRecord.activation]: { account: 'activation' },
}

answer(contributionLogApi.records, ({ type, ...page }, visit) => {
  const { account = 'contribution', isIncome } = records[type] ?? {}
  const entries = entriesOf(account, visit).filter(
    ({ amount }) => isIncome === undefined || amount > 0 === isIncome,
  )
  return paged(
    entries.map((entry) => logRow(account, entry)),
    page,
  )
})

answer(contributionApi.goods, (page, visit) =>
  paged(
    visit
      .of(catalogue)
      .search({ sort: 'sales' })
      .slice(0, 16)
      .map((goods) => goodsRow(goods, visit)),
    page,
  ),
)
