import { defineResult } from '@/modules/result/defineResult'

export default defineResult({ title: '充值成功', result: () => ({ look: 'done', title: '充值成功' }) })
