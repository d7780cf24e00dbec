import { sellerCard } from '@/modules/backOffice/sellerOrder'
import { defineOrderList } from '@/modules/orders/defineOrderList'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { merchantApi } from '../api'

export default withQuery({ mch_id: '' }, ({ mch_id }) =>
  defineOrderList({
    title: '核销记录',
    list: () => merchantApi.historyList({ mch_id: mch_id || undefined }, { showLoading: true }),
    order: (order, texts) => ({
      ...sellerCard(order, texts),
      head: { name: order.mall_name, logo: order.mall_logo },
    }),
    link: ({ order_id }) => formatAddress({ route: '/plugins/Mch/writeoff/detail', query: { id: order_id } }),
    reload: 'show',
  }),
)
