/*
 * Lists the shopper's group orders, with one tab for all and one for each state that can be
 * picked. A tab works through its query alone: the server filters by `group_status`, and an empty
 * one stands for all.
 */
import { groupOrderCard } from '@/editions/groupOrders/groupOrder'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import { formatAddress } from '@/platform/pages'
import { GroupStatus } from '@/utils/api/records/groupOrder'
import { luckyGroupApi } from './api'
import { listButtons } from './orderButtons'

export default defineOrderList({
  title: '我的拼团',
  list: luckyGroupApi.orders,
  tabs: [
    { name: '全部', query: { group_status: '' } },
    { name: '待付款', query: { group_status: GroupStatus.unpaid } },
    { name: '拼团中', query: { group_status: GroupStatus.joining } },
    { name: '拼团成功', query: { group_status: GroupStatus.succeeded } },
    { name: '拼团失败', query: { group_status: GroupStatus.failed } },
  ],
  order: groupOrderCard,
  buttons: listButtons,
  // The link carries just the id, by which the detail page loads the order anew.
  link: ({ id }) => formatAddress({ route: '/plugins/LuckyGroup/listDetail', query: { id } }),
})
