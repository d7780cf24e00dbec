import { defineResult } from '@/modules/result/defineResult'
import { relaunch } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'

export default withQuery({ paytext: '' }, ({ paytext }) =>
  defineResult({
    title: '支付结果',
    result: () => ({
      look: 'done',
      picture: 'status/success.png',
      title: paytext || '支付成功',
      buttons: [{ name: '返回首页', run: () => relaunch('/pages/index/index') }],
    }),
  }),
)
