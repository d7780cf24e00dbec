import type { Outcome } from '@/modules/application/defineApplication'
import { noReviewResult } from '@/modules/result/reviewResult'
import { ApplyStatus, type AgentApplicationInfo } from './api'

/** What is told who has applied for an agency; nothing to who hasn't. `reapply` opens the way to another try. */
export function applyTip(
  status: number,
  { reason }: AgentApplicationInfo = {},
  reapply: NonNullable<Outcome['buttons']>[number] = { name: '重新申请', again: true },
): Outcome | undefined {
  switch (status) {
    case ApplyStatus.waiting:
      return {
        look: 'waiting',
        title: '申请审核中',
        text: '我们会尽快审核您的申请，请耐心等待',
        buttons: [{ name: '返回' }],
      }
    case ApplyStatus.approved:
      return {
        look: 'done',
        title: '您已成为代理',
        buttons: [{ name: '进入代理中心', leads: '/plugins4/LoveMall/agent-admin' }],
      }
    case ApplyStatus.refused:
      return {
        look: 'failed',
        title: '申请未通过',
        text: reason && `原因：${reason}`,
        buttons: [reapply, { name: '返回' }],
      }
    default:
      return status ? noReviewResult : undefined
  }
}
