import { defineResult } from '@/modules/result/defineResult'
import { withQuery } from '@/utils/page/withQuery'
import { useSubmit } from '@/utils/session/useSubmit'
import { useTakeaway } from './useTakeaway'

export default withQuery({ status: 0 }, ({ status }) => {
  const { submit } = useSubmit(useTakeaway())
  return defineResult({
    title: '支付结果',
    result: () => ({
      look: status ? 'done' : 'failed',
      title: status ? '支付成功' : '支付失败',
      buttons: [{ name: '返回', run: submit }],
    }),
  })
})
