import { defineComponent, h } from 'vue'
import BannerSlides from '@/decorate/BannerSlides.vue'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { onBackPress, relaunch, usePage } from '@/platform/pages'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'
import { GoodsType, type GoodsRow } from '@/utils/api/records/goods'
import { fullDeliveryApi } from './api'
import { goodsPage, intoCart } from './activityCart'
import ActivityTabBar from './ActivityTabBar.vue'

async function fitsIntoCart({ goods_type }: GoodsRow) {
  const fits = goods_type !== GoodsType.reservation
  if (!fits) toast('预约商品无法加入购物车')
  return fits
}

const shelf = (onRefusal: () => void) =>
  defineGoodsList({
    title: '满额配送',
    info: fullDeliveryApi.home,
    infoFirst: true,
    gate({ code, msg }) {
      if (code === 0) return undefined
      onRefusal()
      return { notice: msg }
    },
    panel: ({ carousel }) =>
      carousel?.length
        ? h(BannerSlides, { slides: carousel.map(({ url }) => ({ pic_url: url })) })
        : undefined,
    tabs: ({ cate }) => (cate ?? []).map(({ id, name }) => ({ name, query: { cate_id: id } })),
    // An activity without categories sells nothing.
    list: async (page: Parameters<typeof fullDeliveryApi.goods>[0]) =>
      page.cate_id ? fullDeliveryApi.goods(page) : { list: [] },
    limit: 10,
    link: ({ id }) => goodsPage(id),
    button: (goods) => ({ ...intoCart, goods, agree: () => fitsIntoCart(goods) }),
  })

export default defineComponent({
  setup() {
    const page = usePage()
    // Who isn't let in goes back to where they were.
    let leadsHome = true
    onBackPress(() => {
      if (leadsHome) page.moveOnLater(0, () => relaunch(useRootStore().indexPageUrl))
      return leadsHome
    })
    const Shelf = shelf(() => (leadsHome = false))
    return () => [h(Shelf), h(ActivityTabBar)]
  },
})
