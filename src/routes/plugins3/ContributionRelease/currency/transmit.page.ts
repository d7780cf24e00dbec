import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { digitalApi } from '../api'

export default defineTransfer({
  title: ({ name = '' }) => `${name}转送`,
  load: digitalApi.account,
  holding: ({ name = '', digital }) => ({ label: `当前${name}`, amount: digital }),
  receiver: { label: '转送会员', needs: 'typed', unit: ({ name = '' }) => name },
  amount: ({ name = '' }) => ({ label: `转送${name}`, placeholder: '请输入数量' }),
  terms: ({ forwarding_charge }) => `转送手续费：${forwarding_charge}`,
  button: '确认兑换',
  question: '您确认转送吗？',
  keepsInput: true,
  send: ({ amount, userId, password }) =>
    digitalApi.transfer.reply(
      { num: amount, user_id: userId, transaction_password: password },
      { showLoading: true },
    ),
})
