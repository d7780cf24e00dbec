import { defineConversion } from '@/modules/transfer/accountTransfers'
import { converted, turnsInto } from '@/modules/transfer/converted'
import { equityAccountApi } from './api'

export default defineConversion({
  title: ({ balance_name, title }) => turnsInto(balance_name, title),
  load: equityAccountApi.purchaseSetting,
  account: ({ balance_name, balance }) => ({ name: balance_name, holds: balance }),
  terms: ({ trasfer_scale = 1, title = '', trasfer_rate = 0 }) =>
    `1元兑换${trasfer_scale}个${title}，转送手续费：${trasfer_rate}%`,
  estimate: (amount, { trasfer_scale }) => converted(amount, trasfer_scale),
  button: '确认兑换',
  send: equityAccountApi.purchase.reply,
})
