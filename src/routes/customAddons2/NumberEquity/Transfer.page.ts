/*
 * Lets a member give shares of one project to another member. The holding is loaded for the
 * `equity_id` of the query, and its setting supplies the mall's word for a share in the title,
 * labels and messages. The receiver is looked up before the amount is confirmed and sent.
 */
import { Cell as VanCell } from 'vant'
import { h } from 'vue'
import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { askModal } from '@/platform/modal'
import { static_img_url } from '@/utils/mall/mall'
import { withQuery } from '@/utils/page/withQuery'
import { memberApi, numberEquityApi } from './api'

export default withQuery({ equity_id: 0 }, ({ equity_id }) =>
  defineTransfer({
    title: ({ setting }) => `${setting?.equity_name ?? ''}转让`,
    load: () => numberEquityApi.holding({ equity_id }),
    holding: ({ setting, equity_num }) => ({
      label: `当前${setting?.equity_name ?? ''}`,
      amount: equity_num,
    }),
    kinds: ({ name }) =>
      h(VanCell, { title: name, icon: static_img_url('addons/NumberEquity/project_name_icon.png') }),
    receiver: {
      label: '转让用户',
      placeholder: '请输入用户ID/手机号',
      empty: '请输入用户ID',
      needs: 'found',
      // Type 2 lets one field take either an id or a mobile number.
      find: (user_id) => memberApi.find({ user_id, type: 2 }),
    },
    amount: () => ({ label: '转让数量', placeholder: '请输入转让数量', whole: '请输入整数' }),
    tooMuch: ({ setting }) => `转让数量超过当前${setting?.equity_name ?? ''}数量`,
    button: '确认转让',
    question: ({ amount }, member, { setting }) =>
      askModal({
        title: '确认转让',
        content: `确认向 ${member?.nickname} 转让 ${amount} ${setting?.equity_name ?? ''}？`,
      }),
    password: 'never',
    keepsInput: 'receiver',
    done: '转让成功',
    // The receiver's id goes out, even when a mobile number was typed to find them. The amount
    // stays the text that was entered.
    send: ({ amount, userId = '' }) =>
      numberEquityApi.transfer.reply({ equity_id, user_id: userId, equity_num: amount }),
  }),
)
