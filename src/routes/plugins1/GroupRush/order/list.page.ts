import { groupOrderCard } from '@/editions/groupOrders/groupOrder'
import { renewable } from '@/modules/cashier/trades'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import type { OrderButton } from '@/modules/orders/orderButtons'
import { formatAddress, openPage } from '@/platform/pages'
import { GroupStatus, type GroupOrder } from '@/utils/api/records/groupOrder'
import { useWayBack } from '@/utils/page/useWayBack'
import { withQuery } from '@/utils/page/withQuery'
import { groupRushApi } from '../api'

const buttons: Record<number, OrderButton<GroupOrder>> = {
  [GroupStatus.unpaid]: {
    key: 'pay',
    name: '去支付',
    look: 'main',
    async act({ id, total_pay_price }, { openCashier }) {
      const trade = await renewable(() => groupRushApi.toPay({ id }, { showLoading: true }))
      openCashier({ ...trade }, total_pay_price, '/plugins1/GroupRush/order/list?index=2')
    },
  },
  [GroupStatus.joining]: {
    key: 'invite',
    name: '邀请参团',
    act: ({ id }) => openPage('/plugins1/GroupRush/paySuccess', { order_id: id }),
  },
  [GroupStatus.succeeded]: {
    key: 'draw',
    name: '查看抽奖',
    act: ({ id, activity_id }) =>
      openPage('/plugins1/GroupRush/drawlottery_list', { activity_id, order_id: id }),
  },
}

export default withQuery({ index: 0 }, ({ index: tab }) => {
  useWayBack('/plugins1/GroupRush/home')
  return defineOrderList({
    title: '我的拼团',
    list: groupRushApi.groupOrderList,
    limit: 10,
    tabs: [
      { name: '全部', query: { group_status: '' } },
      { name: '待参团', query: { group_status: -1 } },
      { name: '参团中', query: { group_status: GroupStatus.joining } },
      { name: '拼团成功', query: { group_status: GroupStatus.succeeded } },
      { name: '拼团失败', query: { group_status: GroupStatus.failed } },
    ],
    start: { tab },
    order: groupOrderCard,
    buttons: ({ group_status }) => [buttons[group_status] ?? []].flat(),
    link: ({ id }) => formatAddress({ route: '/plugins1/GroupRush/listDetail', query: { id } }),
  })
})
