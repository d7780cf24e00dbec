import { defineLedger } from '@/modules/ledger/defineLedger'
import { moneyText } from '@/utils/values/money'
import { turnoverApi } from './api'

export default defineLedger({
  title: '往期营业额',
  list: turnoverApi.past,
  limit: 10,
  key: ({ id }) => id,
  row: ({ start_time, end_time, revenue, num }) => ({
    title: [start_time, end_time].join(' 至 '),
    time: `分红人数：${num ?? ''}`,
    amount: { text: moneyText(revenue) },
  }),
})
