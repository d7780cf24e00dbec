import { h } from 'vue'
import CartButton from '@/components/goodsAttr/CartButton.vue'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { QueryOf } from '@/utils/server/contract'
import type { BlindBoxEdition } from './editions'

type Query = QueryOf<BlindBoxEdition['api']['goodsList']>

/** The boxes of a shop, each of which can be put into the cart from where it lies. */
export function blindBoxShelf({ api, cartIcon }: BlindBoxEdition) {
  return {
    async list(query: Query) {
      const { list = [], ...reply } = await api.goodsList(query)
      return { ...reply, list: list.flatMap(({ goods }) => goods ?? []) }
    },
    layout: 'grid' as const,
    parts: { action: (goods: GoodsRow) => h(CartButton, { goods, icon: cartIcon() }) },
  }
}
