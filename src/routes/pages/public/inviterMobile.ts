import { checkMobile } from '@/modules/form/checks'
import { storedText } from '@/platform/storage'
import { useRootStore } from '@/store/root'
import { getScene } from '@/utils/session/entry'

const posterEntry = storedText('invite_mobile')

/** The mobile of whoever recommended the mall. Where the mall doesn't demand one, the server knows whether it is one. */
export function inviterField() {
  const isRequired = useRootStore().mallConfig.user_setting?.invite_mobile_required === 1
  return {
    name: 'invite_mobile',
    kind: 'mobile',
    placeholder: `推荐人手机号${isRequired ? '(必填)' : '(选填)'}`,
    ...(isRequired && { required: '请输入推荐人手机号', check: checkMobile('请输入正确的推荐人手机号') }),
  } as const
}

/** Fills in whose poster the person came by, unless they have typed somebody themselves. */
export async function fillInviter(form: { invite_mobile: string }) {
  await getScene()
  form.invite_mobile ||= posterEntry.get()
}
