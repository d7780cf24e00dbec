import { h, shallowRef } from 'vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { withQuery } from '@/utils/page/withQuery'
import { reportFailure } from '@/utils/server/failure'
import { customProApi } from '../api'
import type { UserCustomConfig } from '../api'
import BottleNotes from '../BottleNotes.vue'
import { opened } from '../bottles'
import { useWineSales } from '../journeys'

export default withQuery({ id: 0, ...opened }, ({ id, ...chosen }) => {
  const wines = useWineSales(chosen)
  const isFresh = chosen.is_new === '1'
  const designed = shallowRef<UserCustomConfig | null>()
  if (!isFresh) {
    customProApi
      .getSaveConfig({ is_new: chosen.is_new })
      .then((config) => (designed.value = config))
      .catch(reportFailure)
  }
  return defineGoodsPage({
    load: () => wines.load(id),
    reload: 'show',
    sales: (goods) => [wines.sale(isFresh ? '品鉴购买' : '立即订制', goods)],
    panel: ({ one }) =>
      h(BottleNotes, {
        notes: [one.smell_name || '--', one.type_name || '--'],
        box: designed.value?.wine_box_config,
      }),
  })
})
