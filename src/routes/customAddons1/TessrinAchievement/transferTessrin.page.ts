import { defineConversion } from '@/modules/transfer/accountTransfers'
import { converted } from '@/modules/transfer/converted'
import { greenScoreApi } from './api'

export default defineConversion({
  title: ({ title = '' }) => `${title}兑换`,
  load: greenScoreApi.conversionSetting,
  account: ({ title, tessrin_score }) => ({ name: title, holds: tessrin_score }),
  terms: ({ score_to_equity_msg }) => score_to_equity_msg,
  estimate: (amount, { ratio }) => converted(amount, ratio),
  button: '确认兑换',
  send: greenScoreApi.convert.reply,
})
