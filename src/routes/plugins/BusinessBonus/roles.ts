import type { Result } from '@/modules/result/types'
import { callsOf, type BusinessApplyInfo, type RoleInfo } from './api'

/** What a member can be who brings shops into the mall. */
export interface BusinessRole {
  /** As queries name it; also the place of its tab. */
  type: number
  name: string
  calls: ReturnType<typeof callsOf>
}

const promoter: BusinessRole = {
  type: 0,
  name: '招商员',
  calls: callsOf('default', { apply: 'apply-business-user', levels: 'business-user-level' }),
}
const center: BusinessRole = {
  type: 1,
  name: '招商中心',
  calls: callsOf('center', { apply: 'apply-business-center-user', levels: 'business-center-level' }),
}

export const roles = [promoter, center] as const
export const roleOf = (type: number) => (type === center.type ? center : promoter)

// A mall may answer without a record, as it may without any of its fields.
export const loadInfo = async ({ calls }: BusinessRole): Promise<RoleInfo> => (await calls.userInfo()) ?? {}
export const loadOffer = async ({ calls }: BusinessRole, level?: string): Promise<BusinessApplyInfo> =>
  (await calls.applyInfo({ level })) ?? {}

export const levelNameOf = ({ name }: BusinessRole, levelName?: string) => levelName || `普通${name}`
export const rateText = (rate = 0) => (rate > 0 ? `${rate}%` : '无')

/** What is told once an application is under review. */
export const applyResult = ({ name }: BusinessRole): Result => ({
  look: 'waiting',
  picture: 'addons/BusinessBonus/applying.png',
  title: '您已成功提交',
  text: `${name}的申请，系统将在24小时内反馈审核意见。请你耐心等待！`,
  buttons: [{ name: '返回', leads: '/pages/index/index' }],
})
