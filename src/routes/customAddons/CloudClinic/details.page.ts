import { defineLedger } from '@/modules/ledger/defineLedger'
import { handleTime } from '@/utils/values/dates'
import { cloudClinicApi } from './api'

export default defineLedger({
  title: '次数明细',
  info: cloudClinicApi.user,
  reload: 'show',
  head: (user) => ({ main: { title: '当前可用次数', value: user.num ?? 0 }, colour: '#4986ea' }),
  list: cloudClinicApi.bought,
  limit: 10,
  emptyText: '暂无数据',
  row: ({ order_no, created_at }) => ({
    lines: { 订单编号: order_no, 到账时间: handleTime(created_at) },
  }),
})
