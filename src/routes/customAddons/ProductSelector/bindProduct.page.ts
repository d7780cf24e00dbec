/*
 * Lists the goods bound to the member with their price and number sold, under a head that gives
 * the total.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { productSelectorApi } from './api'

export default defineLedger({
  title: '绑定商品',
  info: productSelectorApi.goodsTotal,
  whenOff: 'notice',
  head: ({ total = 0 }) => ({ main: { title: '绑定商品总数', value: total, meanwhile: '0' } }),
  list: productSelectorApi.goods,
  limit: 10,
  // A record without `goods` keeps its row, with the binding time and a sold count that falls back
  // to 0.
  row: ({ created_at_text = '', goods, statistics }) => ({
    title: `绑定时间：${created_at_text}`,
    goods: goods && [
      { pic_url: goods.cover_pic, goods_name: goods.goods_name, price: `¥ ${goods.price ?? 0}` },
    ],
    note: `已售出：${statistics?.num ?? 0}`,
  }),
})
