import { defineComponent, h } from 'vue'
import { post, type Endpoints } from '@/utils/server/contract'
import type { BackOffice } from '@/utils/session/backOffice'
import StaffPassword from './StaffPassword.vue'

/** How staff change their password; each office has them below a path of its own. */
export const passwordCalls = {
  /** Sends an SMS code to the account's mobile. */
  sendCode: post<{ mobile: string; area_code: string }, null>('get-captcha'),
  change: post<{ captcha: string; password: string; repassword: string }, null>('change-pwd', { once: true }),
}

export interface StaffPasswordDefinition {
  office: Pick<BackOffice<{ shop_mobile: string } | { mobile: string }>, 'staff' | 'request'>
  calls: Endpoints<typeof passwordCalls>
}

/** A new password for whoever is signed in, with a code that their mobile gets. */
export const defineStaffPassword = (password: StaffPasswordDefinition) =>
  defineComponent({ name: 'StaffPassword', render: () => h(StaffPassword, { password }) })
