import { h } from 'vue'
import functionDetails from '@/editions/scoreGame/functionDetails.vue'
import { incomeList } from '@/editions/scoreGame/incomeList'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { scoreWalletApi } from './api'

export default defineLedger({
  title: ({ wallet_txt }) => wallet_txt || '店积分',
  info: scoreWalletApi.shopScore,
  reload: 'show',
  head: ({ now_msg = '', total, msg }) => ({
    main: { title: now_msg, value: total, tip: msg },
    buttons: [{ name: '查看详情', opens: './shopScoreDetail' }],
  }),
  panel: () => h(functionDetails, { type: 'shop_score' }),
  list: scoreWalletApi.shopScoreLog,
  limit: 10,
  emptyText: '',
  row: (row) => ({
    ...incomeList(row, { 账户店积分: row.after_num }),
    note: `赠送实体店：${row.shop_name ?? ''}`,
  }),
})
