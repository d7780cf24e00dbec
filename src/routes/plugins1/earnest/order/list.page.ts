import { defineOrderList } from '@/modules/orders/defineOrderList'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { earnestApi } from '../api'
import { statusTexts } from '../stages'
import { usePresaleButtons } from './presaleButtons'
import { presaleOrder } from './presaleOrder'

const tabs = Object.entries(statusTexts).map(([status, name]) => ({
  name,
  query: { order_status: Number(status) },
}))

export default withQuery({ current: 0 }, ({ current: tab }) =>
  defineOrderList({
    title: '我的预售',
    list: earnestApi.orders,
    tabs,
    start: { tab },
    order: presaleOrder,
    buttons: usePresaleButtons(),
    link: ({ id }) => formatAddress({ route: './earnestDetail', query: { id } }),
  }),
)
