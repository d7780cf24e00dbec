import { defineLedger } from '@/modules/ledger/defineLedger'
import { withUnit } from '@/modules/records/recordParts'
import type { Tone } from '@/modules/records/types'
import { receipt, WithdrawalStatus } from '@/modules/withdrawal/withdrawalRow'
import { withQuery } from '@/utils/page/withQuery'
import { lorvaneApi } from './api'

const { asked, checked, done, refused } = WithdrawalStatus
const tones: Record<number, Tone> = {
  [asked]: 'waiting',
  [checked]: 'waiting',
  [done]: 'good',
  [refused]: 'bad',
}

const figures = {
  total_actual_withdraw_amount: '0',
  total_withdraw_amount: '0',
  withdrawable: '0',
  custom_name: '',
}

/** The figures come from the page that leads here. */
export default withQuery(figures, ({ custom_name, ...amounts }) =>
  defineLedger({
    title: '提现记录',
    head: () => ({
      main: { title: `可提现${custom_name}`, value: amounts.withdrawable },
      figures: [
        { title: '累计提现', value: amounts.total_withdraw_amount },
        { title: '累计到账', value: amounts.total_actual_withdraw_amount },
      ],
    }),
    tabs: [
      { name: '全部', query: { status: '' as const } },
      { name: '待审核', query: { status: asked } },
      { name: '待打款', query: { status: checked } },
      { name: '已打款', query: { status: done } },
      { name: '已驳回', query: { status: refused } },
    ],
    list: lorvaneApi.withdrawals,
    emptyText: '暂无明细',
    row: (withdrawal) => ({
      title: `提现${custom_name}：${withdrawal.num ?? ''}`,
      status: { text: withdrawal.status_text, tone: tones[withdrawal.status] },
      lines: {
        手续费: `${withdrawal.poundage_num ?? 0}元 (${withdrawal.poundage_ratio ?? 0}%)`,
        实际到账: withUnit(withdrawal.actual_num),
        订单时间: withdrawal.created_at,
        驳回原因: withdrawal.status === refused ? withdrawal.reject_content : undefined,
      },
      ...(withdrawal.status === done && receipt(withdrawal)),
    }),
  }),
)
