import { h } from 'vue'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import ListHead from '@/modules/goods/ListHead.vue'
import { addonCalls } from '@/utils/api/addons'
import { mallGoodsPage } from '@/utils/page/mallGoodsPage'

export default defineGoodsList({
  title: (_, { addons_name }) => addons_name || '返利活动',
  list: addonCalls.rebate.index,
  reload: 'list',
  layout: 'grid',
  panel: (_, { ad = [] }) =>
    h(ListHead, {
      slides: ad.map(({ cover, link }) => ({ pic_url: cover, url: link })),
      ground: 'rebate/title_bg.png',
      links: [
        { name: '已参加活动', opens: '/plugins/rebate/activity' },
        { name: '活动规则', opens: '/plugins/rebate/rules' },
      ],
    }),
  card: ({ goods }) => goods && { picture: goods.cover_pic, title: goods.goods_name, price: goods.price },
  link: ({ goods }) => mallGoodsPage(goods?.id, { marketing_type: 'Rebate' }),
})
