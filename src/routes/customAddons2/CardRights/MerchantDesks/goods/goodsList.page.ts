import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { formatAddress } from '@/platform/pages'
import { cardRightsApi } from '../../api'
import { yuan } from '../../offers'
import { submitPage } from '../entryGate'

export default defineGoodsList({
  title: '入驻商品',
  list: cardRightsApi.getGoodsList,
  limit: 10,
  card: ({ cover_pic, goods_name, price }) => ({
    picture: cover_pic,
    title: goods_name,
    price,
    symbol: yuan,
  }),
  link: ({ id }) => formatAddress({ route: './goodsDetail', query: { goods_id: id } }),
  button: ({ id }) => ({ name: '购买', goods: { id }, submitPage }),
})
