import { defineResult } from '@/modules/result/defineResult'
import { relaunch } from '@/platform/pages'

export default defineResult({
  title: '支付结果',
  result: () => ({
    look: 'done',
    title: '支付成功',
    buttons: [{ name: '返回', run: () => relaunch('/plugins/pages/order/list?tabIndex=0'), isWayBack: true }],
  }),
})
