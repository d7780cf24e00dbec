import { defineLedger } from '@/modules/ledger/defineLedger'
import type { Action, Tone } from '@/modules/records/types'
import { askModal } from '@/platform/modal'
import { toast } from '@/platform/toast'
import { CashierPayStatus, storeAdminApi, type CashierLogRow } from './api'
import { withUnit } from '@/modules/records/recordParts'

const states: Record<number, { text: string; tone: Tone }> = {
  [CashierPayStatus.unpaid]: { text: '未付款', tone: 'waiting' },
  [CashierPayStatus.paid]: { text: '已完成', tone: 'good' },
  [CashierPayStatus.closed]: { text: '已关闭', tone: 'over' },
}

const close = ({ id }: CashierLogRow): Action => ({
  name: '取消订单',
  async run() {
    if (!(await askModal({ content: '确定要取消该订单吗？' }))) return undefined
    await storeAdminApi.closeCashierOrder({ id }, { showLoading: true })
    toast('订单已取消')
    return 'changed'
  },
})

const choice = (name: string, order_status: string) => ({ name, query: { order_status } })

export default defineLedger({
  title: '收银台订单',
  list: storeAdminApi.cashierLog,
  query: { keyword: '', order_no: '', start_time: '', end_time: '' },
  limit: 5,
  key: ({ id }) => id,
  filters: [
    { kind: 'search', placeholder: '昵称/ID/手机号', query: (keyword) => ({ keyword }) },
    { kind: 'search', placeholder: '请输入订单编号', query: (order_no) => ({ order_no }) },
    {
      kind: 'range',
      placeholder: '开始时间 至 结束时间',
      query: ({ startDate, endDate }) => ({ start_time: startDate, end_time: endDate }),
    },
    {
      kind: 'choice',
      title: '订单状态',
      options: [choice('全部', '999'), choice('未付款', '0'), choice('已完成', '1'), choice('已关闭', '2')],
    },
  ],
  row: ({ user, ...order }) => ({
    person: user && { ...user, marks: [`手机号：${user.mobile ?? ''}`] },
    status: states[order.pay_status] ?? { text: '未知' },
    lines: {
      订单编号: { text: order.order_no, copy: true },
      付款时间: order.pay_status === CashierPayStatus.paid ? order.pay_time : undefined,
      应付金额: withUnit(order.money),
      实付金额: `${order.pay_money ?? 0}元`,
    },
    actions: order.pay_status === CashierPayStatus.unpaid ? [close(order)] : undefined,
  }),
})
