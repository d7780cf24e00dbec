import type { Gate } from '@/modules/ledger/types'
import type { DistributionInfo } from '@/utils/api/records/promotion'
import type { ApiReply } from '@/utils/server/contract'

/** How far a person has come with their application; any other value only leads back. */
const ApplyState = { open: 1, waiting: 2, refused: 3 } as const

/** Who hasn't joined is led to the application, with the reason of a refusal. */
export function applyGate({ code, msg, data }: ApiReply<Partial<DistributionInfo> | null>): Gate | undefined {
  if (code === 0) return undefined
  const content = msg || data?.msg || '暂时无法进入'
  if (data?.is_apply === ApplyState.open) return { content, confirmText: '去申请', leads: './apply' }
  if (data?.is_apply === ApplyState.refused) {
    return { title: '驳回原因', content, confirmText: '重新申请', leads: './apply' }
  }
  return { content, showCancel: data?.is_apply !== ApplyState.waiting }
}

/** For programmes without an application: who isn't admitted reads why, and goes back. */
export function membersOnly({ code, msg }: ApiReply): Gate | undefined {
  return code === 0 ? undefined : { content: msg || '暂时无法进入', showCancel: false }
}

/** As `membersOnly`, without a question to answer. */
export function toldMembersOnly({ code, msg }: ApiReply): Gate | undefined {
  return code === 0 ? undefined : { notice: msg }
}

/** What the centres of all distribution programmes have in common; `type` is the programme's key. */
export const forMembers = (type: string) => ({
  gate: applyGate,
  rights: ({ is_show_share_level }: Partial<DistributionInfo>) =>
    is_show_share_level === 1 ? type : undefined,
})
