import { ReviewState, type ScreenshotApplication } from './api'

const { waiting, approved, refused, revoked } = ReviewState

export const stateTexts: Record<number, string> = {
  [waiting]: '待审核',
  [approved]: '已通过',
  [refused]: '已拒绝',
  [revoked]: '已撤销',
}

/** What can be done with an application, and which of its lines show. */
export function rulesOf({ is_pass }: Pick<ScreenshotApplication, 'is_pass'>) {
  return {
    stateText: stateTexts[is_pass] ?? stateTexts[approved],
    timeLabel: is_pass === waiting ? '申请时间:' : '审核时间:',
    isRefused: is_pass === refused,
    canRevoke: is_pass === waiting,
    canResubmit: is_pass === refused || is_pass === revoked,
  }
}
