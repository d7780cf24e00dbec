import { h } from 'vue'
import { defineResult } from '@/modules/result/defineResult'
import { formatAddress, returnTo, usePage } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { courseApi } from '../api'
import { backRefresh, raise } from '../flags'
import MallNote from './MallNote.vue'

/** How the payment of a course has ended, whichever way the cashier took it. */
export default withQuery({ courseId: 0, orderNo: '' }, ({ courseId, orderNo }) => {
  const page = usePage()
  raise(backRefresh)

  function watch() {
    raise(backRefresh)
    returnTo(formatAddress({ route: '/plugins/course/details', query: { courseId } }))
  }
  return defineResult({
    title: '支付结果',
    async load() {
      const order = await courseApi.orderSuccess({ orderno: orderNo })
      page.setTitle(order.status ? '支付成功' : '支付失败')
      return order
    },
    result: ({ status, pay_sucess_conf: note }) => ({
      ...(status
        ? { look: 'done', title: '支付成功', buttons: [{ name: '前往观看课程', run: watch }] }
        : {
            look: 'failed',
            title: '支付失败',
            text: '暂未收到这笔付款。如已付款，请稍后在【我的课程】中查看',
            buttons: [{ name: '返回' }],
          }),
      panel: note?.is_pay_success_customize === 1 ? h(MallNote, { note }) : undefined,
    }),
  })
})
