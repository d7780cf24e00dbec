import { defineWithdrawal } from '@/modules/withdrawal/defineWithdrawal'
import { kelmontIncomeApi } from './api'

export default defineWithdrawal({
  load: () => kelmontIncomeApi.setting(),
  terms: (setting) => ({
    holding: setting.balance,
    ways: setting.balance_cash_type,
    least: setting.withdraw_min_number,
    tooMuch: '您的可提现金额不足以提现',
    fee: setting.balance_cash_service_fee,
    password: setting,
  }),
  send: kelmontIncomeApi.withdraw.reply,
})
