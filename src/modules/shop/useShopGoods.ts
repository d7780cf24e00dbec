import { ref, watch } from 'vue'
import { pathTo } from '@/modules/categoryMenu/categories'
import { useCategoryMenu } from '@/modules/categoryMenu/useCategoryMenu'
import type { GoodsCategory } from '@/utils/api/records/goods'
import type { ShopCategory } from '@/utils/api/records/store'
import type { ShopGoods, ShopKind } from './shopKind'

function asMenu(tree: readonly ShopCategory[], parent_id = 0): GoodsCategory[] {
  return tree.map(({ id, name, child = [] }) => ({ id, name, pic: '', parent_id, child: asMenu(child, id) }))
}

interface ShopGoodsOptions {
  tree: readonly ShopCategory[]
  /** What is searched for; a new search looks through all categories. */
  keyword: () => string
  /** The category that a link opens; 0 for none. */
  start: number
}

/** What one shop sells, by its own categories or by a word. */
export function useShopGoods(
  kind: ShopKind,
  shopId: number | string,
  { tree, keyword, start }: ShopGoodsOptions,
) {
  const categories = asMenu(tree)
  /** A link may name a category that the shop doesn't list: its goods show, until the shopper chooses. */
  const unlisted = ref(pathTo(categories, start) ? 0 : start)

  const menu = useCategoryMenu<ShopGoods>(
    {
      tree: async () => categories,
      goods: ({ cate_id, page }) =>
        kind.list(shopId, {
          cate_id: Number(cate_id) || unlisted.value,
          page,
          limit: 10,
          keyword: keyword(),
        }),
    },
    { start, allName: '全部商品', restartOn: [keyword, unlisted] },
  )
  const { choose: chooseListed } = menu
  function choose(...ids: number[]) {
    unlisted.value = 0
    chooseListed(...ids)
  }
  // At once, so that both changes make one call.
  watch(keyword, () => choose(), { flush: 'sync' })

  return Object.assign(menu, { choose })
}

export type ShopGoodsMenu = ReturnType<typeof useShopGoods>
