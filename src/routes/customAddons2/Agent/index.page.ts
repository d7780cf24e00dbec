import { h } from 'vue'
import { toldMembersOnly } from '@/modules/distribution/membership'
import { defineLedger } from '@/modules/ledger/defineLedger'
import { personOf } from '@/modules/records/recordParts'
import type { Tone } from '@/modules/records/types'
import { formatAddress } from '@/platform/pages'
import { agentApi, ConfirmStatus, type AgentCentreData } from './api'
import UpgradeProgress from './UpgradeProgress.vue'

const tones: Record<number, Tone> = {
  [ConfirmStatus.missing]: 'waiting',
  [ConfirmStatus.waiting]: 'waiting',
  [ConfirmStatus.approved]: 'good',
  [ConfirmStatus.refused]: 'bad',
}

/** The pages behind the centre show its head again. */
const withHead = (route: string, agent: Partial<AgentCentreData>, query = {}) =>
  formatAddress({ route, query: { ...query, userData: JSON.stringify(agent) } })

const credentials = (cycle_id: number, type: 'upload' | 'view') =>
  formatAddress({ route: './uploadCredentials', query: { cycle_id, type } })

export default defineLedger({
  title: '服务商',
  info: agentApi.getAgentData,
  gate: toldMembersOnly,
  head: (agent) => ({
    // Until the reply says more, it is whoever is logged in.
    person: Object.keys(agent).length ? personOf(agent, `服务商等级: ${agent.level_name ?? ''}`) : undefined,
    buttons: [{ name: '查看服务商', opens: withHead('./agentList', agent) }],
  }),
  panel: (agent) => (Object.keys(agent).length ? h(UpgradeProgress, { agent }) : undefined),
  list: agentApi.getRecordList,
  reload: 'list',
  row: ({ cycle_id, cycle = {}, confirm_status, ...record }, _, agent) => ({
    icon: 'calendar-o',
    title: `第${cycle.rank ?? ''}期`,
    time: `${cycle.created_at ?? ''} 至 ${cycle.end_time ?? ''}`,
    status: { text: record.confirm_text, tone: tones[confirm_status] },
    lines: {
      归属业绩: record.total_pipe ?? 0,
      层次激励: record.total_pipe_award ?? 0,
      ...(record.refuse_desc && { 拒绝理由: { text: record.refuse_desc, tone: 'bad' } }),
    },
    actions: [
      ...(record.up_btn === 1 ? [{ name: '上传凭证', opens: credentials(cycle_id, 'upload') }] : []),
      ...(record.show_btn === 1 ? [{ name: '查看凭证', opens: credentials(cycle_id, 'view') }] : []),
      { name: '查看详情', opens: withHead('./rewardSource', agent, { cycle_id }) },
    ],
  }),
})
