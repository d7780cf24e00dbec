import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { formatAddress } from '@/platform/pages'
import { told } from '@/utils/values/told'
import { areaPartnerApi, submitPage } from './api'

export default defineGoodsList({
  title: '购买商品',
  list: areaPartnerApi.getGoodsList,
  limit: 10,
  card: ({ cover_pic, goods_name, reward_num, price }) => ({
    picture: cover_pic,
    title: goods_name,
    notes: [told`赠送权重数量：${reward_num}`],
    price,
  }),
  link: ({ goods_id }) => formatAddress({ route: './goodsDetail/goodsDetail', query: { goods_id } }),
  button: ({ goods_id: id }) => ({ name: '购买', goods: { id }, submitPage }),
})
