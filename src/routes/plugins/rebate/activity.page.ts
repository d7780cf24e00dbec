import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { rebateApi } from './api'
import JoinedActivity from './JoinedActivity.vue'

export default defineLedger({
  title: '已参加活动',
  list: rebateApi.myActivity,
  row: (joined) => h(JoinedActivity, { joined }),
})
