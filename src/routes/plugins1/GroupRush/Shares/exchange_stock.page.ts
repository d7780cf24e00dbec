import { defineComponent, h, ref } from 'vue'
import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { exactPriceMultiply } from '@/utils/values/exact'
import { told } from '@/utils/values/told'
import { groupRushApi } from '../api'
import ShareMethods from './ShareMethods.vue'

export default defineComponent(() => {
  const payment_type = ref('')

  const page = defineTransfer({
    title: '兑换股份',
    async load() {
      const terms = await groupRushApi.shareExchange()
      payment_type.value ||= terms.methods?.[0]?.id ?? ''
      return terms
    },
    holding: ({ have_shares_num }) => ({ label: '当前股份', amount: have_shares_num, grows: true }),
    kinds: ({ methods = [] }) =>
      h(ShareMethods, {
        methods,
        modelValue: payment_type.value,
        'onUpdate:modelValue': (id) => (payment_type.value = id ?? ''),
      }),
    amount: () => ({ label: '兑换股份', placeholder: '请输入股份' }),
    needsMore: (_, amount) => !(Number(amount) > 0),
    gives: (amount, { methods = [] }) => ({
      label: '需要',
      value: methods
        .flatMap(({ label, price }) => told`${price && exactPriceMultiply(amount, price)}${label}` ?? [])
        .join(' 或 '),
    }),
    button: '确认兑换',
    question: '您确认兑换吗？',
    password: 'never',
    send: ({ amount: num }) =>
      groupRushApi.exchangeShares.reply({ num, payment_type: payment_type.value }, { showLoading: true }),
  })
  return () => h(page)
})
