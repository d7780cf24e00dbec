import { h } from 'vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { withQuery } from '@/utils/page/withQuery'
import BottleNotes from '../BottleNotes.vue'
import { opened, useFreshLink } from '../bottles'
import { useWineSales } from '../journeys'
import { useDesignedBox } from '../useDesignedBox'

export default withQuery({ id: 0, ...opened }, ({ id, ...chosen }) => {
  const wines = useWineSales(chosen)
  const isFresh = chosen.is_new === '1'
  const designed = useDesignedBox(chosen, { id })
  const link = useFreshLink({ id })
  return defineGoodsPage({
    load: () => wines.load(id),
    sales: (goods) => [wines.sale(isFresh ? '品鉴购买' : '立即订制', goods)],
    share: async () => link,
    panel: ({ one }) =>
      h(BottleNotes, {
        notes: [one.smell_name || '--', one.type_name || '--'],
        box: designed.data,
      }),
  })
})
