import { auditResult, backToMall } from '@/modules/result/auditResult'
import { defineResult } from '@/modules/result/defineResult'
import type { Result } from '@/modules/result/types'
import { AuditStatus, invitationBonusApi } from '../api'
import { folder } from './folder'

const results = (remark: string): Record<number, Result> => ({
  [AuditStatus.waiting]: { look: 'waiting', title: '后台审核中，请稍等...', buttons: [backToMall] },
  [AuditStatus.approved]: { look: 'done', title: '您已成为服务中心', buttons: [backToMall] },
  [AuditStatus.refused]: {
    look: 'failed',
    title: '您的申请被驳回',
    text: `备注信息：${remark}`,
    buttons: [{ name: '重新申请', leads: `${folder}/toApply` }],
  },
})

export default defineResult({
  title: '申请结果',
  load: () => invitationBonusApi.getUserStatus(),
  result: ({ audit_status = NaN, detail }) => auditResult(results(detail?.desc ?? '')[audit_status]),
})
