import { defineGoodsList } from '@/modules/goods/defineGoodsList'
import { activityCard, activityPage } from '../activityCard'
import { courseApi } from '../api'

export default defineGoodsList({
  title: '活动专场',
  list: courseApi.activities,
  card: activityCard,
  link: activityPage,
  button: '抢购',
  emptyText: '暂无活动',
})
