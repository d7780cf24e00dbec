import { defineResult } from '@/modules/result/defineResult'
import { reviewResult } from '@/modules/result/reviewResult'
import type { Result } from '@/modules/result/types'
import { withQuery } from '@/utils/page/withQuery'
import { given } from '@/utils/server/failure'
import { areaPartnerApi, AuditStatus } from './api'
import { folder } from './entryGate'

const looks: Record<number, Result['look']> = {
  [AuditStatus.waiting]: 'waiting',
  [AuditStatus.approved]: 'done',
  [AuditStatus.refused]: 'failed',
}

export default withQuery({ desc: '' }, ({ desc }) =>
  defineResult({
    title: '',
    load: () => given(areaPartnerApi.getUserStatus({}, { showLoading: true })),
    result: ({ audit_status }) =>
      reviewResult(looks[Number(audit_status)], {
        reason: desc,
        entrance: { name: '查看业绩', leads: `${folder}/performanceReview` },
        form: `${folder}/index?isAgainApply=1`,
      }),
  }),
)
