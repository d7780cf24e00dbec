import { formatWatchTime } from '@/utils/values/dates'
import type { ChapterDirectory, ChapterRecord, RewardTerms } from './api'

export type ChapterTree = readonly ChapterDirectory[]

/** In the order in which the catalogue shows them: what lies deeper comes first. */
export const allChapters = (directories: ChapterTree) =>
  directories.flatMap(({ sub_dir = [], chapter_list = [] }) => [
    ...sub_dir.flatMap((section) => section.chapter_list ?? []),
    ...chapter_list,
  ])

function termsOf({ watch_reward, extra }: ChapterRecord): RewardTerms | undefined {
  if (watch_reward !== 1 || typeof extra !== 'object' || !extra) return undefined
  return extra.score || extra.score_diy_name ? extra : undefined
}

/** What watching a chapter earns, once so many seconds of it were watched; nothing where it earns nothing. */
export function rewardOf(chapter: ChapterRecord, watched: number) {
  const terms = termsOf(chapter)
  if (!terms) return undefined
  const { score = '', score_diy_name, watch_time = 0 } = terms
  const left = Math.max(0, Number(watch_time) - watched)
  const prize = `${score}${score_diy_name || '积分'}`
  return {
    prize,
    left,
    isEarned: left === 0,
    text: left === 0 ? `已领取${prize}` : `再观看${formatWatchTime(left)}即可领取${prize}`,
  }
}
