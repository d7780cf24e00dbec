import { h } from 'vue'
import { nearPlace } from '@/utils/place/nearPlace'
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { PageQuery } from '@/utils/api/records/page'
import { operationCenterApi } from './api'
import CentreChoice from './CentreChoice.vue'

/** The centre that a member belongs to: without one the checkout may take no order. */
export default defineLedger({
  title: '选择运营中心',
  list: (page: PageQuery) => operationCenterApi.centres({ ...page, ...nearPlace() }),
  limit: 10,
  key: ({ id }) => id,
  emptyText: '附近暂无运营中心',
  row: (centre) => h(CentreChoice, { centre }),
})
