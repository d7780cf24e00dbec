import { useRootStore } from '@/store/root'
import { mallApi } from '@/utils/api'
import { defineSetPassword } from './defineSetPassword'

/** The cashier needn't ask the mall again whether there is a pay password. */
function notePayPassword() {
  const root = useRootStore()
  const { balance_pay_setting } = root.mallConfig
  root.setMallConfig({
    ...root.mallConfig,
    balance_pay_setting: { ...balance_pay_setting, is_setting_pay_password: 1 },
  })
}

export default defineSetPassword({
  name: '支付密码',
  kind: 'payPassword',
  placeholder: '输入6位数支付密码',
  smsType: 'pay_pass',
  isWrong: (typed) => typed.length !== 6,
  wrongWords: '请输入6位数字交易密码',
  mismatchWords: '请确认和上面的交易密码一致',
  save: mallApi.user.transactionPwd,
  saved: notePayPassword,
})
