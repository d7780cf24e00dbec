import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import RecordTable from '@/modules/records/RecordTable.vue'
import { moneyText } from '@/utils/values/money'
import { groupRushApi } from '../api'
import PoolHead from './PoolHead.vue'

export default defineLedger({
  title: '奖金池',
  list: groupRushApi.bonusPools_list,
  panel: (_, { top }) => h(PoolHead, { pool: top }),
  rows: (rows) =>
    h(RecordTable, {
      heads: ['说明', '金额'],
      rows: rows.map(({ desc, change_num }) => [desc, moneyText(change_num)]),
    }),
})
