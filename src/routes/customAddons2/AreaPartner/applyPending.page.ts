import { defineResult } from '@/modules/result/defineResult'
import type { Result } from '@/modules/result/types'
import { withQuery } from '@/utils/page/withQuery'
import { areaPartnerApi, AuditStatus } from './api'
import { folder } from './entryGate'

const success = 'status/success.png'

function resultOf(status: number, reason: string): Result {
  switch (status) {
    case AuditStatus.waiting:
      return {
        look: 'waiting',
        picture: success,
        title: '申请成功',
        text: '我们将在1-3个工作日完成审核，请耐心等待',
        buttons: [{ name: '确定', leads: '/pages/index/index' }],
      }
    case AuditStatus.approved:
      return {
        look: 'done',
        picture: success,
        title: '审核已通过',
        buttons: [{ name: '查看业绩', leads: `${folder}/performanceReview` }],
      }
    case AuditStatus.refused:
      return {
        look: 'failed',
        picture: 'status/fail.png',
        title: '审核不通过',
        text: `驳回原因：${reason}`,
        buttons: [{ name: '重新提交', leads: `${folder}/index?isAgainApply=1` }],
      }
    default:
      return { look: 'waiting', title: '暂无审核结果', buttons: [{ name: '返回' }] }
  }
}

export default withQuery({ desc: '' }, ({ desc }) =>
  defineResult({
    title: '',
    load: () => areaPartnerApi.getUserStatus({}, { showLoading: true }),
    result: ({ audit_status }) => resultOf(Number(audit_status), desc),
  }),
)
