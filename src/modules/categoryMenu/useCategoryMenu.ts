import { computed, reactive, ref, type WatchSource } from 'vue'
import { useRootStore } from '@/store/root'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { PageList } from '@/utils/api/records/page'
import { useAppEvent } from '@/utils/page/eventHub'
import { followPlace } from '@/utils/place/nearPlace'
import { listed } from '@/utils/server/failure'
import { useLoad } from '@/utils/server/useLoad'
import { usePagedList } from '@/utils/server/usePagedList'
import { menuOf, pathTo, type CategoryPath } from './categories'
import type { MenuCategory, MenuConfig, MenuSource } from './types'

/** In the place of a category that no longer exists. */
const gone = -1

export interface MenuOptions {
  /** The category to open, after those that it lies in: where it is gone, the nearest of them opens. */
  start?: readonly number[] | ((tree: MenuCategory[]) => number[])
  config?: MenuConfig
  /** What the entry for all goods is called. */
  allName?: string
  /** What else narrows the goods down: a change loads them anew. */
  restartOn?: WatchSource<unknown>[]
}

/** Categories in three levels, and the goods of the one that is chosen. */
export function useCategoryMenu<Row>(
  source: Pick<MenuSource<Row>, 'tree' | 'goods' | 'cart' | 'showsUnlisted' | 'collect'>,
  { start = [], config, allName = '全部', restartOn = [] }: MenuOptions = {},
) {
  const root = useRootStore()
  const look = config?.cats_third_style ?? {}
  const all: MenuCategory = { id: 0, name: allName }
  const path = ref<CategoryPath>([0, 0, 0])
  /** What a link has opened without being listed, until the person chooses: its goods, or none where it is `gone`. */
  let unlisted = 0
  // Which goods come first is known only with the categories.
  const isLater = typeof start === 'function' || start.length > 0 || Boolean(look.is_hidden_first_all_type)

  /** Chooses a category; below it nothing is chosen, or the first entry where there is no "全部". */
  function choose(...ids: number[]) {
    const [first = 0, second = firstBelow(categories.data, first), third = 0] = ids
    const next: CategoryPath = [first, second, third]
    if (unlisted || next.join() !== path.value.join()) path.value = next
    unlisted = 0
  }
  function firstBelow(tree: MenuCategory[] | undefined, first: number) {
    if (!look.is_hidden_second_all_type) return 0
    return tree?.find(({ id }) => id === first)?.child?.[0]?.id ?? 0
  }

  const categories = useLoad(async () => {
    const tree = menuOf(await listed(source.tree()))
    if (!isLater || categories.data) return tree
    const wanted = typeof start === 'function' ? start(tree) : start
    const linked = pathTo(tree, wanted.findLast((id) => pathTo(tree, id)) ?? 0)
    if (wanted.length && !linked) console.info(`there is no category ${wanted.join()}`)
    if (source.showsUnlisted && !linked) unlisted = wanted.length > 1 ? gone : (wanted[0] ?? 0)
    const firstOfAll = look.is_hidden_first_all_type && !unlisted ? tree[0]?.id : 0
    const [first = firstOfAll ?? 0, second = firstBelow(tree, first), third = 0] = linked ?? []
    path.value = [first, second, third]
    return tree
  })

  const levels = computed(() => {
    const tree = categories.data ?? []
    const [first, second] = path.value
    const seconds = tree.find(({ id }) => id === first)?.child ?? []
    return {
      firsts: look.is_hidden_first_all_type ? tree : [all, ...tree],
      seconds: !seconds.length || look.is_hidden_second_all_type ? seconds : [all, ...seconds],
      thirds: seconds.find(({ id }) => id === second)?.child ?? [],
    }
  })

  const goods = usePagedList<Row, PageList<Row>>({
    load: async ({ page }) => {
      if (unlisted === gone) return { list: [] }
      const [first, second, third] = path.value
      return source.goods({
        cate_id: third || second || first || unlisted,
        type: second && !third ? 'all' : '',
        page,
        location_style: root.globalLocationStyle,
        longitude: root.location?.longitude,
        latitude: root.location?.latitude,
      })
    },
    restartOn: [path, ...restartOn],
    start: isLater ? 'manual' : 'open',
  })
  followPlace(goods)

  // Prices are the person's own.
  useAppEvent('loginSuccess', () => void goods.restart())

  return reactive({
    look,
    path,
    levels,
    categories,
    goods,
    choose,
    cart: source.cart,
    collect: source.collect,
  })
}

export type CategoryMenuState = ReturnType<typeof useCategoryMenu<GoodsRow>>
