import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { askModal } from '@/platform/modal'
import { withQuery } from '@/utils/page/withQuery'
import { electronCouponApi, ElectronCouponStatus } from './api'

export default withQuery({ id: 0, status: ElectronCouponStatus.activated as number }, (holding) =>
  defineTransfer({
    title: ({ customize_name = '' }) => `赠送${customize_name}`,
    load: async () => {
      const { listItem, customize_name = '电子券' } = await electronCouponApi.detail(holding)
      const isReceived = holding.status === ElectronCouponStatus.received
      const limit = Number(isReceived ? listItem.receive_amount : listItem.active_amount) || 0
      return { customize_name, name: listItem.e_coupon?.name, limit }
    },
    holding: ({ name = '', limit }) => ({ label: name, amount: limit }),
    receiver: {
      label: '好友ID',
      placeholder: '请输入好友ID',
      found: '昵称：',
      missing: '用户不存在',
      needs: 'found',
    },
    amount: () => ({ label: '赠送数量', placeholder: '请输入赠送数量', whole: '请输入整数' }),
    tooMuch: ({ customize_name }) => `${customize_name}数量不足`,
    terms: ({ customize_name, limit }) => `此${customize_name}数量${limit}张`,
    button: '确定',
    question: ({ amount, userId }, receiver) =>
      askModal({
        title: '是否确认赠送',
        content: `昵称：${receiver?.nickname}\n好友ID：${userId}\n数量：${amount}张`,
        confirmText: '确认',
      }),
    password: 'never',
    send: ({ amount, userId = '' }) => electronCouponApi.give.reply({ ...holding, amount, user_id: userId }),
  }),
)
