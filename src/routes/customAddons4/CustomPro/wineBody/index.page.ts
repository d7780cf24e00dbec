import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { formatAddress, onPageShare } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { $share } from '@/utils/sharing/share'
import { customProApi } from '../api'
import { askBeforeBack } from '../askBeforeBack'
import { opened, useFreshLink } from '../bottles'
import { oneOf } from '../filters'
import { useWineSales } from '../journeys'
import { useDesignedBox } from '../useDesignedBox'

export default withQuery(opened, (chosen) => {
  if (chosen.is_new === '0') askBeforeBack('确定返回酒盒编辑页面？')
  useDesignedBox(chosen)
  const wines = useWineSales(chosen)
  const link = useFreshLink()
  onPageShare(() => $share.initShareUrl(link))
  return defineGoodsList({
    title: '酒体列表',
    info: customProApi.getUserInfo,
    whenOff: 'notice',
    filters: ({ wine_list, smell_list }) => [
      oneOf('选择酒体', wine_list, (type_id) => ({ type_id })),
      oneOf('选择香型', smell_list, (smell_id) => ({ smell_id })),
    ],
    list: customProApi.getBodyList,
    query: { capacity: chosen.capacity },
    limit: 10,
    card: ({ goods, smell_name, type_name, attr_text }) => ({
      picture: goods?.cover_pic,
      title: goods?.goods_name || '--',
      price: goods?.price,
      notes: [`${smell_name || '--'} ${type_name || '--'}`, attr_text || '--'],
    }),
    link: ({ id }) => formatAddress({ route: './detail', query: { ...chosen, id } }),
    button: ({ id }) => wines.listed('立即购买', id),
  })
})
