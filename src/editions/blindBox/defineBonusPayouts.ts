import { handleTime } from '@/utils/values/dates'
import { moneyText } from '@/utils/values/money'
import { withQuery } from '@/utils/page/withQuery'
import { defineLedger } from '@/modules/ledger/defineLedger'
import type { BlindBoxEdition } from './editions'

/** How one purchase of boxes is paid for, time by time. */
export function defineBonusPayouts({ api }: BlindBoxEdition) {
  return withQuery({ bonus_log_id: 0 }, (query) =>
    defineLedger({
      title: '分红明细',
      list: api.bonusLogDetail,
      query,
      limit: 20,
      row: (payout) => ({
        title: `订单编号: ${payout.order_no ?? ''}`,
        time: handleTime(payout.created_at),
        status:
          payout.is_settlement === 1 ? { text: '已发放', tone: 'good' } : { text: '未发放', tone: 'waiting' },
        lines: {
          '总贡献值：': payout.total_contribution,
          '该单贡献值：': payout.contribution,
          '已分总额: ': moneyText(payout.total_bonus),
        },
      }),
    }),
  )
}
