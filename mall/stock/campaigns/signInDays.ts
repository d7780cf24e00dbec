/*
 * Records daily sign-ins as times, kept by programme and person, and derives streaks and month
 * calendars from them. Days are compared as day texts, so the hour of a sign-in does not matter.
 */
import type { SignedMonth } from '@/modules/signIn/signedDays'
import { refuse, slice, type Visit } from '../../engine'
import { dayMs, dayText } from '../../engine/format'
import { demoPeople } from '../people/people'

/** Who has signed in when, newest first. The shopper has for the last days, and missed some before. */
const signIns = slice((mall) => {
  // Leaves out each sixth day, so the shopper starts with a streak of five days, from yesterday
  // back.
  const past = Array.from({ length: 40 }, (_, index) => index + 1).filter((daysAgo) => daysAgo % 6)
  const times = past.map((daysAgo) => mall.now() - daysAgo * dayMs)
  const { user_id } = demoPeople.shopper
  // The three programmes start with the very same array, so it must be replaced and not changed in
  // place, as signing in does.
  return new Map(['score', 'prize', 'reward'].map((programme) => [`${programme}:${user_id}`, times]))
})

/** The daily sign-ins of one programme. */
export function signInDays(programme: 'score' | 'prize' | 'reward') {
  const keyOf = ({ user }: Visit) => `${programme}:${user.user_id}`
  const times = (visit: Visit) => visit.of(signIns).get(keyOf(visit)) ?? []
  const isSigned = (visit: Visit, day: string) => times(visit).some((time) => dayText(time) === day)

  return {
    times,
    /** Days in a row, up to today or yesterday. */
    streak(visit: Visit) {
      // A day not yet signed does not break the streak: counting then starts from yesterday, and
      // signing today turns 5 into 6.
      const from = isSigned(visit, dayText(visit.now)) ? 0 : 1
      let days = 0
      while (isSigned(visit, dayText(visit.now - (from + days) * dayMs))) days += 1
      return days
    },
    month(visit: Visit, month: string): SignedMonth {
      const [year = 0, number = 1] = month.split('-').map(Number)
      // Day 0 of the following month is the last day of this one, as the month number counts from
      // 1 here but from 0 in Date: "2027-02" gives 28 days.
      const days = Array.from({ length: new Date(year, number, 0).getDate() }, (_, index) => {
        const date = `${month}-${String(index + 1).padStart(2, '0')}`
        return { date, is_sign: isSigned(visit, date) }
      })
      return { sign_in_day: days, can_sign: !isSigned(visit, dayText(visit.now)) }
    },
    sign(visit: Visit) {
      if (isSigned(visit, dayText(visit.now))) refuse('今天已经签到过了')
      visit.of(signIns).set(keyOf(visit), [visit.now, ...times(visit)])
    },
  }
}
