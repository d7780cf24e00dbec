import { defineLedger } from '@/modules/ledger/defineLedger'
import { farmApi } from './api'
import { farmPicture } from './farm'

export default defineLedger({
  title: '阳光明细',
  list: farmApi.records,
  emptyText: '暂无数据~',
  row: ({ from_type_name, desc, created_at, change_num }) => ({
    icon: farmPicture('farm-new-sunshine.png'),
    title: from_type_name,
    time: created_at,
    amount: { text: change_num },
    note: desc,
  }),
})
