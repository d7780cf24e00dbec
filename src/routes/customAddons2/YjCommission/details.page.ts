import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { personOf } from '@/modules/records/recordParts'
import { withQuery } from '@/utils/page/withQuery'
import { yjCommissionApi } from './api'
import { storeHead } from './storeHead'

export default withQuery({ cycle_id: '' }, ({ cycle_id }) =>
  defineIncomeCentre({
    ...storeHead,
    title: '奖励明细',
    marks: ({ settle_cycle, store_id = '' }) => [settle_cycle, `所属门店ID:${store_id}`],
    list: yjCommissionApi.orders,
    query: { cycle_id },
    row: (order) => ({
      title: order.create_time,
      status: { text: order.status },
      person: personOf(order),
      lines: { 订单编号: order.order_no },
      figures: [
        { title: '商品金额', value: `${order.goods_price ?? ''}元` },
        { title: '订单业绩', value: `${order.all_perform ?? ''}元` },
      ],
    }),
  }),
)
