import { h } from 'vue'
import { formatAddress } from '@/platform/pages'
import { SaleState } from '@/utils/api/records/goods'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { inState } from '@/modules/goods/tabState'
import { told } from '@/utils/values/told'
import ActivityTimes from './ActivityTimes.vue'
import type { GroupBuyEdition } from './api'

export const activityPage = (active_id: number) =>
  formatAddress({ route: './goodsDetail', query: { active_id } })

export function defineGroupBuyList({ api }: GroupBuyEdition) {
  const list = inState(api.activities)
  return defineGoodsList({
    title: '拼团活动',
    list,
    tabs: [
      { name: '正在进行', query: { status: SaleState.running } },
      { name: '即将开始', query: { status: SaleState.coming } },
    ],
    card: ({ cover_pic, title, group_size, group_buy_price, price, total_num }) => ({
      picture: cover_pic,
      badge: told`${group_size}人团`,
      title,
      notes: [told`已团: ${total_num}件`],
      price: group_buy_price,
      listPrice: price,
    }),
    parts: { strip: (activity) => h(ActivityTimes, { activity }) },
    link: ({ id }) => activityPage(id),
    button({ id, status }) {
      const isComing = status === SaleState.coming
      return {
        name: isComing ? '未开始' : '开团抢',
        goods: { id },
        opens: activityPage(id),
        refusal: isComing ? '活动还没有开始，请耐心等待' : undefined,
      }
    },
  })
}
