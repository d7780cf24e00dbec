import { defineWithdrawal } from '@/modules/withdrawal/defineWithdrawal'
import { payoutTerms } from '@/modules/withdrawal/payoutTerms'
import { kelmontIncomeApi } from './api'

export default defineWithdrawal({
  load: () => kelmontIncomeApi.setting(),
  terms: payoutTerms,
  send: kelmontIncomeApi.withdraw.reply,
})
