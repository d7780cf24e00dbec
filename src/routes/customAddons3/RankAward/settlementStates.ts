import type { RankAwardLog, RankAwardSummary } from './api'

const states = [
  { name: '预收益', field: 'expect_award' },
  { name: '待结算', field: 'wait_award' },
  { name: '已结算', field: 'total_award' },
  { name: '已过期', field: 'exp_award' },
] as const

const hasExpected = ({ expect_award }: Partial<RankAwardSummary>) =>
  expect_award !== undefined && expect_award !== null

/** The states that a member's awards pass through; the server knows each by its place here. */
export const settlementStates = (summary: Partial<RankAwardSummary>) =>
  hasExpected(summary) ? states : states.slice(1)

/** Whether an award says what is still to be done for it. */
export function isPending(
  { settle_status }: Pick<RankAwardLog, 'settle_status'>,
  state: number,
  summary: Partial<RankAwardSummary>,
) {
  if (hasExpected(summary)) return state === 1
  return settle_status !== 0 && state <= 1
}
