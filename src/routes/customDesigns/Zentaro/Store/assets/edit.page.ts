import { defineWithdrawal } from '@/modules/withdrawal/defineWithdrawal'
import { payoutTerms } from '@/modules/withdrawal/payoutTerms'
import { told } from '@/utils/values/told'
import { clinicFinanceApi } from '../api'
import { officePage } from '../officePage'

export default officePage(
  defineWithdrawal({
    load: () => clinicFinanceApi.setting(),
    verification: '请进行企业认证',
    terms: (setting) => ({
      ...payoutTerms(setting),
      lines: { 可提现金额: told`${setting.balance}元` },
    }),
    send: clinicFinanceApi.withdraw.reply,
  }),
)
