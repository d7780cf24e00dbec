import { defineTeamData, teamMembers, teamOrders } from '@/editions/teamData/defineTeamData'
import { static_img_url } from '@/utils/mall/mall'
import { userAchievementApi } from './api'

const texts = {
  title: '业绩统计',
  days: '开始时间 至 结束时间',
  totals: {
    user_direct_total: '我的好友',
    user_indirect_total: '我的粉丝',
    user_team_total: '团队总数',
    user_team_order_total: '商品订单数',
    team_goods_price_total: '商品总额',
    team_pay_selling_price: '商品总业绩',
  },
  range: {
    child_total_order_num: '商品订单数',
    child_total_achievement: '商品总额',
    child_total_product_amount: '商品总业绩',
  },
}

const members = teamMembers(userAchievementApi.members)
const orders = teamOrders(userAchievementApi.orders)

export default defineTeamData({
  info: userAchievementApi.summary,
  texts: () => texts,
  superior: ({ user }) =>
    user?.is_hide_parent === 0
      ? { name: '上级', icon: static_img_url('addons/GroupData/superior.png') }
      : undefined,
  tabs: () => [
    { name: '团队统计', own: members },
    { name: '明细统计', own: orders },
  ],
})
