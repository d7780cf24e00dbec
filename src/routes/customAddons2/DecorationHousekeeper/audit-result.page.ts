import { auditResult } from '@/modules/result/auditResult'
import { defineResult } from '@/modules/result/defineResult'
import { withQuery } from '@/utils/page/withQuery'
import { folder } from './tabs'

const buttons = [{ name: '确认', leads: `${folder}/my` }]

/** What has become of an application; one that was just sent waits. */
export default withQuery({ status: '' }, ({ status }) =>
  defineResult({
    title: '申请加盟',
    result: () =>
      auditResult(
        status === 'success'
          ? { look: 'done', title: '审核通过', buttons }
          : { look: 'waiting', title: '管理员正在审核中，请耐心等待', buttons },
      ),
  }),
)
