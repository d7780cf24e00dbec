import { defineResult } from '@/modules/result/defineResult'
import type { Result } from '@/modules/result/types'
import { withQuery } from '@/utils/page/withQuery'
import { cardRightsApi } from '../api'
import { ApplyStep } from '../records'
import type { MerchantEnterStatus } from '../records'
import { entryForm, folder } from './entryGate'

const success = 'status/success.png'

function resultOf({ apply_step, settings, check_remark }: MerchantEnterStatus, reason: string): Result {
  switch (apply_step) {
    case ApplyStep.underReview:
      return {
        look: 'waiting',
        picture: success,
        title: '申请成功',
        text: '我们将在1-3个工作日完成审核，请耐心等待',
        buttons: [{ name: '确定', leads: '/pages/index/index' }],
      }
    case ApplyStep.approved:
      return {
        look: 'done',
        picture: success,
        title: '审核已通过',
        buttons: [{ name: '进入商家前台', leads: `${folder}/index` }],
      }
    case ApplyStep.rejected:
      return {
        look: 'failed',
        picture: 'status/fail.png',
        title: '审核不通过',
        // Opened right after the application the page has none in its address.
        text: `驳回原因：${reason || (check_remark ?? '')}`,
        buttons: [{ name: '重新提交', leads: entryForm(settings) }],
      }
    default:
      return { look: 'waiting', title: '暂无审核结果', buttons: [{ name: '返回' }] }
  }
}

export default withQuery({ desc: '' }, ({ desc }) =>
  defineResult({
    title: '',
    load: () => cardRightsApi.getMerchantStatus({}, { showLoading: true }),
    result: (status) => resultOf(status, desc),
  }),
)
