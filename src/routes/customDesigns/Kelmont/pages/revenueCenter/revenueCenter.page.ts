import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import type { Tone } from '@/modules/records/types'
import { keepDecimal } from '@/utils/values/money'
import { told } from '@/utils/values/told'
import { useKelmontStore } from '../store'
import { byDays, byWord } from '../listFilters'
import { kelmontIncomeApi, WithdrawalStatus } from './api'
import { commissionText } from './commissionText'

const tones: Record<number, Tone> = {
  [WithdrawalStatus.pending]: 'waiting',
  [WithdrawalStatus.paid]: 'good',
  [WithdrawalStatus.rejected]: 'bad',
}

export default defineLedger({
  title: '收益中心',
  reload: 'show',
  info: () => useKelmontStore().getUserInfo(),
  head: (staff) => ({
    main: { title: '总提成(元)', value: staff.total_commission },
    buttons: [{ name: '提现', opens: './withdraw' }],
    figures: [
      { title: '未结算(元)', value: staff.no_settlement },
      { title: '可提现(元)', value: staff.withdrawable_money },
      { title: '已提现', value: staff.commission_withdrawal },
    ],
  }),
  tabs: [
    {
      name: '提成订单',
      own: ledgerList({
        list: kelmontIncomeApi.commissions,
        limit: 10,
        key: ({ id }) => id,
        filters: [byWord('课程名称/商品名称'), byDays()],
        row: (order) => ({
          title: [order.contributor_nickname || '该用户未设置昵称', told`(ID:${order.contributor_id})`].join(
            '',
          ),
          lines: {
            '提成：': { text: commissionText(order.change_num), tone: order.change_num < 0 ? 'bad' : 'own' },
            '课程名称：': order.course_name,
            '商品名称：': order.goods_name,
            '支付金额：': `${keepDecimal(order.contributor_money)}元`,
            '订单编号：': order.order_no,
          },
        }),
      }),
    },
    {
      name: '提现记录',
      own: ledgerList({
        list: kelmontIncomeApi.withdrawals,
        limit: 10,
        key: ({ id }) => id,
        filters: [byDays()],
        emptyText: '暂无提现记录',
        row: (record) => ({
          title: told`提现金额：¥${record.num}`,
          time: record.created_at_text,
          status: { text: record.status_text, tone: tones[record.status] },
          lines: {
            '手续费：': told`¥${record.poundage_num}`,
            '提现方式：': record.type_text,
            '实际付款：': told`¥${record.actual_num}`,
            '审核备注：': record.remark || undefined,
          },
        }),
      }),
    },
  ],
})
