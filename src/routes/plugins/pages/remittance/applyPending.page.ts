import { defineResult } from '@/modules/result/defineResult'

export default defineResult({
  title: '提交成功',
  result: () => ({
    look: 'done',
    title: '提交成功',
    text: '待管理员审核，请耐心等待',
    buttons: [{ name: '回到个人信息' }],
  }),
})
