import { h } from 'vue'
import { defineGoodsPage } from '@/modules/goods/defineGoodsPage'
import { askModal } from '@/platform/modal'
import { onPageShow, usePage } from '@/platform/pages'
import { mallApi } from '@/utils/api'
import { withQuery } from '@/utils/page/withQuery'
import { useSubmit } from '@/utils/session/useSubmit'
import { isLogin } from '@/utils/session/session'
import { cakeApi } from '../api'
import { useCakeCity } from '../cakeCity'
import CakeNotes from './CakeNotes.vue'

/** Asks for what a delivery needs, each once: a city and, when one is chosen, an address. */
function useDeliveryQuestions(needCity: () => Promise<boolean>) {
  const page = usePage()
  async function needAddress() {
    if (isLogin() === 'no-login' || (await mallApi.user.address()).list.length || page.isLeaving()) return
    if (await askModal({ content: '请添加配送地址', confirmText: '前往' }))
      page.open('/plugins/pages/settings/edit-address', { id: 0 })
  }
  const questions = [needCity, needAddress]
  const { submit: ask } = useSubmit(async () => {
    if (await questions.shift()?.()) await questions.shift()?.()
  })
  onPageShow(() => void ask())
}

export default withQuery({ goods_id: 0 }, ({ goods_id }) => {
  const { city, need } = useCakeCity()
  useDeliveryQuestions(need)
  return defineGoodsPage({
    async load() {
      const { third_city_id } = city.value
      const { detail_images: detail = '', ...cake } = await cakeApi.detail({ goods_id, third_city_id })
      return { ...cake, subtitle: cake.desc, detail }
    },
    sales: () => [{ name: '立即购买', key: 'cake', submitPage: '/plugins2/Cake/order/submit' }],
    panel: (cake) => h(CakeNotes, { cake }),
    menu: [
      { icon: 'wap-home-o', text: '蛋糕首页', url: '/plugins2/Cake/index' },
      { icon: 'orders-o', text: '蛋糕订单', url: '/plugins2/Cake/order/list' },
    ],
  })
})
