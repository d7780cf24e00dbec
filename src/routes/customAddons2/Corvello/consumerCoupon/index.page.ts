import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself, signed } from '@/modules/records/recordParts'
import { corvelloApi } from '../api'

export default defineLedger({
  title: '消费券',
  info: corvelloApi.account,
  reload: 'show',
  head: ({ voucher, can_withdraw = 1 }) => ({
    person: oneself(),
    figures: [{ title: '可用消费券', value: voucher }],
    buttons: [
      { name: '提现记录', opens: '/plugins/pages/assets/balance/list?type=10' },
      ...(can_withdraw
        ? [{ name: '立即提现', opens: '/plugins/pages/assets/withdraw/edit?from=4', needs: 'info' as const }]
        : []),
    ],
  }),
  list: corvelloApi.coupons,
  limit: 10,
  emptyText: '暂无明细',
  row: ({ title, change_type, amount, order_no, time }) => ({
    title,
    amount: signed(change_type, amount),
    lines: { 订单编号: order_no || undefined, 下单时间: time },
  }),
})
