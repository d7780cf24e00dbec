import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

declare module '@/platform/pages/pageInstance' {
  interface PageAnswers {
    /** The password of this mobile was set: whoever did so logs in with it next. */
    passwordSet: string
  }
}

/** An agreement that the mall has beside the two that every mall has. */
export interface ServiceAgreement {
  id: number
  name: string
}

export interface RealNameSetting {
  /** 1: the mall offers the real-name check. */
  setting_status: number
  /** 0: not checked yet; 1: checked. */
  auth?: number
  /** 2: companies are checked. */
  auth_type?: number
}

export interface MallDocuments {
  usageAgreement?: { value: string }
  /** Pictures by name. */
  certificates?: { value: Record<string, string> }
}

export interface DeletionNotice {
  /** Markup in place of the app's own warning. */
  html?: string
  /** The mall has no customer service to ask. */
  is_log_off_del?: boolean
}

/** The calls of the account pages that the endpoint table doesn't hold. */
export const accountApi = coreApi('', {
  numbers: ['auth'],
  serviceAgreements: get<{}, ServiceAgreement[] | null>('v1/user/user/service-agreement-list'),
  forgetPassword: post<{ mobile: string; captcha: string; password: string }, null>(
    'v1/user/identity/forget-password',
  ),
  mallDocuments: getRecord<{}, MallDocuments>('v1/user/user/copyright'),
  realName: get<{}, RealNameSetting>('real-auth/v1/user/get-setting'),
  deletionNotice: getRecord<{}, DeletionNotice>('logoff/v1/default/index'),
  deleteAccount: post<{ captcha: string }, null>('logoff/v1/default/submit'),
})
