import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { dollarsSymbol } from '@/utils/values/money'
import { profitDividendPoolApi } from './api'
import { poolsOf } from './pools'
import PoolTiles from './PoolTiles.vue'

export default defineLedger({
  title: '利润分红池',
  info: async () => (await profitDividendPoolApi.balance()) ?? {},
  whenOff: 'notice',
  head: ({ all }) => ({
    main: { title: '分红总额', value: all ? `${dollarsSymbol()}${all}` : undefined },
    buttons: [{ name: '分红协议', opens: '/plugins6/ProfitDividendPool/agreementsImg' }],
  }),
  panel: (balances) => h(PoolTiles, { pools: poolsOf(balances) }),
})
