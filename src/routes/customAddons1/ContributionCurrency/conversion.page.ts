import { h } from 'vue'
import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { withQuery } from '@/utils/page/withQuery'
import { contributionCurrencyApi, ContributionTarget } from './api'
import ConversionResult from './ConversionResult.vue'

export default withQuery({ type: ContributionTarget.redPacket }, ({ type }) =>
  defineTransfer({
    title: ({ name_text = '' }) => `${name_text}兑换`,
    load: () => contributionCurrencyApi.conversion({ type }),
    holding: ({ contribution }) => ({
      label: contribution?.text ?? '',
      amount: contribution?.contribution_value,
    }),
    amount: ({ input_text = '', name_text = '' }) => ({
      label: input_text,
      placeholder: `请输入${name_text}`,
    }),
    terms: ({ scale_text }) => scale_text,
    gives: (num, { can_exchange }) => h(ConversionResult, { type, num, whole: can_exchange }),
    button: '确认兑换',
    question: '您确认兑换吗？',
    password: 'never',
    send: ({ amount }) => contributionCurrencyApi.convert.reply({ type, num: amount }, { showLoading: true }),
  }),
)
