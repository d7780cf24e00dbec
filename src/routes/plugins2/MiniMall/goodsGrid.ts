import { h } from 'vue'
import type { GoodsCard } from '@/components/goodsCard'
import GoodsShelf from '@/modules/goods/GoodsShelf.vue'
import { formatAddress } from '@/platform/pages'
import { told } from '@/utils/values/told'
import { ListKind, type MiniMallGoodsRecord } from './api'
import CardFoot from './CardFoot.vue'

/** Where a goods is: "浙江省-杭州市"; nothing when its seller hasn't said. */
export const placeOf = ({ province, city }: Pick<MiniMallGoodsRecord, 'province' | 'city'>) =>
  province ? [province, city].filter(Boolean).join('-') : undefined

export const typeOf = ({ goods_type }: Pick<MiniMallGoodsRecord, 'goods_type'>) =>
  goods_type === 1 ? '普通商品' : '祝福虚拟商品'

/** What a goods card says in a list of this kind. */
export function marketCard(goods: MiniMallGoodsRecord, kind: ListKind): GoodsCard {
  const types: Partial<Record<ListKind, string>> = {
    [ListKind.shared]: typeOf(goods),
    [ListKind.shopping]: '购物商品',
  }
  return {
    picture: goods.cover_pic,
    title: goods.goods_name,
    badge: kind === ListKind.shared ? (goods.is_sale === 1 ? '共享' : '非卖品') : undefined,
    notes: [types[kind], placeOf(goods), told`商品编号:${goods.goods_no}`].filter(
      (note) => note !== undefined,
    ),
  }
}

/** Members' goods, two in a row. */
export const goodsGrid = (goods: MiniMallGoodsRecord[], kind: ListKind) =>
  h(GoodsShelf<MiniMallGoodsRecord>, {
    goods,
    layout: 'grid',
    card: (one) => marketCard(one, kind),
    link: ({ id }) =>
      formatAddress({ route: '/plugins2/MiniMall/goods/goodsDetail', query: { goods_id: id } }),
    parts: { strip: (one) => h(CardFoot, { goods: one, kind }) },
  })
