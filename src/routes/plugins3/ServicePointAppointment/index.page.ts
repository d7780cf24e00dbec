import { defineLedger } from '@/modules/ledger/defineLedger'
import { servicePointApi } from './api'
import { groupOrderRecord, remainingGroups } from './groupOrder'

const folder = '/plugins3/ServicePointAppointment'

export default defineLedger({
  title: '服务点预约',
  list: servicePointApi.orders,
  key: ({ id }) => id,
  reload: 'list',
  emptyText: '暂无可核销的商品',
  row: (order) => ({
    ...groupOrderRecord(order),
    actions: [
      { name: '预约记录', opens: `${folder}/VerificationListLog?order_id=${order.id}` },
      ...(order.appointment_id
        ? [{ name: '查看核销码', opens: `${folder}/AppointmentCheckCode?id=${order.appointment_id}` }]
        : []),
      ...(remainingGroups(order)
        ? [{ name: '前往预约', opens: `${folder}/LeaveAppointment?order_id=${order.id}` }]
        : []),
    ],
  }),
})
