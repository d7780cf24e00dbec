import { defineResult } from '@/modules/result/defineResult'
import { homeRoute } from '@/store/root'
import { withQuery } from '@/utils/page/withQuery'

export default withQuery({ msg: '' }, ({ msg }) =>
  defineResult({
    title: '红包活动',
    result: () => ({
      look: 'waiting',
      picture: 'addons/redpack/noactive.png',
      title: msg || '暂无进行中的活动',
      buttons: [{ name: '返回首页', leads: homeRoute }],
    }),
  }),
)
