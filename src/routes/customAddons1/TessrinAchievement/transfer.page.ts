import { defineGift } from '@/modules/transfer/accountTransfers'
import { greenScoreApi } from './api'

export default defineGift({
  load: greenScoreApi.transferSetting,
  account: ({ title, tessrin_score }) => ({ name: title, holds: tessrin_score }),
  terms: ({ score_transfer_rate = 0 }) => `转送手续费：${score_transfer_rate}`,
  button: '确认转送',
  send: greenScoreApi.transfer.reply,
})
