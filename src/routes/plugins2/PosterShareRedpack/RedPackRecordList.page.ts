import { defineLedger } from '@/modules/ledger/defineLedger'
import { handleTime } from '@/utils/values/dates'
import { exactPriceMultiply } from '@/utils/values/exact'
import { moneyText } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { posterRedpackApi } from './api'
import { redpackPage } from './redpackPoster'

export default defineLedger({
  title: '红包记录',
  list: posterRedpackApi.records,
  limit: 10,
  emptyText: '还没有发过红包',
  row: ({ id, money = 0, num = 0, left_num, created_at }) => ({
    title: `单个${moneyText(money)}，共${num}个`,
    time: handleTime(created_at),
    amount: { text: moneyText(exactPriceMultiply(money, num)) },
    status: left_num ? { text: told`剩${left_num}个`, tone: 'good' } : { text: '已领完', tone: 'over' },
    opens: redpackPage(id),
  }),
})
