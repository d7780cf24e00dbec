/*
 * Shows the levels of the agent bonus as cards, below the person and their own level.
 */
import { h } from 'vue'
import LevelCard from '@/modules/distribution/LevelCard.vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself, personOf } from '@/modules/records/recordParts'
import { agentBonusApi } from './api'

export default defineLedger({
  title: '权益中心',
  // Draws on the list's own reply; where that yields no person, `oneself` takes over with the same
  // level text.
  head: (_, { info }) => {
    const level = `等级：${info?.level_name ?? ''}`
    return { person: personOf(info, level) ?? oneself(level) }
  },
  list: agentBonusApi.rights,
  unpaged: true,
  row: (level) => h(LevelCard, { level }),
})
