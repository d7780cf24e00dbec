/*
 * Lists a service point's products in tabs by stock, with the sets left and the sets already
 * exchanged.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { servicePointApi } from '../api'

export default defineLedger({
  title: '产品列表',
  list: servicePointApi.point.products,
  key: ({ id }) => id,
  tabs: [
    { name: '全部产品' },
    { name: '有库存', query: { in_stock: 1 } },
    { name: '已兑完', query: { in_stock: 0 } },
  ],
  // `goods_name` is the heading, and `name` goes below it as a note.
  row: ({ pic_url, goods_name, name, stock, use_num }) => ({
    goods: [{ pic_url, goods_name, note: name }],
    figures: [
      { title: '剩余组数', value: stock },
      { title: '已兑换组数', value: use_num },
    ],
  }),
})
