import { defineLedger } from '@/modules/ledger/defineLedger'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { cloudStockThreeApi } from '../api'
import { dateFilter } from '../dateFilter'

export default defineLedger({
  title: '置换记录',
  list: cloudStockThreeApi.exchanges,
  query: { date: '' },
  filters: [dateFilter],
  emptyText: '暂无明细',
  row: ({ goods, change_list = [], pay_money, created_at }) => ({
    title: goods?.goods_name,
    time: handleTime(created_at),
    amount: goods && { text: `x${goods.num ?? 0}` },
    lines: {
      置换商品: change_list.map(({ goods_name, num }) => `${goods_name ?? ''} x${num ?? 0}`).join('\n'),
      置换费用: moneyText(Number(pay_money) || 0),
    },
  }),
})
