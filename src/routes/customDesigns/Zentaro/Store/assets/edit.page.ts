import { defineWithdrawal } from '@/modules/withdrawal/defineWithdrawal'
import { clinicFinanceApi } from '../api'
import { officePage } from '../officePage'

export default officePage(
  defineWithdrawal({
    load: () => clinicFinanceApi.setting(),
    verification: '请进行企业认证',
    terms: (setting) => ({
      holding: setting.balance,
      ways: setting.balance_cash_type,
      least: setting.withdraw_min_number,
      tooMuch: '您的可提现金额不足以提现',
      fee: setting.balance_cash_service_fee,
      lines: { 可提现金额: `${setting.balance}元` },
      password: setting,
    }),
    send: clinicFinanceApi.withdraw.reply,
  }),
)
