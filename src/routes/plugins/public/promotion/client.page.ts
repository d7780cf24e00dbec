import { defineLedger } from '@/modules/ledger/defineLedger'
import { promotionApi } from './api'
import { customerRow } from './customers'

export default defineLedger({
  title: '我的客户',
  tabs: [
    { name: '直接客户', query: { level: 1 } },
    { name: '间接客户', query: { level: 2 } },
  ],
  filters: [{ kind: 'search', placeholder: '搜索昵称或手机号', query: (keyword) => ({ keyword }) }],
  list: promotionApi.myCustomerList,
  query: { type: 1 },
  key: ({ user_id }) => user_id,
  row: (customer, { is_hide_mobile }) => customerRow(customer, is_hide_mobile === 1),
})
