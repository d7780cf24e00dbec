import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { profitDividendPoolApi } from './api'
import AgreementCard from './AgreementCard.vue'

export default defineLedger({
  title: '分红协议',
  list: profitDividendPoolApi.agreements,
  row: (agreement) => h(AgreementCard, { agreement }),
})
