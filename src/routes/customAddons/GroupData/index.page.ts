import {
  defineTeamData,
  figuresOf,
  teamList,
  teamMembers,
  teamOrders,
  teamPerson,
} from '@/editions/teamData/defineTeamData'
import type { TeamMember } from '@/editions/teamData/records'
import { groupDataApi, type GroupSummary } from './api'

function textsOf({ custom_system: words = {} }: Partial<GroupSummary>) {
  const orders = words.group_order_num || '群组订单数'
  const products = words.group_product_total_amount || '群组产品总额'
  return {
    title: words.custom_plugin_name || '群组数据',
    days: '选择日期范围',
    totals: {
      user_direct_total: words.my_friends || '我的好友',
      user_indirect_total: words.my_fans || '我的粉丝',
      user_team_total: words.group_total_count || '群组总数',
      user_team_order_total: orders,
      team_goods_price_total: products,
      team_pay_selling_price: words.group_total_performance || '群组总业绩',
    },
    range: {
      child_total_order_num: orders,
      child_total_achievement: products,
      child_total_product_amount: words.group_total_performance || '群组订单业绩',
    },
  }
}

const levelOf = ({ level_name }: TeamMember) => level_name

const friends = teamList(groupDataApi.friends, (friend, _, info: Partial<GroupSummary>) => {
  const labels = textsOf(info).range
  return {
    person: teamPerson(
      friend,
      friend.level_name,
      (info.is_hide_mobile ?? true) ? `手机号：${friend.mobile ?? ''}` : undefined,
    ),
    figures: friend.statics_data
      ? figuresOf(labels, friend.statics_data)
      : Object.values(labels).map((title) => ({ title, value: '' })),
  }
})
const members = teamMembers(groupDataApi.members, levelOf)
const orders = teamOrders(groupDataApi.orders)

export default defineTeamData({
  info: groupDataApi.summary,
  infoFirst: true,
  texts: textsOf,
  marks: ({ user }) => [user?.level_name || '会员等级'],
  superior: () => ({ name: '浏览路径' }),
  tabs: ({ is_show_first, custom_system: words = {} }) => [
    ...(is_show_first === 1 ? [{ name: words.friend_statistics || '好友统计', own: friends }] : []),
    { name: words.group_statistics || '群组统计', own: members },
    { name: words.group_detail || '群组明细', own: orders },
  ],
})
