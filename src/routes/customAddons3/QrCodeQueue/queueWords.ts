/*
 * Turns queue records into what a page shows of them: rule lines, tones, progress bars and whole
 * sentences. The functions keep no state and send no requests, so the same record gives the same
 * words. `leavesBy` settles for the progress bars and for the boost tip alike whether a way out
 * applies to a place.
 */
import type { Tone } from '@/modules/records/types'
import {
  ExitRule,
  OutType,
  PlaceStatus,
  QrQueueRewardType,
  type ExitReward,
  type ProgressFlags,
  type QrQueueActivity,
  type QrQueueBoostResult,
  type QrQueueJoinResult,
  type QrQueueScheduling,
  type QrQueueSchedulingDetail,
} from './api'

/** A line for each rule that lets places leave the queue. */
export function exitRules({
  exit_select,
  enter_count,
  full_count,
}: Pick<QrQueueActivity, 'exit_select' | 'enter_count' | 'full_count'>) {
  const lines: Record<number, string> = {
    [ExitRule.newcomers]: `每进入${enter_count || '--'}人出局1人`,
    [ExitRule.boosted]: '助力值满100%即出局',
    [ExitRule.boosters]: `助力人数满${full_count || '--'}人既可出局`,
  }
  // The lines keep the order of `exit_select`. A rule without a line drops out, since `flatMap`
  // flattens the empty array away, and a missing `exit_select` gives an empty list.
  return (exit_select ?? []).flatMap((rule) => lines[rule] ?? [])
}

export const placeTones: Record<PlaceStatus, Tone> = {
  [PlaceStatus.running]: 'waiting',
  [PlaceStatus.out]: 'good',
  [PlaceStatus.ended]: 'over',
}

/**
 * A place whose `out_type` is missing or 0 passes for either way, so it can show both the ranking
 * and the boost bar.
 */
const leavesBy = (way: number, { out_type }: Pick<QrQueueScheduling, 'out_type'>) =>
  !out_type || out_type === way

export interface Progress {
  label: string
  percent: number
  kind: 'out' | 'ranking' | 'boost'
}

/** How far a place has come. What it doesn't say about itself is said for the whole list. */
export function progressOf(place: QrQueueScheduling, list: ProgressFlags = {}): Progress[] {
  // With `??` a `false` or 0 of the place itself wins over the list; `||` would show a bar that
  // the place has switched off.
  const showsRanking = place.is_show_ranking_progress ?? list.is_show_ranking_progress
  const showsBoost = place.is_show_boost_progress ?? list.is_show_boost_progress
  const progress: Progress[] = []
  if (showsRanking && leavesBy(OutType.ranking, place)) {
    // At rank 1 there is no rank left to climb, so the bar shows `out_progress` in place of
    // `ranking_progress`.
    const isHead = place.ranking === 1
    progress.push(
      isHead
        ? { label: '出局进度', percent: place.out_progress || 0, kind: 'out' }
        : { label: '排位进度', percent: place.ranking_progress || 0, kind: 'ranking' },
    )
  }
  if (showsBoost && leavesBy(OutType.boost, place))
    progress.push({ label: '助力进度', percent: place.assist_progress || 0, kind: 'boost' })
  return progress
}

/** What is missing until boosts let the place leave the queue. */
export function boostTip(place: QrQueueSchedulingDetail) {
  if (!place.is_show_boost_code || !leavesBy(OutType.boost, place)) return ''
  const { full_count, assist_numbers = 0, assist_progress } = place
  // With a `full_count` of 5 and 3 helpers the text says that 2 are missing; with 7 helpers
  // `Math.max` keeps it at 0 instead of -2. Without a `full_count` the percentage is told.
  return full_count
    ? `累计${assist_numbers || 0}人助力，还差${Math.max(0, full_count - assist_numbers)}人助力既可获得奖励`
    : `现助力值${assist_progress || 0}%，助力值满100%出局`
}

export function rewardText({ exit_reward_type, exit_reward, coupon_name }: ExitReward) {
  if (exit_reward_type === QrQueueRewardType.commission) return `佣金${exit_reward || 0}元`
  // A type that is neither commission nor coupon gives an empty text, whereas the two sentences
  // for joining and boosting word every other type as a coupon.
  return exit_reward_type === QrQueueRewardType.coupon ? `优惠券${coupon_name || '--'}一张` : ''
}

export const joinedWords = '您已成功参与活动'

/** What somebody reads who has just joined a queue. */
export function joinedText({
  activity_success_popup_content,
  exit_reward_type,
  exit_reward,
  coupon,
}: QrQueueJoinResult) {
  const reward =
    exit_reward_type === QrQueueRewardType.commission
      ? `佣金，${exit_reward || '--'}元`
      : `优惠券，${coupon ? coupon.name || '--' : ''}`
  return [
    activity_success_popup_content || joinedWords,
    `活动完成后用户将获得${reward}，完成次数越多，获得奖励越多`,
  ].join('\n')
}

/** What somebody reads who has just boosted a place. */
export function boostedText(boost: QrQueueBoostResult) {
  const { nickname, user_id, boost_value, exit_reward_type, exit_reward, coupon_name } = boost
  const reward =
    exit_reward_type === QrQueueRewardType.commission
      ? `佣金：${exit_reward || 0}元`
      : `优惠券：${coupon_name || '--'}`
  return [
    `您已成功帮助用户${nickname || '--'}（id:${user_id || '--'}）助力${boost_value || 0}%`,
    `活动完成后用户将获得${reward}，完成次数越多，获得奖励越多`,
    boost.success_popup_content || '如您也想要获得奖励，可点击立即购买前往购买商品并参与商品，愿你玩得愉快',
  ].join('\n')
}
