import { h } from 'vue'
import { withQuery } from '@/utils/page/withQuery'
import { AgentIdentity } from './api'
import ApplyForm from './ApplyForm.vue'
import { usePageTime } from './usePageTime'

export default withQuery({ identity: AgentIdentity.master }, ({ identity }) => {
  usePageTime('APPLY_DECORATOR')
  return () => h(ApplyForm, { title: '成为师傅', identity: String(identity) })
})
