import type { Result, ResultButton } from './types'

interface Review {
  /** Why the application was rejected. */
  reason: string
  /** Where it leads once it is approved. */
  entrance: ResultButton
  /** The page on which somebody applies again. */
  form: string
}

/** Of an application in a state that this release doesn't know: it is neither done nor to be made again. */
export const noReviewResult: Result = { look: 'waiting', title: '暂无审核结果', buttons: [{ name: '返回' }] }

/** What has become of an application that the mall looks through within days. */
export function reviewResult(look: Result['look'] | undefined, { reason, entrance, form }: Review): Result {
  switch (look) {
    case 'waiting':
      return {
        look,
        picture: 'status/success.png',
        title: '申请成功',
        text: '我们将在1-3个工作日完成审核，请耐心等待',
        buttons: [{ name: '确定', leads: '/pages/index/index' }],
      }
    case 'done':
      return { look, picture: 'status/success.png', title: '审核已通过', buttons: [entrance] }
    case 'failed':
      return {
        look,
        picture: 'status/fail.png',
        title: '审核不通过',
        text: `驳回原因：${reason}`,
        buttons: [{ name: '重新提交', leads: form }],
      }
    default:
      return noReviewResult
  }
}
