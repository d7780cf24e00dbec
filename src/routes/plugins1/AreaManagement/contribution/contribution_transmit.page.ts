/*
 * Lets a person hand contribution value to another member. `load` fetches the amount held along
 * with the password rule, the receiver is looked up by member id, and `send` makes the transfer.
 */
import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { mallApi } from '@/utils/api'
import { areaManagementApi } from '../api'

export default defineTransfer({
  title: '贡献值转让',
  load: () => areaManagementApi.contribution(),
  holding: ({ contribution }) => ({ label: '当前贡献值', amount: contribution }),
  receiver: {
    label: '转送会员',
    placeholder: '请输入会员ID',
    needs: 'found',
    find: (user_id) => mallApi.user.searchUser({ user_id, type: 0 }),
  },
  amount: () => ({ label: '转送贡献值', placeholder: '请输入数量' }),
  unit: () => '贡献值',
  tooMuch: () => '当前贡献值不足',
  records: { name: '转让明细', opens: '/plugins1/AreaManagement/contribution/contribution_transmit_log' },
  button: '确认转让',
  question: '确认转让吗？',
  // An empty or absent password is left out of the request instead of being sent as ''.
  send: ({ amount, userId = '', password }) =>
    areaManagementApi.transfer.reply({
      user_id: userId,
      num: amount,
      ...(password && { transaction_password: password }),
    }),
})
