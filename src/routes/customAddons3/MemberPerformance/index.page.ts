import { defineLedger } from '@/modules/ledger/defineLedger'
import { settledStatus } from '@/modules/records/recordParts'
import { formatAddress } from '@/platform/pages'
import { handleTime } from '@/utils/values/dates'
import { memberPerformanceApi, SettlementStatus } from './api'

const nothing = '0元'

export default defineLedger({
  title: '会员业绩奖励',
  info: memberPerformanceApi.getUserData,
  head: (info) => ({
    figures: [
      { title: '总计', value: info.total_settle_money || nothing, meanwhile: nothing },
      { title: '未结算', value: info.frozen_settle_money || nothing, meanwhile: nothing },
      { title: '已结算', value: info.settle_money || nothing, meanwhile: nothing },
    ],
    lines: [`结算周期：${info.settle_time || '-'}`],
  }),
  tabs: [
    { name: '全部' },
    { name: '未结算', query: { is_settlement: SettlementStatus.unsettled } },
    { name: '已结算', query: { is_settlement: SettlementStatus.settled } },
  ],
  list: memberPerformanceApi.getAwardLog,
  limit: 5,
  row: (award) => ({
    title: `奖励时间：${handleTime(award.settlement_time)}`,
    status: settledStatus(Boolean(award.is_settlement)),
    figures: [
      { title: '总业绩', value: `${award.achievement_sum || 0}元` },
      { title: '个人业绩', value: `${award.personal_achievement || 0}元` },
      { title: '团队业绩', value: `${award.team_achievement || 0}元` },
      { title: '奖励比例', value: `${award.award_proportion || 0}%` },
      { title: '奖励金额', value: `${award.award_money || 0}元` },
      { title: '脱离奖励金额', value: `${award.detach_award || 0}元` },
    ],
    opens: formatAddress({
      route: '/customAddons3/MemberPerformance/groupList',
      query: { id: award.grant_id },
    }),
  }),
})
