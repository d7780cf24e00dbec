import { defineGift } from '@/modules/transfer/accountTransfers'
import { equityAccountApi } from './api'

export default defineGift({
  load: equityAccountApi.transferSetting,
  account: ({ title, wallet_tessrin }) => ({ name: title, holds: wallet_tessrin }),
  button: '确认转送',
  send: equityAccountApi.transfer.reply,
})
