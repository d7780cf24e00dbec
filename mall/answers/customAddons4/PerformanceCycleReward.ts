/*
 * Pays a weekly reward on what the members of the visitor's channel have brought, and shows it as
 * totals, weeks, single awards and people. Every answer starts from cyclesOf, which splits a week
 * into parts, one for each contributor, with a kind and a reward. The totals are sums over these
 * parts, so the pages agree with one another.
 */
import { performanceCycleRewardApi, RewardFilter } from '@/routes/customAddons4/PerformanceCycleReward/api'
import { answer, type Visit } from '../../engine'
import { dayText, priceText } from '../../engine/format'
import { paged } from '../../engine/paging'
import { sample } from '../../engine/samples'
import { briefly } from '../../stock/people/people'
import { contributorsOf, isFoundBy } from '../../stock/people/customers'
import { perCent, sumOf, teamWeeksOf } from '../../stock/people/teamOrders'

sample('/customAddons4/PerformanceCycleReward/index', {}, { title: '业绩周期奖励' })
sample('/customAddons4/PerformanceCycleReward/rewardAmount', { grant_id: 50 })
sample('/customAddons4/PerformanceCycleReward/channelPersonnel', { award_id: 50 })

const rate = 5
/**
 * The keys sort the parts in code, the values are what the page shows as the type of award.
 */
const kinds = { cycle: '业绩奖励', channel: '渠道奖励', peer: '平级奖' } as const
type Kind = keyof typeof kinds

function kindOf({ tier, level_name }: { tier: number; level_name: string }, visit: Visit): Kind {
  // Level comes before tier: a direct customer on the visitor's own level counts as 'peer', not as
  // 'cycle'.
  if (level_name === visit.user.level_name) return 'peer'
  return tier === 1 ? 'cycle' : 'channel'
}

/** Each week's reward is made of what every member of the channel has brought. */
function cyclesOf(visit: Visit) {
  return teamWeeksOf(visit).map((week) => {
    const parts = contributorsOf(visit, week).map(({ user, cents }) => ({
      user,
      cents,
      kind: kindOf(user, visit),
      reward: perCent(cents, rate),
    }))
    // The week's own fields are carried along, so callers can still filter by isSettled and show
    // its price.
    return { ...week, parts, date: dayText(week.endsAt) }
  })
}
/**
 * Taken from cyclesOf itself, so a field added to a part there is known to rewardOf as well.
 */
type Parts = ReturnType<typeof cyclesOf>[number]['parts']

const cycle = (visit: Visit, no: number) => cyclesOf(visit).find((one) => one.no === no)
const rewardOf = (parts: Parts) => priceText(sumOf(parts, ({ reward }) => reward))

answer(performanceCycleRewardApi.getUserInfo, (_, visit) => {
  const cycles = cyclesOf(visit)
  // Joins the parts of the chosen weeks before adding them up. Since a week is either settled or
  // not, the two partial incomes make up all_income.
  const income = (wanted: typeof cycles) => rewardOf(wanted.flatMap(({ parts }) => parts))
  return {
    all_income: income(cycles),
    not_settlement_income: income(cycles.filter(({ isSettled }) => !isSettled)),
    settlemented_income: income(cycles.filter(({ isSettled }) => isSettled)),
    level_name: visit.user.level_name,
    settlement_cycle: '每周',
  }
})

// Apart from all, a type other than settled selects the weeks still open. The button is shown for
// weeks that have at least one contributor.
answer(performanceCycleRewardApi.getRewardList, ({ type, ...page }, visit) =>
  paged(
    cyclesOf(visit)
      .filter(({ isSettled }) => type === RewardFilter.all || isSettled === (type === RewardFilter.settled))
      .map(({ no, date, isSettled, status_text, price, parts }) => ({
        id: no,
        grant_id: no,
        award_date: date,
        status: isSettled,
        status_text,
        team_num: parts.length,
        is_show_btn: parts.length ? 1 : 0,
        total_perform: price,
        ratio: rate,
        money: rewardOf(parts),
      })),
    page,
  ),
)

answer(performanceCycleRewardApi.getAwardLogList, ({ grant_id, keyword, ...page }, visit) => {
  // An unknown grant_id falls back to a week without parts, which gives an empty list and totals
  // over nothing.
  const { parts, date } = cycle(visit, grant_id) ?? { parts: [], date: '' }
  // A part has exactly one kind, so the three sums together make total_award.
  const ofKind = (wanted: Kind) => rewardOf(parts.filter(({ kind }) => kind === wanted))
  // The keyword narrows the list alone; topData is reckoned from all parts of the week and stays
  // the same during a search.
  return {
    ...paged(
      parts
        .filter(({ user }) => isFoundBy(keyword)(user))
        .map(({ user, kind, reward }) => ({
          award_date: date,
          award_source: `${user.nickname}(ID:${user.id})`,
          award_type: kinds[kind],
          money: priceText(reward),
        })),
      page,
    ),
    topData: {
      total_award: rewardOf(parts),
      award_cycle: ofKind('cycle'),
      award_channel: ofKind('channel'),
      award_peer: ofKind('peer'),
    },
  }
})

answer(performanceCycleRewardApi.getUserList, ({ award_id, keyword, ...page }, visit) => {
  const parts = cycle(visit, award_id)?.parts ?? []
  // Only levels that occur among the contributors are listed, so no count below is 0. As with the
  // awards, the counts ignore the keyword.
  const levels = [...new Set(parts.map(({ user }) => user.level_name))]
  return {
    ...paged(
      parts
        .filter(({ user }) => isFoundBy(keyword)(user))
        .map(({ user, cents }) => ({
          user: briefly(user),
          level_name: user.level_name,
          perform: priceText(cents),
        })),
      page,
    ),
    topData: levels.map((name) => ({
      name,
      value: parts.filter(({ user }) => user.level_name === name).length,
    })),
  }
})
