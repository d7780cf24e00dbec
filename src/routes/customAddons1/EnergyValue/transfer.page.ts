import { defineConversion } from '@/modules/transfer/accountTransfers'
import { converted, turnsInto } from '@/modules/transfer/converted'
import { energyValueApi } from './api'

export default defineConversion({
  title: ({ title }) => turnsInto(title, 'CE'),
  load: energyValueApi.ceSetting,
  account: ({ title, balance }) => ({ name: title, holds: balance }),
  terms: ({ title = '', trasfer_scale = 1 }) => `1${title}兑换${trasfer_scale}个CE`,
  estimate: (amount, { trasfer_scale }) => converted(amount, trasfer_scale),
  button: '确认转换',
  password: 'never',
  send: energyValueApi.convertToCe.reply,
})
