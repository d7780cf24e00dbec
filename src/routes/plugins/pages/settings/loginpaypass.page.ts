import { mallApi } from '@/utils/api'
import { defineSetPassword } from './defineSetPassword'

export default defineSetPassword({
  name: '登录密码',
  kind: 'newPassword',
  placeholder: '输入6-20位登录密码',
  smsType: 'update_pass',
  isWrong: (typed) => typed.length < 6 || typed.length > 20,
  wrongWords: '请输入6-20位登录密码',
  mismatchWords: '请确认和上面的密码一致',
  save: mallApi.user.loginPwd,
})
