/*
 * Derives a bonus pool from each settled team week and splits it among three levels. Amounts stay
 * in cents through settlementsOf and become price text only in rowOf or in the centre's figures.
 * The pool answer lists all levels, while the centre and the settlements show just the one level
 * set as the member's own.
 */
import { wholeBonusApi } from '@/routes/plugins3/WholeBonus/api'
import { answer, type Visit } from '../../engine'
import { dayText, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { hasTeam, perCent, sumOf, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/plugins3/WholeBonus/index', {}, { as: 'promoter' })
sample('/plugins3/WholeBonus/poolList', {}, { as: 'promoter' })

/** What each level gets of the week's pool, in per cent. */
const levels = { 一星分红: 20, 二星分红: 30, 三星分红: 50 }
const own = '二星分红'

/** What the pool has paid, newest first, in cents. */
const settlementsOf = (visit: Visit) =>
  teamWeeksOf(visit)
    .filter(({ isSettled, cents }) => isSettled && cents)
    .flatMap((week) => {
      // A week of 100,000 cents makes a pool of 20,000, split into 4,000, 6,000 and 10,000. The
      // shares in levels have to add up to 100 to pay out the pool exactly.
      const pool = perCent(week.cents, 20)
      return Object.entries(levels).map(([level, share]) => ({
        start: dayText(week.startsAt),
        end: dayText(week.endsAt),
        level,
        pool,
        paid: perCent(pool, share),
      }))
    })

const rowOf = ({ pool, paid, ...settlement }: ReturnType<typeof settlementsOf>[number]) => ({
  ...settlement,
  dispatch_money: priceText(paid),
  money: priceText(pool),
})

/**
 * One level is kept, so there is one row a week; a member without a team gets none.
 */
const ownOf = (visit: Visit) =>
  hasTeam(visit) ? settlementsOf(visit).filter(({ level }) => level === own) : []

answer(wholeBonusApi.centre, (_, visit) => {
  const { user_id, nickname, avatar_url } = visit.user
  // The first row is the latest settled week, as the weeks come newest first. Without rows the
  // figures fall back to 0.
  const settled = ownOf(visit)
  return {
    user_id,
    nickname,
    avatar_url,
    accountList: [
      { text: '累计分红', price: priceText(sumOf(settled, ({ paid }) => paid)), company: '元' },
      { text: '上期分红', price: priceText(settled[0]?.paid ?? 0), company: '元' },
      { text: '上期奖金池', price: priceText(settled[0]?.pool ?? 0), company: '元' },
    ],
  }
})

answer(wholeBonusApi.settlements, (page, visit) => paged(ownOf(visit).map(rowOf), page))

// A week is kept when it overlaps the chosen range even in part, so one that begins earlier but
// ends on start_date still counts. A missing bound leaves that side open.
answer(wholeBonusApi.pool, ({ start_date, end_date, ...page }, visit) =>
  paged(
    settlementsOf(visit)
      .filter(({ start, end }) => (!start_date || end >= start_date) && (!end_date || start <= end_date))
      .map(rowOf),
    page,
  ),
)
