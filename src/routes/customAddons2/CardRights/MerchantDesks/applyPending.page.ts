import { defineResult } from '@/modules/result/defineResult'
import { reviewResult } from '@/modules/result/reviewResult'
import type { Result } from '@/modules/result/types'
import { withQuery } from '@/utils/page/withQuery'
import { cardRightsApi } from '../api'
import { ApplyStep } from '../records'
import { entryForm, folder } from './entryGate'

const looks: Record<number, Result['look']> = {
  [ApplyStep.underReview]: 'waiting',
  [ApplyStep.approved]: 'done',
  [ApplyStep.rejected]: 'failed',
}

export default withQuery({ desc: '' }, ({ desc }) =>
  defineResult({
    title: '',
    load: () => cardRightsApi.getMerchantStatus({}, { showLoading: true }),
    result: ({ apply_step, settings, check_remark }) =>
      reviewResult(looks[apply_step], {
        // Opened right after the application the page has none in its address.
        reason: desc || (check_remark ?? ''),
        entrance: { name: '进入商家前台', leads: `${folder}/index` },
        form: entryForm(settings),
      }),
  }),
)
