/*
 * Answers the calls of the service provider's bonus pages: the summary, the bonuses by order, the
 * weekly periods, the member's share in each, and the team's members. Nothing is stored here; the
 * figures are derived on each call from the team's orders and weeks. There are two sums: `bonus`
 * pays on single orders, and `restocked`, `levelRestocked` and `shareOf` build on each other to
 * give the week's pool. Amounts stay in cents until `priceText` writes them out.
 */
import { servebonusApi } from '@/routes/plugins/servebonus/api'
import { answer, refuse, type Visit } from '../../engine'
import { dayMs, dayText, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { teamOf } from '../../stock/people/customers'
import { levelIn } from '../../stock/people/levelRights'
import { briefly } from '../../stock/people/people'
import { rewards } from '../../stock/money/rewards'
import {
  hasTeam,
  perCent,
  sumOf,
  teamOrdersOf,
  teamWeeksOf,
  type TeamWeek,
} from '../../stock/people/teamOrders'

sample('/plugins/servebonus/index', {}, { as: 'promoter' })
sample('/plugins/servebonus/index', { tabIndex: 1 }, { as: 'promoter' })
sample('/plugins/servebonus/index', { tabIndex: 2 }, { as: 'promoter' })
sample('/plugins/servebonus/fans', {}, { as: 'promoter' })

const bonus = rewards(teamOrdersOf, ({ cents }) => perCent(cents, 3))
/** Eight providers have the member's level, and share a part of what they buy again. */
const providers = 8
/**
 * A week of 100,000 cents counts 40,000 as bought again. Eight providers make that 320,000, and
 * one per cent of it, 3,200, is shared among them.
 */
const restocked = ({ cents }: TeamWeek) => perCent(cents, 40)
const levelRestocked = (week: TeamWeek) => restocked(week) * providers
const shareOf = (week: TeamWeek) => perCent(levelRestocked(week), 1)

/**
 * The window is open at its start and closed at its end, so neighbouring windows never count an
 * order twice. With 60 and 30 it covers the thirty days before the last thirty, and an order
 * exactly 30 days old falls there. `Infinity` puts the start before all orders.
 */
const boughtSince = (visit: Visit, days: number, until = 0) =>
  priceText(
    sumOf(
      teamOrdersOf(visit).filter(
        ({ at }) => at > visit.now - days * dayMs && at <= visit.now - until * dayMs,
      ),
      ({ cents }) => cents,
    ),
  )

answer(servebonusApi.info, (_, visit) => {
  if (!hasTeam(visit)) refuse('您还不是服务商')
  const { nickname, user_id, avatar_url } = visit.user
  // The first week of the list may be missing when there are none; `last_log` is then undefined.
  const [running] = teamWeeksOf(visit)
  return {
    nickname,
    user_id,
    avatar_url,
    level_name: levelIn('servebonus') ?? '',
    commission: bonus.sums(visit).settled,
    accumulation_condition: 1,
    achievement_info: {
      total_price: boughtSince(visit, Infinity),
      month_price: boughtSince(visit, 30),
      last_month_price: boughtSince(visit, 60, 30),
      month_achievement: 1,
    },
    last_log: running && {
      amounts: priceText(restocked(running)),
      amounts_num: priceText(levelRestocked(running)),
      total_amounts_num: priceText(shareOf(running)),
    },
  }
})

answer(servebonusApi.bonuses, (page, visit) =>
  paged(
    bonus.records(visit, 1, { unsettled: 0, settled: 1 }).map((order) => ({
      order_no: order.no,
      money: order.price,
      commission: order.amount,
      created_at: timeText(order.settlesAt),
    })),
    page,
  ),
)

/**
 * Weeks that are not settled are left out of both the periods and the shares.
 */
const pastWeeks = (visit: Visit) => teamWeeksOf(visit).filter(({ isSettled }) => isSettled)

// Shows the whole pool of each week, with its dates as day text; the member's own part is in the
// next answer.
answer(servebonusApi.periods, (page, visit) =>
  paged(
    pastWeeks(visit).map((week) => ({
      period_num: week.no,
      amounts: priceText(restocked(week)),
      amounts_num: priceText(levelRestocked(week)),
      commission: priceText(shareOf(week)),
      start_time: dayText(week.startsAt),
      end_time: dayText(week.endsAt),
    })),
    page,
  ),
)

// One provider in eight weighs 12.5%, and a pool of 3,200 cents gives 400. Rounding down to whole
// cents keeps the eight parts from adding up to more than the pool. Here the times are in seconds,
// made from milliseconds.
answer(servebonusApi.shares, (page, visit) =>
  paged(
    pastWeeks(visit).map((week) => ({
      achievement: week.price,
      weight: `${(100 / providers).toFixed(1)}%`,
      commission: priceText(Math.floor(shareOf(week) / providers)),
      start_time: Math.floor(week.startsAt / 1000),
      end_time: Math.floor(week.endsAt / 1000),
    })),
    page,
  ),
)

// A fan matches by nickname or by part of the mobile number. An empty keyword is contained in any
// text, so it lists the whole team.
answer(servebonusApi.fans, ({ keyword, ...page }, visit) =>
  paged(
    teamOf(visit)
      .filter(({ nickname, mobile }) => nickname.includes(keyword) || mobile.includes(keyword))
      .map((fan) => ({
        ...briefly(fan),
        mobile: fan.mobile,
        level_name: fan.level_name,
        created_at: timeText(fan.joinedAt),
      })),
    page,
  ),
)
