import { defineResult } from '@/modules/result/defineResult'
import { openPage, redirectTo } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'

export default withQuery({ paytext: '支付成功', type: '' }, ({ paytext, type }) => {
  function nav() {
    if (type) redirectTo('/pages/index/index')
    else openPage('/plugins/pages/order/list', { tabIndex: paytext === '拼团成功' ? 2 : 1 })
  }
  return defineResult({
    title: '支付结果',
    result: () => ({
      look: 'done',
      title: paytext,
      buttons: [{ name: type ? '返回首页' : '查看订单', run: nav }],
    }),
  })
})
