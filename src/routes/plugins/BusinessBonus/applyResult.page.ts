import { defineResult } from '@/modules/result/defineResult'
import { onBackPress, relaunch } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { applyResult, roles } from './roles'

export default withQuery({}, () => {
  onBackPress(() => {
    relaunch('/pages/index/index')
    return true
  })
  return defineResult({ title: `申请${roles[0].name}`, result: () => applyResult(roles[0]) })
})
