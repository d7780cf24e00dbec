import { computed, ref } from 'vue'
import {
  couponApi,
  namedPage,
  rowsOf,
  type CouponScopeLists,
  type ScopeGoodsRow,
  type ScopeShopRow,
} from '@/modules/coupons/api'
import { CouponAppointType } from '@/utils/api/records/coupon'
import { usePagedList } from '@/utils/server/usePagedList'
import { merchantHome, storeHome } from '@/utils/shops/shopHomes'
import type { CouponScope, OpenedCoupon } from './defineCouponScope'

const { withMerchants, withStores } = CouponAppointType

interface ScopeRow {
  key: string
  goods?: ScopeGoodsRow
  shop?: ScopeShopRow & { page: string }
}

function scopeRows({ goods_page_list, mch_page_list, store_page_list }: CouponScopeLists): ScopeRow[] {
  const shopsOf = (page: typeof store_page_list, home: (id: number) => string) =>
    rowsOf(page).map((shop) => ({ key: home(shop.id), shop: { ...shop, page: home(shop.id) } }))
  return [
    ...rowsOf(goods_page_list).map((goods) => ({ key: `goods ${goods.store_id} ${goods.id}`, goods })),
    ...shopsOf(mch_page_list, merchantHome),
    ...shopsOf(store_page_list, storeHome),
  ]
}

/** The goods and shops that a coupon counts for, with the words that sum them up. */
export function useCouponScope(scope: CouponScope, { coupon_id, from_type, appoint_type }: OpenedCoupon) {
  /** "all": the coupon names nothing. */
  const named = ref<'goods' | 'shops' | 'all'>('goods')
  const isWithStore = ref(false)

  const list = usePagedList({
    load: (request) => couponApi.scope({ ...request, from_type, coupon_id }),
    limit: scope.limit,
    unpaged: scope.unpaged,
    rows: scopeRows,
    key: ({ key }) => key,
    pageCount: ({ goods_page_list, mch_page_list, store_page_list }) =>
      Math.max(
        ...[goods_page_list, mch_page_list, store_page_list].map((page) =>
          Number(namedPage<unknown>(page)?.page_count ?? 0),
        ),
      ),
    onData({ coupon, goods_page_list, mch_page_list, store_page_list }) {
      if (namedPage(mch_page_list) || namedPage(store_page_list)) named.value = 'shops'
      else named.value = namedPage(goods_page_list) || !scope.wordsForAll ? 'goods' : 'all'
      isWithStore.value = Boolean(Number(coupon?.store_id))
    },
  })
  const goods = computed(() => list.rows.flatMap((row) => row.goods ?? []))
  const shops = computed(() => list.rows.flatMap((row) => row.shop ?? []))

  const words = computed(() => {
    if (named.value !== 'shops') return named.value === 'all' ? scope.wordsForAll : '以下商品'
    const isShared = appoint_type === withMerchants || appoint_type === withStores
    return scope.wordsForAll && isShared && isWithStore.value ? '平台+以下商家' : '以下商家'
  })

  return { list, named, goods, shops, words }
}
