import { bargainCard } from '@/decorate/campaigns/bargain'
import { ActivityState, bargainApi } from '@/editions/bargain/api'
import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { formatAddress } from '@/platform/pages'

export default defineGoodsList({
  title: '砍价商品',
  list: bargainApi.getActiveList,
  query: { active_status: ActivityState.running },
  card: ({ cover_pic, title, price, min_price }) => bargainCard({ cover_pic, title, price, min_price }),
  link: ({ id: active_id }) => formatAddress({ route: './goodsDetail', query: { active_id } }),
  button: '立即参与',
})
