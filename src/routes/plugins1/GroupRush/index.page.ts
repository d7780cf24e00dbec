import { h } from 'vue'
import BannerSlides from '@/decorate/BannerSlides.vue'
import { cssPicture } from '@/decorate/style'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { formatAddress } from '@/platform/pages'
import { static_img_url } from '@/utils/mall/mall'
import { told } from '@/utils/values/told'
import { groupRushApi } from './api'
import RedPacket from './RedPacket.vue'

export default defineGoodsList({
  title: '团购专区',
  list: groupRushApi.activities,
  panel: (_, { list, banner = [] }) => h(BannerSlides, { slides: list && banner }),
  heading: '新品推荐',
  card: ({ activity_name: title, goods, region_name = '', group_owner_id, group_owner }) => {
    const leader =
      group_owner_id > 0 && group_owner
        ? [group_owner.nickname, told`ID:${group_owner.id}`].filter(Boolean).join(' ')
        : '无'
    return {
      picture: goods?.cover_pic,
      title,
      notes: [`示例团长：${leader}`, `区域：${region_name}`],
      price: goods?.price,
      listPrice: goods?.original_price,
    }
  },
  parts: { over: (activity) => h(RedPacket, { activity }) },
  link: ({ id: activity_id, group_owner_id }) =>
    formatAddress({ route: './productDetail', query: { activity_id, group_owner_id } }),
  button: '立即拼团',
  buttonStyle: { backgroundImage: cssPicture(static_img_url('group_card_bg2.png')) },
})
