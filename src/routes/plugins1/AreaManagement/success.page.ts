/*
 * Confirms a sent application; nothing is fetched, so `load` gives an empty object.
 */
import { defineResult } from '@/modules/result/defineResult'

export default defineResult({
  title: '提交成功',
  load: async () => ({}),
  result: () => ({
    look: 'done',
    title: '申请已提交',
    text: '我们会尽快审核',
    buttons: [{ name: '返回' }],
  }),
})
