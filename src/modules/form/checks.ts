import { $form } from '@/utils/values/form'

/** The check of a field that takes a mobile. */
export function checkMobile(words = '请输入正确的手机号') {
  return (mobile: string) => ($form._isMobile(mobile) ? undefined : words)
}
