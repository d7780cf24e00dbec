import { defineLedger } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import type { ExchangedGoods } from '@/utils/api/records/scoreMall'
import { safeParseJSON } from '@/utils/values/data'
import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { scoreMallApi } from './api'

export default defineLedger({
  title: '购买记录',
  list: scoreMallApi.exchangeLog,
  row({ goods, order_id: id, exchange_price, num, created_at }) {
    const { cover_pic = '', goods_name = '', price } = safeParseJSON<Partial<ExchangedGoods>>(goods, {})
    return {
      goods: [{ pic_url: cover_pic, goods_name, price: moneyText(price), num }],
      lines: { 实付: exchange_price, 兑换时间: handleTime(created_at) },
      opens: formatAddress({ route: '/plugins/pages/order/detail', query: { id } }),
    }
  },
})
