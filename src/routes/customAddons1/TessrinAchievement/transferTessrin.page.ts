import { defineConversion } from '@/modules/transfer/accountTransfers'
import { greenScoreApi } from './api'

export default defineConversion({
  title: ({ title = '' }) => `${title}兑换`,
  load: greenScoreApi.conversionSetting,
  account: ({ title, tessrin_score }) => ({ name: title, holds: tessrin_score }),
  terms: ({ score_to_equity_msg }) => score_to_equity_msg,
  button: '确认兑换',
  send: greenScoreApi.convert.reply,
})
