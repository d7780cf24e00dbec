import { h } from 'vue'
import { scoreAccountApi } from '@/editions/scoreGame/accountApi'
import { growth, withdrawal, withdrawals } from '@/editions/scoreGame/accountParts'
import functionDetails from '@/editions/scoreGame/functionDetails.vue'
import { incomeList } from '@/editions/scoreGame/incomeList'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { scoreGameApi } from './api'

export default defineLedger({
  title: ({ score_name }) => score_name || '金币积分',
  info: scoreGameApi.gold,
  reload: 'show',
  head: (gold) => ({
    main: { title: `账户${gold.score_name ?? ''}`, value: gold.score_num },
    figures: [
      { title: '累计充值(元)', value: gold.recharge_num },
      { title: '累计消费(元)', value: gold.consume_num },
      { title: '累计提现(元)', value: gold.withdraw_num },
      ...growth(gold),
    ],
    tiles: [
      { name: '充值', icon: 'gold-coin-o', opens: './goldCoinPointsRecharge' },
      withdrawal('gold_score', gold.score_name),
      withdrawals('./withdrawalRecord?type=1'),
    ],
  }),
  panel: () => h(functionDetails, { type: 'gold_score' }),
  list: scoreAccountApi.log,
  query: { type: 'gold_score' },
  limit: 20,
  emptyText: '',
  row: (row, _, { score_name = '' }) => incomeList(row, { [`账号${score_name}`]: row.after_num }),
})
