import { defineResult } from '@/modules/result/defineResult'
import { withQuery } from '@/utils/page/withQuery'

const folder = '/customAddons2/SuperOrder/My'
const endings = new Map([
  ['shipment_successful', { text: '发货成功', leads: `${folder}/OrderCenter/myOrder` }],
  ['submission_successful', { text: '提交成功', leads: `${folder}/applicationRecord` }],
])

export default withQuery({ type: '', title: '' }, ({ type, title }) => {
  const { text = '', leads } = endings.get(type) ?? {}
  return defineResult({
    title,
    result: () => ({
      look: 'done',
      picture: 'status/success.png',
      title: text,
      buttons: [{ name: '返回', leads }],
    }),
  })
})
