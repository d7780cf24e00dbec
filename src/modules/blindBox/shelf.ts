import { h } from 'vue'
import { goodsCard } from '@/components/goodsCard'
import CartButton from '@/components/goodsAttr/CartButton.vue'
import { formatAddress } from '@/platform/pages'
import type { GoodsRow } from '@/utils/api/records/goods'
import type { BlindBoxEdition } from './editions'

interface Entry {
  goods?: GoodsRow | null
}

/** How boxes lie in lists: each leads to its page and goes into the cart. */
export const blindBoxShelf = ({ cartIcon }: BlindBoxEdition) => ({
  layout: 'grid' as const,
  card: ({ goods }: Entry) => goods && goodsCard(goods),
  link: ({ goods }: Entry) =>
    formatAddress({ route: '/plugins/pages/goods/detail', query: { proId: goods?.id } }),
  parts: {
    action: ({ goods }: Entry) => (goods ? h(CartButton, { goods, icon: cartIcon() }) : h('i')),
  },
})
