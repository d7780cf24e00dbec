import { storedText } from '@/platform/storage'
import { useRootStore } from '@/store/root'
import { getScene } from '@/utils/session/entry'
import { $form } from '@/utils/values/form'
import type { CodeField, Rule } from './codeForm'

const posterEntry = storedText('invite_mobile')

const isRequired = () => useRootStore().mallConfig.user_setting?.invite_mobile_required === 1

/** The field for the mobile of whoever recommended the mall. */
export function inviterField(): CodeField<'invite_mobile'> {
  const hint = isRequired() ? '(必填)' : '(选填)'
  return { name: 'invite_mobile', kind: 'mobile', maxlength: 11, placeholder: `推荐人手机号${hint}` }
}

/** An inviter that the mall doesn't demand isn't checked: the server knows whether it is one. */
export function inviterRules(mobile: string): Rule[] {
  return isRequired()
    ? [
        [!mobile, '请输入推荐人手机号'],
        [!$form._isMobile(mobile), '请输入正确的推荐人手机号'],
      ]
    : []
}

/** Fills in whose poster the person came by, unless they have typed somebody themselves. */
export async function fillInviter(form: { invite_mobile: string }) {
  await getScene()
  form.invite_mobile ||= posterEntry.get()
}
