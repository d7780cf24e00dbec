import { personOf, settledStatus } from '@/modules/records/recordParts'
import type { RecordContent } from '@/modules/records/types'
import { SettledStatus, type InvitationConfig, type InvitationMember, type InvitationUserData } from './api'

const usualNames = {
  bonus_name: '招商分红',
  allowance_name: '招商津贴',
  income_name: '奖励资产',
} satisfies InvitationConfig

/** What the mall calls one of the three assets. */
export const assetName = ({ config }: Partial<InvitationUserData>, asset: keyof typeof usualNames) =>
  config?.[asset] || usualNames[asset]

/** The head of a record about somebody. */
export const memberHead = (user: InvitationMember | null | undefined): RecordContent =>
  user ? { person: personOf({ ...user, id: user.id ?? '' }) } : { title: '——' }

/** Whether a cycle has been paid out. */
export const cycleStatus = (status: number) => settledStatus(status !== SettledStatus.unsettled)

/** The words of all conversions between the assets. */
export const conversionWords = {
  all: '全部转换',
  tooMuch: '输入值超过可转额度',
  button: '确认转换',
  question: '您确定要兑换吗？',
  done: '转换成功',
}
