import { formatAddress } from '@/platform/pages'
import type { CategoryGoodsQuery, GoodsCategory, GoodsRow } from '@/utils/api/records/goods'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

interface OfStore {
  store_id: number | string
}

/** What one store sells, by its own categories. */
export const storeCatalogueApi = coreApi('store/v1/goods', {
  /** The categories below one, each with its own in `child`; all of them without a category. */
  categories: get<OfStore & { cate_id: number | '' }, GoodsCategory[]>('get-cate-list'),
  goods: get<
    OfStore &
      PageQuery &
      Partial<Pick<CategoryGoodsQuery, 'cate_id' | 'type' | 'location_style'>> & { keyword?: string },
    PageList<GoodsRow>
  >('cate-goods-list'),
})

/** A goods says whose it is where the app knows no store yet. */
export const storeOf = ({ store_id }: GoodsRow, known: string) => known || (store_id ?? '')

export const storeGoodsPage = (goods: GoodsRow, known: string) =>
  formatAddress({
    route: '/plugins2/Store/store/storeDetail',
    query: { store_id: storeOf(goods, known), goods_id: goods.id },
  })
