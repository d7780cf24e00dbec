/*
 * Turns friends' orders into points that are released day by day. batchesOf makes one batch per
 * order and derives its released part from the age of the order, so nothing is stored and no daily
 * job is needed. The wallet adds the batches up, while the list shows them one by one.
 */
import { frozenPerkApi } from '@/routes/customAddons2/FrozenPerkAsset/api'
import { answer, type Visit } from '../../engine'
import { dayMs } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { hasTeam, sumOf, teamOrdersOf } from '../../stock/people/teamOrders'

sample('/customAddons2/FrozenPerkAsset/index', {}, { title: '待激活积分' })

/** Each order of a friend brings one point for a yuan, released evenly over so many days. */
const daysOfRelease = 50

const batchesOf = (visit: Visit) =>
  teamOrdersOf(visit).map(({ cents, at, time, isSettled }) => {
    // An order of 12345 cents gives 123 points. After 20 full days, 123 * 20 / 50 is 49.2, so 49
    // are free and 74 frozen. Multiplying before rounding keeps the loss below one point; 20 daily
    // shares of 2 would give only 40.
    const total = Math.floor(cents / 100)
    // Counts full spans of 24 hours since the order, not calendar days. The cap keeps free from
    // exceeding total.
    const days = Math.min(daysOfRelease, Math.floor((visit.now - at) / dayMs))
    return {
      date: time.slice(0, 10),
      total,
      days,
      isSettled,
      free: Math.floor((total * days) / daysOfRelease),
    }
  })

answer(frozenPerkApi.wallet, (_, visit) => {
  const batches = batchesOf(visit)
  const totalOf = (some: typeof batches) => sumOf(some, (batch) => batch.total)
  const total = totalOf(batches)
  const free = sumOf(batches, (batch) => batch.free)
  // Batches less than a day old and those that have reached the last day are left out. Each share
  // is rounded down by itself, so a batch under 50 points adds nothing here.
  const today = sumOf(
    batches.filter(({ days }) => days > 0 && days < daysOfRelease),
    (batch) => Math.floor(batch.total / daysOfRelease),
  )
  return {
    top: [
      { name: '待激活积分', money: total - free, key: 'frozen' },
      { name: '已转化积分', money: free, key: 'free' },
      { name: '今日转化', money: today, key: 'today' },
    ],
    detail: hasTeam(visit)
      ? [
          {
            desc: '好友消费赠送（已完成订单）',
            money: totalOf(batches.filter(({ isSettled }) => isSettled)),
          },
          {
            desc: '好友消费赠送（进行中订单）',
            money: totalOf(batches.filter(({ isSettled }) => !isSettled)),
          },
        ]
      : [],
  }
})

answer(frozenPerkApi.batches, (page, visit) =>
  paged(
    batchesOf(visit).map(({ date, total, days, free }) => ({
      created_date: date,
      total_money: total,
      free_day: daysOfRelease,
      free_money: free,
      free_days: days,
      frozen_money: total - free,
    })),
    page,
  ),
)
