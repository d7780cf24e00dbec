import { h } from 'vue'
import LevelCard from '@/modules/distribution/LevelCard.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/ledger/recordParts'
import { agentBonusApi } from './api'

export default defineLedger({
  title: '权益中心',
  head: (_, { info }) => ({ person: personOf(info, `等级：${info?.level_name ?? ''}`) }),
  list: agentBonusApi.rights,
  unpaged: true,
  row: (level) => h(LevelCard, { level }),
})
