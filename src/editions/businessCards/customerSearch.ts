import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { businessCardApi } from './api'
import customList from './customList.vue'
import { customerType } from './customers'

/** Finds a customer by name. */
export const customerSearch = defineLedger({
  title: '搜索客户',
  list: businessCardApi.customers,
  limit: 20,
  key: ({ user_id }) => user_id,
  filters: [
    {
      kind: 'search',
      placeholder: '查询他的名字、昵称',
      query: (keyword) => (keyword ? { keyword } : {}),
    },
  ],
  rows: (list) => h(customList, { list, typeIndex: 0, customerType }),
  emptyText: '暂无更多数据',
})
