import { defineComponent, h } from 'vue'
import ApplyForm from './ApplyForm.vue'
import { usePageTime } from './usePageTime'

export default defineComponent(() => {
  usePageTime('APPLY_SERVICE')
  return () => h(ApplyForm, { title: '申请加盟' })
})
