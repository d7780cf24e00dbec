import { defineConversion } from '@/modules/transfer/accountTransfers'
import { converted, turnsInto } from '@/modules/transfer/converted'
import { exactMultiply, exactSubtract } from '@/utils/values/exact'
import { balanceName } from '@/utils/values/money'
import { tessrinApi } from './api'

export default defineConversion({
  title: ({ title }) => turnsInto(title, balanceName()),
  load: tessrinApi.cashOutSetting,
  account: ({ title, wallet_tessrin }) => ({ name: title, holds: wallet_tessrin }),
  placeholder: '请输入数量',
  terms: ({ to_balance_rate = 0 }) => `兑换手续费：${to_balance_rate}%`,
  /** At today's price, less the fee. */
  estimate: (amount, { now_price = 0, to_balance_rate = 0 }) =>
    converted(String(exactMultiply(amount, now_price)), exactSubtract(100, to_balance_rate), 100),
  button: '确认兑换',
  send: tessrinApi.cashOut.reply,
})
