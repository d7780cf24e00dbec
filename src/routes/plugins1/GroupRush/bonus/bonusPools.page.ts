import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import RecordTable from '@/modules/ledger/RecordTable.vue'
import { mallApi } from '@/utils/api'
import { moneyText } from '@/utils/values/money'

export default defineLedger({
  title: '奖金池',
  list: mallApi.GroupRush.bonusPools_list,
  head: (_, { top }) => ({
    main: { title: '累计发放金额：', value: moneyText(top?.have_num) },
    lines: [top?.statut_text],
    buttons: [{ name: '奖金池规则', opens: '/plugins1/GroupRush/bonus/bonus_rule' }],
  }),
  rows: (rows) =>
    h(RecordTable, {
      heads: ['说明', '金额'],
      rows: rows.map(({ desc, change_num }) => [desc, moneyText(change_num)]),
    }),
})
