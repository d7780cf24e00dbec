import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { formatAddress, onPageShare } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { $share } from '@/utils/sharing/share'
import { customProApi } from '../api'
import { askBeforeBack } from '../askBeforeBack'
import { opened, useFreshLink } from '../bottles'
import { oneOf } from '../filters'
import { useBoxSales } from '../journeys'

const priceBands = [
  { name: '全部', query: {} },
  { name: '100元以下', query: { min_price: 0, max_price: 100 } },
  { name: '100元-200元', query: { min_price: 100, max_price: 200 } },
  { name: '200元以上', query: { min_price: 200, max_price: 999_999 } },
]

export default withQuery(opened, (chosen) => {
  if (chosen.is_new === '0') askBeforeBack('返回上一步将返回酒体列表重新选择定制酒体是否确认返回？')
  const boxes = useBoxSales(chosen)
  const link = useFreshLink()
  onPageShare(() => $share.initShareUrl(link))
  return defineGoodsList({
    title: '酒盒列表',
    info: customProApi.getUserInfo,
    whenOff: 'notice',
    filters: ({ box_list }) => [
      oneOf('选择种类', box_list, (box_type_id) => ({ box_type_id })),
      { kind: 'choice', title: '选择价格', placeholder: '选择价格', options: priceBands },
    ],
    list: customProApi.getBoxList,
    query: { capacity: chosen.capacity },
    limit: 10,
    card: ({ goods, attr_text }) => ({
      picture: goods?.cover_pic,
      title: goods?.goods_name || '--',
      price: goods?.price,
      notes: [`定制容量：${attr_text || '--'}`],
    }),
    link: ({ id }) => formatAddress({ route: './detail', query: { ...chosen, id } }),
    button: ({ id }) => boxes.listed('立即订制', id),
  })
})
