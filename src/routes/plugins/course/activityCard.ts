import type { GoodsCard } from '@/components/goodsCard'
import { formatAddress } from '@/platform/pages'
import { told } from '@/utils/values/told'
import type { CourseActivity } from './api'

export const activityCard = ({ logo, name, price, original_price, views }: CourseActivity): GoodsCard => ({
  picture: logo,
  title: name,
  price,
  symbol: '¥ ',
  listPrice: original_price,
  notes: views ? [told`${views}人看过`] : [],
})

export const activityPage = ({ id }: CourseActivity) =>
  formatAddress({ route: '/plugins/course/activity/activity', query: { activity_id: id } })
