import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { mallApi } from '@/utils/api'
import JoinedActivity from './JoinedActivity.vue'

export default defineLedger({
  title: '已参加活动',
  list: mallApi.rebate.myActivity,
  row: (joined) => h(JoinedActivity, { joined }),
})
