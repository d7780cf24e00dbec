import { defineOrderList } from '@/modules/orders/defineOrderList'
import { formatAddress } from '@/platform/pages'
import { addonCalls } from '@/utils/api/addons'
import { withQuery } from '@/utils/page/withQuery'

export default withQuery({ mch_id: '' }, ({ mch_id }) =>
  defineOrderList({
    title: '核销记录',
    list: () => addonCalls.Mch.historyList({ mch_id: mch_id || undefined }, { showLoading: true }),
    buttons: () => [],
    link: ({ order_id }) => formatAddress({ route: '/plugins/Mch/writeoff/detail', query: { id: order_id } }),
    reload: 'show',
  }),
)
