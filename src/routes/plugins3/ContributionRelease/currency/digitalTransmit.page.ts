import { converted } from '@/modules/transfer/converted'
import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { keepDecimal } from '@/utils/values/money'
import { withQuery } from '@/utils/page/withQuery'
import { digitalApi } from '../api'

export default withQuery({ from: '', to: '' }, (accounts) =>
  defineTransfer({
    title: ({ from_text = '', to_text = '' }) => `${from_text}转${to_text}`,
    load: () => digitalApi.previewConvert(accounts),
    holding: ({ from_text = '', currency }) => ({ label: `当前${from_text}`, amount: currency }),
    amount: ({ from_text = '' }) => ({ label: `可转${from_text}`, placeholder: `请输入${from_text}` }),
    terms: ({ from_ratio, from_text, to_ratio, to_text }) =>
      `${from_ratio}个${from_text}转换${to_ratio}个${to_text}`,
    gives: (amount, { from_ratio, to_ratio }) => ({
      label: '可兑换：',
      value: amount ? keepDecimal(converted(amount, to_ratio, from_ratio)) : '0',
    }),
    button: '确认转换',
    question: '您确认转换吗？',
    keepsInput: true,
    send: ({ amount, password }) =>
      digitalApi.convert.reply(
        { ...accounts, num: amount, transaction_password: password },
        { showLoading: true },
      ),
  }),
)
