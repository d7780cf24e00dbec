import { computed } from 'vue'
import { useRootStore } from '@/store/root'
import type { GoodsRow } from '@/utils/api/records/goods'
import { usePagedList } from '@/utils/usePagedList'
import { pickedGoods } from './goodsCard'
import { liveData } from './liveData'
import type { DiyBlock, DiyGoodsLink } from './types'
import { useDecoration } from './useDecoration'

export interface GoodsGroupData {
  /** Some editors store the goods keyed by number. */
  goods?: DiyGoodsLink[] | Record<string, DiyGoodsLink>
}

export interface GroupGoods {
  link: DiyGoodsLink
  goods: GoodsRow
}

const limit = 10

/**
 * The goods that the mall's staff picked for a block: at once as they were picked, then as the server has them for the
 * place that the person has chosen, without those that are no longer sold.
 */
export function useLiveGoods(block: () => DiyBlock<GoodsGroupData>) {
  const root = useRootStore()
  const links = computed(() => Object.values(block().data.goods ?? {}))
  const pageCount = () => Math.ceil(links.value.length / limit)

  const list = usePagedList<GroupGoods, Record<string, GoodsRow>>({
    load: async ({ page }) => {
      const ids = links.value.slice((page - 1) * limit, page * limit).map(({ params }) => params.id)
      if (!ids.length) return { code: 0, msg: '', data: {} }
      return liveData({
        site: block().site,
        component: 'goods',
        identify: 'goods',
        id: JSON.stringify(ids),
        limit,
        page: 1,
        longitude: root.location?.longitude,
        latitude: root.location?.latitude,
      })
    },
    rows: (received) =>
      links.value.flatMap((link) => {
        const goods = received[link.params.id]
        return goods ? [{ link, goods }] : []
      }),
    pageCount,
    limit,
    restartOn: [links, () => root.location],
    followsPage: useDecoration().isLast(block()),
    silent: true,
  })

  const shown = computed(() => {
    if (list.rows.length || list.isEmpty) return list.rows
    return links.value.slice(0, limit).map((link) => ({ link, goods: pickedGoods(link) }))
  })
  return { list, shown, hasPages: computed(() => pageCount() > 1) }
}
