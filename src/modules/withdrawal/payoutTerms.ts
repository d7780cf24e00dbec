import type { PayoutSetting } from '@/utils/api/records/assets'

/** The terms of an account whose setting the mall tells in its usual form. */
export const payoutTerms = (setting: PayoutSetting) => ({
  holding: setting.balance,
  ways: setting.balance_cash_type,
  least: setting.withdraw_min_number,
  tooMuch: '您的可提现金额不足以提现',
  fee: setting.balance_cash_service_fee,
  password: setting,
})
