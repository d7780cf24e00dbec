import { h } from 'vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { withQuery } from '@/utils/page/withQuery'
import BottleNotes from '../BottleNotes.vue'
import { opened, useFreshLink } from '../bottles'
import { useBoxSales } from '../journeys'

export default withQuery({ id: 0, ...opened }, ({ id, ...chosen }) => {
  const boxes = useBoxSales(chosen)
  const link = useFreshLink({ id })
  return defineGoodsPage({
    load: () => boxes.load(id),
    sales: (goods) => [boxes.sale('定制酒盒', goods)],
    share: async () => link,
    panel: ({ one }) => h(BottleNotes, { notes: [`定制容量：${one.attr_text || '--'}`] }),
  })
})
