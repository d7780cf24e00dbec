import { defineLedger } from '@/modules/ledger/defineLedger'
import { formatAddress } from '@/platform/pages'
import { ExchangeStatus, storeExchangeApi } from '../api'

const pageOf = (page: string, id: number) =>
  formatAddress({ route: `/plugins3/GoldBadge/MerchantAdmin/${page}`, query: { id } })

export default defineLedger({
  title: '兑换管理',
  tabs: [
    { name: '全部', query: {} },
    { name: '待发货', query: { exchange_status: ExchangeStatus.waiting } },
    { name: '已发货', query: { exchange_status: ExchangeStatus.done } },
  ],
  list: storeExchangeApi.exchanges,
  limit: 10,
  key: ({ id }) => id,
  row: ({
    id,
    change_num = 0,
    created_at,
    exchange_status,
    exchange_status_text,
    reveive_address: receiver,
  }) => ({
    title: `金章数量：${change_num}`,
    time: created_at,
    status: { text: exchange_status_text, tone: exchange_status === ExchangeStatus.waiting ? 'bad' : 'over' },
    lines: { 收货人: receiver?.name, 收货地址: receiver?.address },
    opens: pageOf('details', id),
    actions:
      exchange_status === ExchangeStatus.waiting ? [{ name: '发货', opens: pageOf('shipments', id) }] : [],
  }),
})
