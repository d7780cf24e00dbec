import { defineComponent, h, type VNode } from 'vue'
import type { FieldOf } from '@/modules/form/fieldTypes'
import type { StoredEntry } from '@/platform/storage'
import type { BackOffice } from '@/utils/session/backOffice'
import type { RememberedLogin } from './rememberedLogin'
import StaffLogin from './StaffLogin.vue'

/** What it is called, "机构账号", or its words where "请输入机构账号" isn't what they say. */
type LoginField = string | { label?: string; placeholder?: string; required: string }

export interface StaffLoginDefinition<Box extends string = string> {
  title: string
  /** Above the fields, such as the office's logo. */
  head?(): VNode
  account: LoginField | FieldOf<'account', 'username'>
  /** "登录密码" unless given. */
  password?: LoginField
  /** Where the account's name is kept for the next time, by the box `remember`. */
  remembered?: StoredEntry<RememberedLogin>
  /** Boxes in place of "记住账号", by what they send; they start without a tick. */
  boxes?: Record<Box, string>
  /** For who has no account yet. */
  link?: { name: string; opens: string }
  /** Answers the session's token. Of the boxes only `remember` is there before somebody has touched it. */
  logIn(typed: { username: string; password: string }, boxes: Partial<Record<Box, boolean>>): Promise<string>
  /** Begins the session and leaves the login. */
  office: Pick<BackOffice<unknown>, 'logIn' | 'enter'>
}

/** The login of a back office whose staff have accounts with a password. */
export function defineStaffLogin<Box extends string = 'remember'>(login: StaffLoginDefinition<Box>) {
  const checked = login as StaffLoginDefinition
  return defineComponent({ name: 'StaffLogin', render: () => h(StaffLogin, { login: checked }) })
}
