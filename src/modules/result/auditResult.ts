import type { Result, ResultButton } from './types'

export const backToMall: ResultButton = { name: '返回商城', leads: '/pages/index/index' }

const pictures = { waiting: 'status/wait.png', done: 'status/success.png', failed: 'status/fail.png' }

/** How the mall has decided on an application, with its own pictures; nothing is known of one that was never sent. */
export function auditResult(result?: Result): Result {
  if (!result) return { look: 'waiting', title: '暂无审核结果', buttons: [backToMall] }
  return { picture: pictures[result.look], ...result }
}
