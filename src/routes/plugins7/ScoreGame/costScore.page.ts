import { h } from 'vue'
import { scoreAccountApi } from '@/editions/scoreGame/accountApi'
import { growth, withdrawal, withdrawals } from '@/editions/scoreGame/accountParts'
import functionDetails from '@/editions/scoreGame/functionDetails.vue'
import { incomeList } from '@/editions/scoreGame/incomeList'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { keepDecimal } from '@/utils/values/money'
import { scoreGameApi } from './api'

export default defineLedger({
  title: ({ score_name = '' }) => score_name,
  info: () => scoreGameApi.cost({ type: 'cost_score' }),
  reload: 'show',
  head: (cost) => ({
    main: { title: `当前${cost.score_name ?? ''}`, value: cost.score_num },
    figures: [
      { title: '待结算(元)', value: cost.wait_settlement_num },
      { title: '已结算(元)', value: cost.settlement_num },
      { title: '已提现(元)', value: cost.withdraw_num },
      ...growth(cost),
    ],
    tiles: [withdrawal('cost_score', cost.score_name), withdrawals('./withdrawalRecord?type=2')],
  }),
  panel: () => h(functionDetails, { type: 'cost_score' }),
  tabs: [
    { name: '已结算', query: { settlement: 1 } },
    { name: '未结算', query: { settlement: 0 } },
  ],
  list: scoreAccountApi.log,
  query: { type: 'cost_score' },
  emptyText: '暂无明细',
  row: (row) => incomeList({ ...row, change_num: keepDecimal(row.change_num) }),
})
