import { withQuery } from '@/utils/page/withQuery'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import type { BlindBoxEdition } from './editions'
import { blindBoxShelf } from './shelf'

/** The boxes of a shop by category; a link may name the one to begin with. */
export function defineBlindBoxGoods(edition: BlindBoxEdition) {
  return withQuery({ cate_id: 0 }, ({ cate_id }) =>
    defineGoodsList({
      title: '盲盒商品',
      info: edition.api.category,
      infoFirst: true,
      tabs: ({ list = [] }) => list.map(({ id, name }) => ({ name, query: { cate_id: id } })),
      firstTab: ({ list = [] }) => list.findIndex(({ id }) => id === cate_id),
      ...blindBoxShelf(edition),
    }),
  )
}
