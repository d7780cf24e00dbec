import { h } from 'vue'
import { defineLedger } from '@/modules/ledger/defineLedger'
import RecordPanel from '@/modules/records/RecordPanel.vue'
import ResultView from '@/modules/result/ResultView.vue'
import { openPage } from '@/platform/pages'
import { static_img_url } from '@/utils/mall/mall'
import { applyTip } from './agentOutcome'
import { ApplyStatus, loveMallApiMap, type AgentCard, type AgentMember } from './api'

const applyPage = '/plugins4/LoveMall/canapply-agent-list'

const roles: Record<number, string> = { 2: '合伙人', 3: '经理', 4: '讲师' }

function agentCard({ regionInfo: region, ...agent }: AgentCard) {
  return {
    ...(region && {
      icon: static_img_url('addons/LoveMall/xingxing_local.svg'),
      title: [region.province, region.city, region.district].join('·'),
      status: { text: agent.weight === 1 ? '代理' : roles[agent.weight] },
    }),
    person: { avatar_url: agent.avatar_url, nickname: agent.mobile, id: agent.user_id },
    figures: [
      { title: '合伙人', value: agent.parentCount },
      { title: '团队人数', value: agent.teamCount },
    ],
  }
}

const teamMember = (member: AgentMember) => ({
  person: {
    avatar_url: member.avatar_url,
    nickname: member.user_name,
    id: member.user_id,
    marks: [member.mobile],
  },
  status: { text: roles[member.weight] },
  lines: member.petInfo?.map((text) => [text, ''] as const),
})

/** An agent's own card and team. Who is none is asked to apply, or hears what has become of that. */
export default defineLedger({
  title: '代理中心',
  info: () => loveMallApiMap.agentIndex(),
  infoFirst: true,
  reload: 'show',
  gate: ({ data }) =>
    data?.status === ApplyStatus.none && !data.result
      ? {
          content: '您还不是代理，请先申请',
          confirmText: '立即申请',
          cancelText: '退出',
          leads: applyPage,
        }
      : undefined,
  panel({ status = ApplyStatus.none, result, list, reason }) {
    const tip = applyTip(
      status,
      { reason },
      {
        name: '重新申请',
        run: () => openPage(applyPage, { reapply: 1 }),
      },
    )
    if (!result) return tip && h(ResultView, { result: tip })
    const records = [agentCard(result), ...(list?.list ?? []).map(teamMember)]
    return h(
      'div',
      records.map((record) => h(RecordPanel, { record })),
    )
  },
})
