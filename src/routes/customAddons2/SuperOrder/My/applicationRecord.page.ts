import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { declarationMemberApi } from './api'
import ApplicationCard from './ApplicationCard.vue'

export default defineLedger({
  title: '申请记录',
  list: declarationMemberApi.applications,
  emptyText: '暂无申请数据',
  row: (application) => h(ApplicationCard, { application }),
})
