/*
 * Tells how an application for an identity stands. Status and remark come from the page's query;
 * without them the status is 0, so an application just sent shows as waiting.
 */
import { auditResult, backToMall } from '@/modules/result/auditResult'
import { defineResult } from '@/modules/result/defineResult'
import type { Result } from '@/modules/result/types'
import { withQuery } from '@/utils/page/withQuery'
import { ApplyStatus } from './api'

/**
 * Only a refusal uses the remark. Its button needs `applyAgain=1`, or the form would lead back to
 * a result.
 */
const results = (remark: string): Record<number, Result> => ({
  [ApplyStatus.waiting]: {
    look: 'waiting',
    title: '审核中',
    text: '管理员在审核中，请耐心等待',
    buttons: [backToMall],
  },
  [ApplyStatus.approved]: {
    look: 'done',
    title: '审核通过',
    text: '您申请的身份已通过审核',
    buttons: [backToMall],
  },
  [ApplyStatus.refused]: {
    look: 'failed',
    title: '审核未通过',
    text: `备注：${remark}`,
    buttons: [{ name: '再次申请', leads: '/customAddons3/ConsumptionFission/toApply?applyAgain=1' }],
  },
})

export default withQuery({ status: 0, audit_remark: '' }, ({ status, audit_remark }) =>
  defineResult({ title: '申请结果', result: () => auditResult(results(audit_remark)[status]) }),
)
