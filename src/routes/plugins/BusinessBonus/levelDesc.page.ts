import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import LevelBenefits from './LevelBenefits.vue'
import { roles } from './roles'

/** What the levels of both roles bring. */
export default defineLedger({
  title: '等级说明',
  tabs: roles.map(({ name, calls }) => ({
    name,
    own: ledgerList({ list: calls.levels, row: (level) => h(LevelBenefits, { level }) }),
  })),
})
