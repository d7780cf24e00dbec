import { defineGroupResult } from '@/editions/groupOrders/defineGroupResult'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { groupRushApi } from './api'

export default withQuery({ order_id: 0, is_system: '' }, ({ order_id, is_system }) =>
  defineGroupResult({
    load: () => groupRushApi.paidSuccess({ order_id, is_system: is_system || undefined }),
    headline: ({ order_status_msg }) => order_status_msg,
    playName: () => '拼团',
    home: '/plugins1/GroupRush/index',
    invitation: ({ activity_id, commander_id: group_owner_id }) =>
      formatAddress({ route: '/plugins1/GroupRush/productDetail', query: { activity_id, group_owner_id } }),
  }),
)
