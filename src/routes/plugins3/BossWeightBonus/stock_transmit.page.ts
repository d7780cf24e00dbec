import { defineGift } from '@/modules/transfer/accountTransfers'
import { bossWeightBonusApi } from './api'

export default defineGift({
  load: bossWeightBonusApi.stock,
  account: ({ title, total_num }) => ({ name: title, holds: total_num }),
  button: '确认转送',
  password: 'never',
  send: bossWeightBonusApi.sendStock.reply,
})
