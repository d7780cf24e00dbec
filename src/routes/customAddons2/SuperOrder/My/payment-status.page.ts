import { defineResult } from '@/modules/result/defineResult'
import { returnTo } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'

const folder = '/customAddons2/SuperOrder/My'
const endings = new Map([
  ['shipment_successful', { text: '发货成功', list: `${folder}/OrderCenter/myOrder` }],
  ['submission_successful', { text: '提交成功', list: `${folder}/applicationRecord` }],
])

export default withQuery({ type: '', title: '' }, ({ type, title }) => {
  const { text = '', list } = endings.get(type) ?? {}
  return defineResult({
    title,
    result: () => ({
      look: 'done',
      picture: 'status/success.png',
      title: text,
      buttons: [{ name: '返回', run: list ? () => returnTo(list) : undefined, isWayBack: true }],
    }),
  })
})
