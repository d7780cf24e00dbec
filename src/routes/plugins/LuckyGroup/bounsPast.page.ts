/*
 * Lists the prize pools of past rounds as a table, one row for each pool. The total and the share
 * per head pass through `moneyText`, while the number of participants is shown as it comes.
 */
import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import RecordTable from '@/modules/records/RecordTable.vue'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { luckyGroupApi } from './api'

export default defineLedger({
  title: '往期奖金',
  list: luckyGroupApi.pastPools,
  rows: (pools) =>
    h(RecordTable, {
      heads: ['发放时间', '总金额', '参与人数', '人均分红'],
      rows: pools.map(({ created_at, money, user_num, user_price }) => [
        handleTime(created_at),
        moneyText(money),
        user_num,
        moneyText(user_price),
      ]),
    }),
})
