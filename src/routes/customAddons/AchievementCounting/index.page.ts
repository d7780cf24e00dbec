import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import { achievementCountingApi } from './api'
import ConsumptionCards from './ConsumptionCards.vue'

export default defineLedger({
  title: '业绩核算',
  info: achievementCountingApi.index,
  whenOff: 'notice',
  head: () => ({ person: oneself() }),
  panel: ({ achievement }) => h(ConsumptionCards, { achievement }),
})
