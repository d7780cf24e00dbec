import { defineIncomeCentre } from '@/modules/ledger/defineIncomeCentre'
import { formatAddress } from '@/platform/pages'
import { yjCommissionApi } from './api'
import { storeHead } from './storeHead'

export default defineIncomeCentre({
  ...storeHead,
  title: '业绩提成',
  marks: ({ settle_cycle, level_name = '' }) => [settle_cycle, `店长等级:${level_name}`],
  tabs: [
    { name: '全部', query: { settle_status: '' } },
    { name: '待结算', query: { settle_status: '0' } },
    { name: '已结算', query: { settle_status: '1' } },
  ],
  list: yjCommissionApi.cycles,
  key: ({ cycle_id }) => cycle_id,
  row: ({ cycle_id, ...cycle }) => ({
    title: cycle.prize_date,
    status: { text: cycle.settle_status },
    lines: {
      我的业绩: `${cycle.perform ?? ''}元`,
      我的奖励: {
        text: `${cycle.prize ?? ''}元`,
        opens: formatAddress({ route: './details', query: { cycle_id } }),
      },
      奖励比例: cycle.award_text,
    },
  }),
})
