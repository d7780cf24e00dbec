/*
 * Reports a promoter's team purchases month by month and the bonus that a good month pays.
 * monthsOf turns the team's orders into month records in cents; the answer adds up their bonuses,
 * turns the amounts into price texts and pages the rows. Nothing is stored: the figures are worked
 * out from the orders at each request.
 */
import { bossAchievementApi } from '@/routes/plugins3/BossAchievement/api'
import { answer, type Visit } from '../../engine'
import { priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { levelIn } from '../../stock/people/levelRights'
import { hasTeam, perCent, sumOf, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/plugins3/BossAchievement/index', {}, { as: 'promoter' })

/** What a month has to bring, in cents. */
const standard = 300_000
const pageSize = 10
const monthsBack = 12

/** Newest first; the running month isn't settled yet. */
function monthsOf(visit: Visit) {
  if (!hasTeam(visit)) return []
  const [year = 0, month = 0] = timeText(visit.now).slice(0, 7).split('-').map(Number)
  return Array.from({ length: monthsBack }, (_, back) => {
    // A month index below zero rolls back into the year before: from 2026-02, three back gives
    // index -2, which is 2025-11. Building and reading the date both in UTC keeps a time zone from
    // shifting the month.
    const name = new Date(Date.UTC(year, month - 1 - back)).toISOString().slice(0, 7)
    const bought = sumOf(
      teamOrdersOf(visit).filter(({ time }) => time.startsWith(name)),
      ({ cents }) => cents,
    )
    const isSettled = back > 0
    // A settled month of exactly 300,000 cents qualifies: its pot is 24,000, and four sharers get
    // 6,000 each. One cent less pays nothing.
    const pot = isSettled && bought >= standard ? perCent(bought, 8) : 0
    const sharers = pot ? 4 : 0
    // Without sharers the bonus stays 0 instead of becoming 0 / 0, which is NaN.
    return { id: monthsBack - back, name, bought, isSettled, pot, sharers, bonus: sharers && pot / sharers }
  })
}

answer(bossAchievementApi.index, (page, visit) => {
  const { user_id, nickname, avatar_url } = visit.user
  const months = monthsOf(visit)
  const rows = months.map((month) => ({
    id: month.id,
    month: month.name,
    standard_money: priceText(standard),
    achievement: priceText(month.bought),
    settlement_num: month.sharers,
    settlement_money: priceText(month.pot),
    bonus: priceText(month.bonus),
    is_settlement: Number(month.isSettled),
  }))
  return {
    user_id,
    nickname,
    avatar_url,
    level_name: hasTeam(visit) ? levelIn('boss') : undefined,
    commission: priceText(sumOf(months, ({ bonus }) => bonus)),
    achievement: priceText(months[0]?.bought ?? 0),
    standard_money: priceText(standard),
    list: { list: paged(rows, { ...page, limit: pageSize }).list },
    count: rows.length,
    page_size: pageSize,
    page: page.page || 1,
  }
})
