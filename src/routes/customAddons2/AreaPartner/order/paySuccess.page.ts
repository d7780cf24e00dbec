import { defineResult } from '@/modules/result/defineResult'

export default defineResult({
  title: '支付结果',
  result: () => ({
    look: 'done',
    title: '支付成功',
    buttons: [{ name: '确定', leads: '/customAddons2/AreaPartner/index' }],
  }),
})
