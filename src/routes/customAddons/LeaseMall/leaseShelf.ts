import { formatAddress } from '@/platform/pages'
import { submitAddress } from '@/utils/mall/submitAddress'
import type { LeaseGoodsItem } from './api'

/** How both lists show their goods and lead on: to what they are, or at once to the order of one. */
export const leaseShelf = (lease_type?: 'activity') => ({
  card: ({ goods }: LeaseGoodsItem) => ({
    picture: goods?.cover_pic,
    title: goods?.goods_name,
    price: goods?.price,
  }),
  link: ({ goods_id }: LeaseGoodsItem) =>
    formatAddress({ route: './goodsDetail/goodsDetail', query: { goods_id, lease_type } }),
  button: ({ goods_id, attr_id }: LeaseGoodsItem) => ({
    name: '购买',
    goods: { id: goods_id },
    opens: submitAddress(
      { type: 'buy_now', order: { num: 1, attr_id }, goodsIds: [goods_id] },
      formatAddress({ route: './order/OrderSubmit', query: { lease_type } }),
    ),
  }),
})
