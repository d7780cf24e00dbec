import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { withQuery } from '@/utils/page/withQuery'
import { storeWriteCouponApi, usesLeft } from './api'

export default withQuery({ id: 0 }, ({ id }) =>
  defineTransfer({
    title: '赠送核销券',
    load: () => storeWriteCouponApi.detail({ id }),
    holding: (coupon) => ({ label: coupon.name ?? '', amount: usesLeft(coupon) }),
    receiver: {
      label: '好友ID：',
      placeholder: '请输入好友ID',
      found: '好友',
      needs: 'found',
    },
    amount: () => ({ label: '赠送数量：', placeholder: '请输入数量', whole: '请输入整数' }),
    unit: () => '张',
    tooMuch: (coupon) => `此核销券只剩${usesLeft(coupon)}张`,
    terms: (coupon) => `此核销券${usesLeft(coupon)}张`,
    button: '确认',
    question: '确认赠送吗？',
    password: 'never',
    send: ({ amount, userId = '' }) => storeWriteCouponApi.give.reply({ id, num: amount, user_id: userId }),
  }),
)
