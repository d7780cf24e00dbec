import { bottleActivityApi } from '@/routes/customAddons/BottleCoupon/api'
import { answer, refuse, slice, type Mall, type Visit } from '../../engine'
import { dayMs, dayText, midnightOf, priceText, timeText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { catalogue } from '../../stock/goods/goods'
import { demoPeople } from '../../stock/people/people'
import { sideAccounts, sideWallet } from '../../stock/money/sideAccounts'

sample('/customAddons/BottleCoupon/activity', {}, { title: `${sideAccounts.bottle_coupon}活动` })
sample('/customAddons/BottleCoupon/joinInfo')

/** What one coupon brings. */
const quota_ratio = 1.5

const activities = slice((mall) =>
  [
    { id: 1, from: -1, to: 2, min: 5, max: 50 },
    { id: 2, from: 1, to: 4, min: 10, max: 100 },
    { id: 3, from: -9, to: -6, min: 1, max: 20 },
  ].map(({ from, to, ...limits }) => ({
    ...limits,
    startsAt: midnightOf(mall.now()) + from * dayMs,
    endsAt: midnightOf(mall.now()) + to * dayMs,
  })),
)
type Activity = ReturnType<(typeof activities)['seed']>[number]

const joined = (mall: Mall, userId: number, activity: Activity, num: number) => ({
  id: mall.nextId(),
  userId,
  activity,
  num,
  /** The quota follows when the activity is over. */
  grantedAt: activity.endsAt + dayMs,
})
const joins = slice((mall) =>
  mall
    .of(activities)
    .filter(({ endsAt }) => endsAt < mall.now())
    .map((activity) => joined(mall, demoPeople.shopper.user_id, activity, 12)),
)

answer(bottleActivityApi.list, (page, visit) =>
  paged(
    visit.of(activities).map(({ id, min, max, startsAt, endsAt }) => ({
      id,
      pic_url: visit.of(catalogue).find(id).gallery[0],
      min,
      max,
      start_time: Math.floor(startsAt / 1000),
      end_time: Math.floor(endsAt / 1000),
      quota_ratio,
    })),
    page,
  ),
)

answer(bottleActivityApi.join, ({ id, num: asked }, visit) => {
  const activity = visit.of(activities).find((one) => one.id === id) ?? refuse('活动不存在')
  if (visit.now < activity.startsAt || visit.now >= activity.endsAt) refuse('活动不在进行中')
  const num = asked
  if (!Number.isInteger(num) || num < activity.min || num > activity.max) {
    refuse(`每次可投入${activity.min}~${activity.max}`)
  }
  const { user_id } = visit.user
  visit.of(sideWallet).debit(user_id, 'bottle_coupon', num * 100, '参加活动')
  visit.of(joins).unshift(joined(visit.mall, user_id, activity, num))
  visit.msg = '参加成功'
  return null
})

const own = (visit: Visit) =>
  visit
    .of(joins)
    .filter(({ userId }) => userId === visit.user.user_id)
    .map((join) => ({ ...join, isGranted: visit.now > join.grantedAt }))

answer(bottleActivityApi.records, ({ status, ...page }, visit) => {
  const all = own(visit)
  const granted = all.filter(({ isGranted }) => isGranted).length
  return {
    ...paged(
      all
        .filter(({ isGranted }) => status === '' || Number(isGranted) === status)
        .map(({ id, num, activity, grantedAt, isGranted }) => ({
          id,
          num: priceText(num * 100),
          status: Number(isGranted),
          grant_time: Math.floor(grantedAt / 1000),
          activity_start_time: dayText(activity.startsAt),
          activity_end_time: dayText(activity.endsAt),
          start_time: timeText(activity.startsAt).slice(11, 16),
          end_time: timeText(activity.endsAt).slice(11, 16),
        })),
      page,
    ),
    count_data: { total_count: all.length, not_count: all.length - granted, over_count: granted },
  }
})
