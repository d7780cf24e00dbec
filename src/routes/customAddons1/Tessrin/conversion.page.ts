import { defineConversion } from '@/modules/transfer/accountTransfers'
import { converted, turnsInto } from '@/modules/transfer/converted'
import { reportFailure } from '@/utils/server/failure'
import { exactMultiply, exactSubtract } from '@/utils/values/exact'
import { balanceName, isNoAmount } from '@/utils/values/money'
import { tessrinApi } from './api'

export default defineConversion({
  title: ({ title }) => turnsInto(title, balanceName()),
  async load() {
    // One after the other: what fails for both, such as a missing login, is said once.
    const setting = await tessrinApi.cashOutSetting()
    const account = await tessrinApi.account().catch(reportFailure)
    return { ...setting, now_price: account?.info?.now_price }
  },
  account: ({ title, wallet_tessrin }) => ({ name: title, holds: wallet_tessrin }),
  placeholder: '请输入数量',
  terms: ({ to_balance_rate }) => `兑换手续费：${to_balance_rate || 0}%`,
  /** At today's price, less the fee. */
  estimate: (amount, { now_price, to_balance_rate = 0 }) =>
    isNoAmount(now_price)
      ? undefined
      : converted(String(exactMultiply(amount, now_price ?? 0)), exactSubtract(100, to_balance_rate), 100),
  button: '确认兑换',
  send: tessrinApi.cashOut.reply,
})
