import { defineGift } from '@/modules/transfer/accountTransfers'
import { digitalApi } from '../api'

export default defineGift({
  load: digitalApi.account,
  account: ({ name, digital }) => ({ name, holds: digital }),
  terms: ({ forwarding_charge }) => `转送手续费：${forwarding_charge}`,
  button: '确认兑换',
  send: digitalApi.transfer.reply,
})
