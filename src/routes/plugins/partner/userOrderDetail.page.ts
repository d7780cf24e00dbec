import { memberLine } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { defineCapSources } from './defineCapSources'

export default defineCapSources(({ created_at, order }) => ({
  lines: {
    订单编号: order ? order.order_no || '--' : '',
    下单用户: memberLine(order?.user, (name, id) => `${name || '--'} (ID：${id || '--'})`),
    订单金额: order?.pay_money || 0,
    完成时间: handleTime(created_at),
  },
}))
