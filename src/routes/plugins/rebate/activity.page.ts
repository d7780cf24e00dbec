import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { addonCalls } from '@/utils/api/addons'
import JoinedActivity from './JoinedActivity.vue'

export default defineLedger({
  title: '已参加活动',
  list: addonCalls.rebate.myActivity,
  row: (joined) => h(JoinedActivity, { joined }),
})
