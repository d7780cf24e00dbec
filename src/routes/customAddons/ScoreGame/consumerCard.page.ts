/*
 * Shows the consumer card above the log of its score; one reply gives both the page's title and
 * the card, and the log is narrowed to `consumer_card`.
 */
import { h } from 'vue'
import { scoreAccountApi } from '@/editions/scoreGame/accountApi'
import { incomeList } from '@/editions/scoreGame/incomeList'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { scoreWalletApi } from './api'
import ConsumerCard from './ConsumerCard.vue'

export default defineLedger({
  // With `||` an empty name gets the general title too.
  title: ({ score_name }) => score_name || '消费卡',
  info: scoreWalletApi.consumerCard,
  reload: 'show',
  panel: (card) => h(ConsumerCard, { card }),
  list: scoreAccountApi.log,
  query: { type: 'consumer_card' },
  limit: 20,
  emptyText: '',
  row: (row) => incomeList(row, { 账户店积分: row.after_num }),
})
