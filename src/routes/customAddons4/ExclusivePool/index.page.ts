import { h } from 'vue'
import { defineLedger, ledgerList } from '@/modules/ledger/defineLedger'
import { memberLine, settledStatus, type Member } from '@/modules/records/recordParts'
import { handleTime } from '@/utils/values/dates'
import { exclusivePoolApi, SettlementFilter } from './api'
import PoolCard from './PoolCard.vue'

const filters = [
  {
    kind: 'choice',
    title: '结算状态',
    options: [
      { name: '全部', query: { settlement_status: SettlementFilter.all } },
      { name: '未结算', query: { settlement_status: SettlementFilter.unsettled } },
      { name: '已结算', query: { settlement_status: SettlementFilter.settled } },
    ],
  },
] as const

const timeOf = (grant?: { end_time: number }) => handleTime(grant?.end_time, 'YYYY-MM-DD HH:mm') || '--'
const named = (member?: Member) => memberLine(member, (name, id) => `${name} ID:${id}`)

const cycles = ledgerList({
  list: exclusivePoolApi.cycles,
  filters,
  row: ({ grant, total_service_charge, rank, store, reward, is_settlement }) => ({
    title: `奖励时间：${timeOf(grant)}`,
    status: settledStatus(is_settlement === 1),
    lines: {
      服务分: total_service_charge,
      排名: rank,
      奖金池总金额: grant?.total_award_money ?? '',
      所属商家: store?.store_name || undefined,
      奖励: reward ? { text: reward, tone: 'good' } : undefined,
    },
  }),
})

const scores = ledgerList({
  list: exclusivePoolApi.scores,
  filters,
  row: ({ grant, storeOrder, user, store, rewardUser, service_charge, is_settlement }) => ({
    title: `所属周期：${grant?.settlement_period ?? ''}`,
    status: {
      text: is_settlement ? '已结算' : '未结算',
      tone: is_settlement === 1 ? 'good' : 'waiting',
    },
    figures: [{ title: '奖励服务分', value: service_charge }],
    lines: {
      订单编号: storeOrder?.order_no || undefined,
      下单人: named(user),
      所属商家: store?.store_name || undefined,
      奖励时间: timeOf(grant),
      奖励人: named(rewardUser),
    },
  }),
})

export default defineLedger({
  title: '专属池分红',
  info: exclusivePoolApi.summary,
  whenOff: 'notice',
  panel: (pool) => h(PoolCard, { pool }),
  tabs: [
    { name: '周期明细', own: cycles },
    { name: '服务分明细', own: scores },
  ],
})
