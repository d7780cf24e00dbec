import { watch } from 'vue'
import { useCategoryMenu } from '@/modules/categoryMenu/useCategoryMenu'
import type { ShopCategory, ShopGoods } from '@/utils/api/records/store'
import type { ShopKind } from '@/modules/shop/shopKind'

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
  const menu = useCategoryMenu<ShopGoods>(
    {
      tree: async () => [...tree],
      goods: ({ cate_id, page }) =>
        kind.list(shopId, {
          cate_id: Number(cate_id),
          page,
          limit: 10,
          keyword: keyword(),
        }),
      showsUnlisted: true,
    },
    { start: start ? [start] : [], allName: '全部商品', restartOn: [keyword] },
  )
  // At once, so that both changes make one call.
  watch(keyword, () => menu.choose(), { flush: 'sync' })

  return menu
}

export type ShopGoodsMenu = ReturnType<typeof useShopGoods>
