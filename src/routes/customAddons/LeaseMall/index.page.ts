import { h } from 'vue'
import BannerSlides from '@/decorate/BannerSlides.vue'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { leaseMallApi } from './api'
import { leaseShelf } from './leaseShelf'
import { withTabBar } from './withTabBar'

export default withTabBar(
  defineGoodsList({
    ...leaseShelf(),
    title: '选购',
    info: async () => ({ pictures: await leaseMallApi.carousel() }),
    gate: ({ code, msg }) => (code === 0 ? undefined : { notice: msg }),
    panel: ({ pictures }) =>
      pictures?.length
        ? h(BannerSlides, { slides: pictures.map(({ url }) => ({ pic_url: url })) })
        : undefined,
    list: leaseMallApi.platformGoods,
    limit: 10,
  }),
)
