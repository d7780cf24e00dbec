import { defineOrderList } from '@/modules/orders/defineOrderList'
import { formatAddress } from '@/platform/pages'
import { withQuery } from '@/utils/page/withQuery'
import { earnestApi, PresaleStatus } from '../api'
import { statusTexts } from '../stages'
import { usePresaleButtons } from './presaleButtons'
import { presaleOrder } from './presaleOrder'

const { [PresaleStatus.depositDue]: _, ...laterStages } = statusTexts
/** Links lead to the first two by their places. */
const tabs = [
  { name: '全部', query: {} },
  ...Object.entries(laterStages).map(([status, name]) => ({ name, query: { order_status: Number(status) } })),
]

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
