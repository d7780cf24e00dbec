import { formatAddress } from '@/platform/pages'
import { localCartApi } from '@/utils/api/localShops'

/** The cart that goods of a local shop join. */
export const localCart = (store_id: number) => ({
  url: localCartApi.add.url,
  held: () => localCartApi.list({ store_id }),
  store_id,
})

export const localGoodsPage = ({ goods_id, store_id }: { goods_id: number; store_id?: number }) =>
  formatAddress({ route: '/customDesigns/Pelindor/goodsDetail', query: { goods_id, store_id } })
