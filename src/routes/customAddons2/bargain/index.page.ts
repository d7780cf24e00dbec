import { h } from 'vue'
import FoldOut from '@/components/FoldOut.vue'
import RichText from '@/components/RichText.vue'
import { ActivityState, bargainApi } from '@/editions/bargain/api'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { formatAddress } from '@/platform/pages'
import { useMall } from '@/utils/mall/mall'
import { withQuery } from '@/utils/page/withQuery'
import { useLoad } from '@/utils/server/useLoad'
import HallHead from './HallHead.vue'

const states: Record<number, string> = {
  [ActivityState.coming]: '未开始',
  [ActivityState.running]: '进行中',
  [ActivityState.over]: '已结束',
}

const activityPage = ({ id: active_id }: { id: number }) =>
  formatAddress({ route: '/plugins/bargain/goodsDetail', query: { active_id } })

export default withQuery({}, () => {
  const latest = useLoad(() => bargainApi.getDynamicsList(), { immediate: false, isPart: true })
  return defineGoodsList({
    title: '砍价',
    async info() {
      const [banners] = await Promise.all([bargainApi.getBannerList(), latest.load()])
      return { banners: banners ?? [] }
    },
    panel: ({ banners = [] }) => h(HallHead, { banners, latest: latest.data ?? [], reload: latest.load }),
    list: bargainApi.getActiveList,
    limit: 10,
    tabs: [
      { name: '全部', query: { active_status: ActivityState.any } },
      { name: '进行中', query: { active_status: ActivityState.running } },
      { name: '未开始', query: { active_status: ActivityState.coming } },
      { name: '已结束', query: { active_status: ActivityState.over } },
    ],
    layout: 'wide',
    card: ({ cover_pic, title, stock, min_price, price, active_status }) => ({
      picture: cover_pic || useMall().default_avatar,
      badge: states[active_status],
      title: title || '-',
      notes: [`库存 ${stock || 0}`],
      priceLabel: '最低',
      symbol: '¥',
      price: min_price || 0,
      listPrice: price || 0,
    }),
    link: activityPage,
    button: (activity) => ({
      name: activity.active_status === ActivityState.running ? '立即参与' : '查看详情',
      goods: activity,
      opens: activityPage(activity),
    }),
    parts: {
      strip: ({ introduction }) => h(FoldOut, { height: 80 }, () => h(RichText, { html: introduction })),
    },
  })
})
