import { defineWithdrawal } from '@/modules/withdrawal/defineWithdrawal'
import { payoutTerms } from '@/modules/withdrawal/payoutTerms'
import { ploviApi } from '../../api'

export default defineWithdrawal({
  load: () => ploviApi.payoutSetting(),
  terms: payoutTerms,
  send: ploviApi.withdraw.reply,
})
