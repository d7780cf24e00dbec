import { defineComponent, h } from 'vue'
import type { StoredEntry } from '@/platform/storage'
import type { RememberedLogin } from './rememberedLogin'
import StaffLogin from './StaffLogin.vue'

export interface StaffLoginDefinition {
  title: string
  /** The account is called so: "商家账号". */
  account: string
  remembered: StoredEntry<RememberedLogin>
  /** Answers the session's token. */
  logIn(form: RememberedLogin & { password: string }): Promise<string>
  /** Begins the session and leaves the login. */
  enter(token: string): Promise<void>
}

/** The login of a back office whose staff have accounts with a password. */
export const defineStaffLogin = (login: StaffLoginDefinition) =>
  defineComponent({ name: 'StaffLogin', render: () => h(StaffLogin, { login }) })
