import { defineApplication } from '@/modules/application/defineApplication'
import { noReviewResult } from '@/modules/result/reviewResult'
import { toast } from '@/platform/toast'
import { useMall } from '@/utils/mall/mall'
import { AuditStatus, channelStoreApi } from './api'
import { applicationOf, fieldsOf, formOf } from './applicationForm'

export default defineApplication({
  title: '渠道店补申请',
  load: () => channelStoreApi.standing(),
  outcome({ auditStatus, remark, application }) {
    if (auditStatus === AuditStatus.waiting)
      return {
        look: 'waiting',
        title: '资料已提交',
        text: '预计将于1-3个工作日完成审核',
        buttons: [{ name: '确认' }],
      }
    if (auditStatus === AuditStatus.rejected)
      return {
        look: 'failed',
        title: '审核未通过',
        text: remark || '请核对资料后重新提交',
        buttons: [{ name: '重新填写', again: true }],
      }
    if (auditStatus === AuditStatus.none || !application?.id_card_front) return undefined
    // Who has applied doesn't do so again before the mall says how it went.
    return auditStatus === AuditStatus.passed
      ? { look: 'done', title: '审核已通过', buttons: [{ name: '返回' }] }
      : noReviewResult
  },
  values: formOf,
  fields: (form, standing) => (useMall().hiddenSpecialInfo ? [] : fieldsOf(form, standing)),
  async send(form, standing) {
    if (useMall().hiddenSpecialInfo) {
      toast('当前暂不支持在线申请')
      return false
    }
    await channelStoreApi.apply(applicationOf(form, standing), { showDone: '提交成功' })
    return undefined
  },
})
