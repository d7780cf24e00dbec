/*
 * Shows commissions that are paid back in weekly parts. bonusesOf derives every bonus from the
 * visit's team orders and the current time, so nothing is stored and the paid share grows as the
 * clock moves on. The info answer sums the bonuses per account, and the settlements answer uses
 * the same account functions as a filter, which keeps the totals and the lists in step.
 */
import { regularBonusApi } from '@/routes/plugins4/regularBonus/api'
import { answer, type Visit } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { perCent, sumOf, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/plugins4/regularBonus/index', {}, { as: 'promoter', title: '定期分红' })

const sources = [
  { type: 'direct', text: '直推佣金' },
  { type: 'team', text: '团队佣金' },
] as const

/** A tenth comes back each week. */
const parts = 10

const bonusesOf = (visit: Visit) =>
  teamOrdersOf(visit).map((order, index) => {
    const total = perCent(order.cents, 12)
    // Only full weeks count: after 24 days 3 parts are back. The cap stops older orders from
    // returning more than ten parts.
    const returned = Math.min(parts, Math.floor((visit.now - order.at) / (7 * dayMs)))
    // Rounding down would lose cents, so the last part brings the remainder. Of 1234 cents, 3
    // weeks return 3 * 123 = 369 and leave 865; the tenth week returns the full 1234.
    const paid = returned === parts ? total : Math.floor(total / parts) * returned
    // Orders at index 0, 3, 6 and so on count as team, the two after each as direct.
    return { ...order, total, paid, left: total - paid, source: sources[index % 3 ? 0 : 1] }
  })
type Bonus = ReturnType<typeof bonusesOf>[number]

const accounts: { type: string; text: string; amount: (bonus: Bonus) => number }[] = [
  { type: 'total', text: '返佣总额', amount: ({ total }) => total },
  { type: 'returned', text: '已返佣金', amount: ({ paid }) => paid },
  { type: 'waiting', text: '待返佣金', amount: ({ left }) => left },
]

answer(regularBonusApi.info, (_, visit) => {
  const { nickname, avatar_url, user_id } = visit.user
  return {
    nickname,
    avatar_url,
    user_id,
    interest_setting: 1,
    interest_setting_text: '待返佣金每周返还一次',
    accounts: accounts.map(({ type, text, amount }) => ({
      type,
      text,
      price: priceText(sumOf(bonusesOf(visit), amount)),
    })),
    sources: [...sources],
  }
})

answer(regularBonusApi.settlements, ({ type, source, ...page }, visit) => {
  // An unknown or missing type finds no account, and the bonuses are then not narrowed by amount.
  // For waiting, a bonus fully paid back has left 0 and drops out.
  const account = accounts.find((one) => one.type === type)
  const shown = bonusesOf(visit).filter(
    (bonus) => (!account || account.amount(bonus) > 0) && (!source || bonus.source.type === source),
  )
  return paged(
    shown.map((bonus) => ({
      settlement_status: bonus.left ? 0 : 1,
      settlement_status_text: bonus.left ? '返还中' : '已返完',
      goods_name: bonus.goods_name,
      order_amount: bonus.price,
      order_no: bonus.no,
      source_text: bonus.source.text,
      commissionInfo: {
        total_commission: priceText(bonus.total),
        unfreeze_commission: priceText(bonus.paid),
        freeze_commission: priceText(bonus.left),
      },
    })),
    page,
  )
})
