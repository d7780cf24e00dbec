/*
 * Lists the new members, new merchants and regional orders of each day, with the date as the title
 * of its row.
 */
import { defineLedger } from '@/modules/ledger/defineLedger'
import { areaManagementApi } from '../api'

export default defineLedger({
  title: '数据统计',
  list: areaManagementApi.figuresByDay,
  row: ({ date, user_total, store_total, order_total }) => ({
    title: date,
    figures: [
      { title: '新增会员', value: user_total },
      { title: '新增商家', value: store_total },
      { title: '区域订单', value: order_total },
    ],
  }),
})
