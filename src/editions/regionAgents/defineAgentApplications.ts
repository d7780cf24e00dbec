import { defineLedger } from '@/modules/ledger/defineLedger'
import { oneself } from '@/modules/records/recordParts'
import type { Tone } from '@/modules/records/types'
import { redirectTo } from '@/platform/pages'
import { AgentLevel, ApplicationState, type AgentApplicationRecord } from '@/utils/api/records/regionAgent'
import { orLost } from '@/utils/server/failure'
import { handleTime } from '@/utils/values/dates'
import { centreOf, type AgentEdition } from './edition'

const tones: Record<number, Tone> = {
  [ApplicationState.waiting]: 'waiting',
  [ApplicationState.approved]: 'good',
  [ApplicationState.refused]: 'bad',
}

/** Who applied for a district has paid for it. */
function repayment({ level, check_status, pay_price, is_refund, refund_remark }: AgentApplicationRecord) {
  if (level !== AgentLevel.district || check_status !== ApplicationState.refused) return {}
  return {
    支付金额: `${pay_price || 0}元 ${is_refund ? '已退回' : '待退回'}`,
    退回原因: refund_remark || '-',
  }
}

/** What became of the applications that somebody has made. */
export const defineAgentApplications = (edition: AgentEdition) =>
  defineLedger({
    title: '申请记录',
    info: () => orLost(centreOf(edition), '加载申请记录失败，请稍后重试'),
    infoFirst: true,
    head: () => ({ person: { ...oneself(), id: undefined } }),
    list: edition.calls.applyList,
    limit: 10,
    row: (application, { level_map, check_status: states }) => {
      const { check_status: state, level, realname, address, marks } = application
      const isApproved = state === ApplicationState.approved
      const again = { name: '重新申请', run: () => edition.applyAgain(application) }
      const view = { name: '查看', run: () => redirectTo(`${edition.folder}/dividend-rights`) }
      return {
        person: { ...oneself(level_map?.[level]), nickname: realname || '--', id: undefined },
        status: { text: states?.[state], tone: tones[state] },
        lines: {
          申请时间: handleTime(application.created_at),
          申请区域: address || '-',
          ...repayment(application),
          备注: isApproved ? '系统管理员审核通过' : marks || '-',
        },
        actions:
          state === ApplicationState.waiting ? [] : [state === ApplicationState.refused ? again : view],
      }
    },
  })
