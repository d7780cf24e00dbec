import { defineLedger } from '@/modules/ledger/defineLedger'
import { dollarsSymbol } from '@/utils/values/money'
import { groupRushApi } from './api'
import { withSign } from '@/modules/records/recordParts'

export default defineLedger({
  title: '我的收益',
  list: groupRushApi.earnings,
  emptyText: '暂无明细',
  row: ({ created_at: time, desc: title, change_type, change_num }) => {
    const isIncome = change_type === 'add'
    return {
      title,
      time,
      amount: withSign(
        isIncome ? '+' : '-',
        change_num && dollarsSymbol() + change_num,
        isIncome ? 'good' : 'bad',
      ),
    }
  },
})
