import { h } from 'vue'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import ListHead from '@/modules/goods/ListHead.vue'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'
import { rebateApi } from './api'

export default defineGoodsList({
  title: (_, { addons_name }) => addons_name || '返利活动',
  list: rebateApi.index,
  reload: 'list',
  layout: 'grid',
  panel: (_, { list, ad = [] }) =>
    h(ListHead, {
      slides: list && ad.map(({ cover, link }) => ({ pic_url: cover, url: link })),
      ground: 'rebate/title_bg.png',
      links: [
        { name: '已参加活动', opens: '/plugins/rebate/activity' },
        { name: '活动规则', opens: '/plugins/rebate/rules' },
      ],
    }),
  card: ({ goods }) => goods && { picture: goods.cover_pic, title: goods.goods_name, price: goods.price },
  link: ({ goods }) => mallGoodsPage(goods?.id, { marketing_type: 'Rebate' }),
})
