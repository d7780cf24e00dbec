import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import type { Tone } from '@/modules/records/types'
import { channelSubsidyApi, SubsidyFilter, SubsidyStatus } from './api'

const statuses: Record<number, { text: string; tone: Tone }> = {
  [SubsidyStatus.unsettled]: { text: '未结算', tone: 'waiting' },
  [SubsidyStatus.settled]: { text: '已结算', tone: 'good' },
  [SubsidyStatus.expired]: { text: '已失效', tone: 'over' },
}

export default defineLedger({
  title: '渠道补贴',
  info: channelSubsidyApi.getUserData,
  whenOff: 'notice',
  head: (info) => ({
    figures: [
      { title: '已结算', value: info.settled_amount },
      { title: '未结算', value: info.unsettled_amount },
    ],
  }),
  tabs: [
    { name: '全部' },
    { name: '已结算', query: { settlement_status: SubsidyFilter.settled } },
    { name: '未结算', query: { settlement_status: SubsidyFilter.unsettled } },
  ],
  list: channelSubsidyApi.getCapitalList,
  limit: 5,
  row: (subsidy) => ({
    person: personOf(subsidy.user),
    status: statuses[subsidy.settlement_status] ?? { text: '--' },
    lines: {
      下单时间: subsidy.order_create_text || '--',
      [subsidy.reward_type_text || '--']: { text: `+${subsidy.reward_money || 0}`, tone: 'good' },
    },
  }),
})
