import { defineResult } from '@/modules/result/defineResult'
import { relaunch } from '@/platform/pages'
import { useWayBack } from '@/utils/page/useWayBack'
import { withQuery } from '@/utils/page/withQuery'
import { applyResult, roles } from './roles'

export default withQuery({}, () => {
  useWayBack('/pages/index/index', { go: relaunch })
  return defineResult({ title: `申请${roles[0].name}`, result: () => applyResult(roles[0]) })
})
