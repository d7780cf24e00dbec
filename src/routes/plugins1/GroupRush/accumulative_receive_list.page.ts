import { defineLedger } from '@/modules/ledger/defineLedger'
import { told } from '@/utils/values/told'
import { groupRushApi } from './api'

export default defineLedger({
  title: '我的分红',
  list: groupRushApi.dividends,
  head: (_, { shares_have_num = 0 }) => ({ main: { title: '累计分红', value: shares_have_num } }),
  caption: '累计分红明细',
  emptyText: '暂无明细',
  row: ({ created_at, desc, bonus_money }) => ({
    time: told`兑换时间：${created_at}`,
    lines: { '来源说明：': desc },
    amount: { text: String(bonus_money ?? '') },
  }),
})
