/*
 * Converts token securities into shares of the equity fund. One load of the sale terms supplies
 * the holding, the rate shown as a rule and the preview of the result. Only the amount and the
 * password are sent, so the previewed number has no part in the request.
 */
import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { exactMultiply } from '@/utils/values/exact'
import { keepDecimal } from '@/utils/values/money'
import { loveMallApiMap } from './api'
import { withTexts } from './texts'

/** Turns token securities into shares of the equity fund. */
export default withTexts((texts) =>
  defineTransfer({
    title: () => `转为${texts().equity_fund_name}`,
    load: () => loveMallApiMap.sellTerms(),
    holding: ({ tong_securities }) => ({
      label: `可用${texts().tong_securities_name}`,
      amount: tong_securities,
    }),
    amount: () => ({
      label: `转出${texts().tong_securities_name}`,
      placeholder: '请输入转出数量',
      all: '全部',
    }),
    unit: () => texts().tong_securities_name,
    tooMuch: () => `超过可用${texts().tong_securities_name}`,
    // An amount of 10 at a rate of 0.5 previews 5. An empty or unreadable amount counts as 0, as
    // does a missing rate.
    gives: (amount, { sharehold_rate = 0 }) => ({
      label: `可得${texts().equity_fund_name}`,
      value: keepDecimal(exactMultiply(Number(amount) || 0, sharehold_rate)),
    }),
    terms: ({ sharehold_rate }) =>
      sharehold_rate && `1${texts().tong_securities_name}可转为${sharehold_rate}${texts().equity_fund_name}`,
    button: '确认转出',
    question: '转出后不可撤销，确定转出吗？',
    send: ({ amount, password }) =>
      loveMallApiMap.sellToShareholding.reply({ num: amount, pay_password: password }),
  }),
)
