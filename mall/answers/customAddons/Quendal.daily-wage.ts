/*
 * Answers the weekly payout page from the team's weeks, paying one per cent of each week's cents.
 * A week's status follows from its position in the list, and the chosen filter is then matched
 * against that status.
 */
import { dailyWageApi, DividendFilter, DividendStatus } from '@/routes/customAddons/Quendal/api'
import { answer } from '../../engine'
import { dayMs, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { perCent, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/customAddons/Quendal/index', {}, { title: '日薪周发', as: 'promoter' })

const paid = 2

/**
 * Translates the page's filter values into the statuses given to the rows.
 */
const filters: Record<number, number> = {
  [DividendFilter.settled]: DividendStatus.settled,
  [DividendFilter.waiting]: DividendStatus.waiting,
  [DividendFilter.paid]: paid,
}

answer(dailyWageApi.summary, (_, { user }) => ({
  nickname: user.nickname,
  user: { id: user.user_id, avatar_url: user.avatar_url },
  desc: '每周一',
  settle_time: '10:00',
}))

answer(dailyWageApi.dividends, ({ type, ...page }, visit) => {
  // Relies on the running week coming first. From the third week on the status is `paid` and a
  // send time is set, one day after the week's end.
  const dividends = teamWeeksOf(visit).map((week, index) => ({
    id: week.no,
    commission: priceText(perCent(week.cents, 1)),
    // The running week waits, the one before it is settled and goes out next.
    status: [DividendStatus.waiting, DividendStatus.settled][index] ?? paid,
    reward_time: week.isSettled ? Math.floor(week.endsAt / 1000) : 0,
    send_time: index > 1 ? Math.floor((week.endsAt + dayMs) / 1000) : 0,
  }))
  // A type without an entry here gives undefined, which keeps all rows.
  const status = filters[type]
  return paged(
    dividends.filter((one) => status === undefined || one.status === status),
    page,
  )
})
