import { defineWithdrawal } from '@/modules/withdrawal/defineWithdrawal'
import { ploviApi } from '../../api'

export default defineWithdrawal({
  load: () => ploviApi.payoutSetting(),
  terms: (setting) => ({
    holding: setting.balance,
    ways: setting.balance_cash_type,
    least: setting.withdraw_min_number,
    tooMuch: '您的可提现金额不足以提现',
    fee: setting.balance_cash_service_fee,
    password: setting,
  }),
  send: ploviApi.withdraw.reply,
})
