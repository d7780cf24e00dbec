import { settledStatus } from '@/modules/records/recordParts'
import type { NamedLines, RecordContent } from '@/modules/records/types'
import { handleTime } from '@/utils/values/dates'
import { groupedAmount, type Amount } from '@/utils/values/money'
import type { AchievementReward, AchievementRewards, AchievementSummary } from './api'

const yuan = (amount: Amount = 0) => `${amount}元`
const rate = ({ award_proportion = 0 }: AchievementReward) => `${award_proportion}%`
const equalMoney = ({ equal_money = 0 }: AchievementReward) =>
  Number(equal_money) > 0 ? yuan(equal_money) : undefined

/** Where the mall shows it at all. */
function accumulated({ accumulated_performance = 0 }: AchievementReward, rewards: AchievementRewards) {
  const isShown = rewards.is_accumulated_performance && Number(accumulated_performance) !== 0
  return isShown ? accumulated_performance : undefined
}

/** The mall names some of the lines and hides others. */
function namedLines(
  reward: AchievementReward,
  { frontend_setting }: Partial<AchievementSummary>,
): NamedLines {
  const setting = frontend_setting ?? {}
  const { personal_achievement = 0, achievement_sum = 0 } = reward
  const lines = [
    {
      name: setting.my_achievement || '我的业绩',
      text: setting.my_achievement_unit_hidden ? personal_achievement : yuan(personal_achievement),
      isHidden: setting.my_achievement_hidden,
    },
    {
      name: setting.award_ratio || '奖励比例',
      text: rate(reward),
      isHidden: setting.award_ratio_hidden,
    },
    {
      name: setting.my_income || '我的收益',
      text: yuan(reward.award_money),
      isHidden: setting.my_income_hidden,
    },
    {
      name: setting.channel_total_achievement || '渠道总业绩',
      text: setting.channel_total_unit_hidden ? achievement_sum : yuan(achievement_sum),
      isHidden: setting.channel_total_hidden,
    },
  ]
  return lines.filter(({ isHidden }) => !isHidden).map(({ name, text }) => [name, text])
}

export function namedReward(
  reward: AchievementReward,
  rewards: AchievementRewards,
  summary: Partial<AchievementSummary>,
) {
  const performance = accumulated(reward, rewards)
  const hasMarkets = summary.is_equal === 1 && summary.hide_market_display === 0
  const lines: NamedLines = [
    ...namedLines(reward, summary),
    ['平级收益', equalMoney(reward)],
    ['业绩累计', performance && yuan(performance)],
    ['大市场业绩', hasMarkets ? (reward.big_market_achievement ?? 0) : undefined],
    ['小市场业绩', hasMarkets ? (reward.small_market_achievement ?? 0) : undefined],
  ]
  return {
    time: `奖励时间:${handleTime(reward.created_at)}`,
    status: settledStatus(reward.is_settlement === 1),
    lines,
  }
}

export function datedReward(reward: AchievementReward, rewards: AchievementRewards) {
  const performance = accumulated(reward, rewards)
  return {
    icon: 'calendar-o',
    title: handleTime(reward.created_at),
    status: settledStatus(reward.is_settlement === 1),
    lines: {
      我的业绩: yuan(reward.personal_achievement),
      奖励比例: rate(reward),
      我的收益: yuan(reward.award_money),
      本期总业绩: yuan(reward.achievement_sum),
      平级收益: equalMoney(reward),
      累计总业绩: performance && { text: `¥${groupedAmount(performance)}`, tone: 'good' },
    },
  } satisfies RecordContent
}
