import { defineGift } from '@/modules/transfer/accountTransfers'
import { tessrinApi } from './api'

export default defineGift({
  load: tessrinApi.transferSetting,
  account: ({ name, wallet_tessrin }) => ({ name, holds: wallet_tessrin }),
  terms: ({ transfer_rate }) => `转送手续费：${transfer_rate || 0}%`,
  button: '确认兑换',
  send: tessrinApi.transfer.reply,
})
