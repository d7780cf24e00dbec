import { defineGift } from '@/modules/transfer/accountTransfers'
import { told } from '@/utils/values/told'
import { digitalApi } from '../api'

export default defineGift({
  load: digitalApi.account,
  account: ({ name, digital }) => ({ name, holds: Number(digital) ? digital : '0.00' }),
  terms: ({ forwarding_charge }) => told`转送手续费：${forwarding_charge}`,
  button: '确认兑换',
  send: digitalApi.transfer.reply,
})
