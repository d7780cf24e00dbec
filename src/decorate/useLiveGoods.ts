import { computed, watch } from 'vue'
import { useRootStore } from '@/store/root'
import type { GoodsRow } from '@/utils/api/records/goods'
import { followPlace } from '@/utils/place/nearPlace'
import { usePagedList } from '@/utils/server/usePagedList'
import type { DiyLink } from '@/utils/page/links'
import { liveData } from './liveData'
import type { DiyBlock, DiyGoodsLink, Length } from './types'
import { useDecoration } from './useDecoration'

export interface GoodsGroupData {
  /** Some editors store the goods keyed by number. */
  goods?: DiyGoodsLink[] | Record<string, DiyGoodsLink>
}

export interface LiveGoodsData extends GoodsGroupData {
  title?: string
  /** The title row is shown unless this is false. */
  titleRadio?: boolean | number
  /** 0: one below the other; 1: two in a row; 2: one row that goes on sideways. */
  typeIndex?: number
  /** Where "更多" leads. */
  moreUrl?: DiyLink
  paddingTop?: Length
  paddingBottom?: Length
}

export interface GroupGoods {
  link: DiyGoodsLink
  goods: GoodsRow
}

const limit = 10

/** The goods that the mall's staff picked, as it was when they did: shown until its present data is there. */
function pickedGoods({ params }: DiyGoodsLink): GoodsRow {
  const { id, title, subtitle, img, price, original_price, sales_num, is_attr, goods_type } = params
  return {
    id: Number(id),
    goods_name: title,
    subtitle,
    cover_pic: img,
    price,
    original_price,
    sales_num: Number(sales_num ?? 0),
    stock: 1,
    is_attr,
    goods_type,
  }
}

export interface LiveOptions {
  /** False: the goods are shown as they were picked; a store's prices are not the mall's. */
  isLive?: boolean
  /** The list goes on when the page's end is reached. The last block of a decorated page does so anyway. */
  isPageBottom?: boolean
}

/**
 * The goods that the mall's staff picked for a block: at once as they were picked, then as the server has them for the
 * place that the person has chosen, without those that are no longer sold.
 */
export function useLiveGoods(
  block: () => DiyBlock<GoodsGroupData>,
  { isLive = true, isPageBottom = false }: LiveOptions = {},
) {
  const root = useRootStore()
  const links = computed(() => Object.values(block().data.goods ?? {}))
  const pageCount = () => Math.ceil(links.value.length / limit)

  async function ask(picked: readonly DiyGoodsLink[]) {
    if (!isLive || !picked.length) {
      return Object.fromEntries(picked.map((link) => [link.params.id, pickedGoods(link)]))
    }
    return liveData({
      site: block().site,
      component: 'goods',
      identify: 'goods',
      id: JSON.stringify(picked.map(({ params }) => params.id)),
      limit,
      page: 1,
      longitude: root.location?.longitude,
      latitude: root.location?.latitude,
    })
  }

  const list = usePagedList<GroupGoods, Record<string, GoodsRow>>({
    load: ({ page }) => ask(links.value.slice((page - 1) * limit, page * limit)),
    rows: (received) =>
      links.value.flatMap((link) => {
        const goods = received[link.params.id]
        return goods ? [{ link, goods }] : []
      }),
    pageCount,
    limit,
    followsPage: isPageBottom || (useDecoration().isLast(block()) && 'end'),
    silent: true,
  })

  // What is shown stays until its successor is there.
  watch(links, () => void list.restart())
  followPlace(list)

  const shown = computed(() => {
    if (list.rows.length || list.isEmpty) return list.rows
    return links.value.slice(0, limit).map((link) => ({ link, goods: pickedGoods(link) }))
  })
  return { list, shown, hasPages: computed(() => pageCount() > 1) }
}
