import { storedText } from '@/platform/storage'

/** How many checks a day the mall allows; the diagnosis pages read it. */
export const dailyLimitEntry = storedText('dailyLimit')

const levels = [
  [79, '较低风险'],
  [69, '中等风险'],
  [59, '中高风险'],
] as const

/** What a score of a tongue diagnosis means. */
export function riskLevel(score: number) {
  return levels.find(([above]) => score > above)?.[1] ?? '较高风险'
}
