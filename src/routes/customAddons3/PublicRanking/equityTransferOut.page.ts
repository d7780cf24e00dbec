import { defineComponent, h, ref } from 'vue'
import SelectField from '@/components/SelectField.vue'
import { converted } from '@/modules/transfer/converted'
import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { usePagedList } from '@/utils/server/usePagedList'
import { exactSubtract } from '@/utils/values/exact'
import { keepDecimal } from '@/utils/values/money'
import { publicRankingApi, type EquityExchangeInfo } from './api'
import ExchangeList from './ExchangeList.vue'

export default defineComponent(() => {
  const records = usePagedList({ load: publicRankingApi.getEquityTransferOutRecord })
  const type = ref('')
  const chosen = ({ exchange_types = [] }: Partial<EquityExchangeInfo>) =>
    exchange_types.find((one) => one.type === type.value)
  /** Taken out of what is used. */
  const feeOf = (amount: string, { equity_exchange_fee }: Partial<EquityExchangeInfo>) =>
    Number(equity_exchange_fee) > 0 ? converted(amount, equity_exchange_fee, 100) : 0

  const transfer = defineTransfer({
    title: '权益转出',
    load: () => publicRankingApi.getEquityTransferOutInfo(),
    holding: ({ remaining_equity_value = 0 }) => ({ label: '权益值', amount: remaining_equity_value }),
    kinds: ({ exchange_types = [] }) =>
      h(SelectField<string>, {
        label: '兑换到账类型',
        options: exchange_types.map(({ type: value, name: text }) => ({ text, value })),
        modelValue: type.value,
        'onUpdate:modelValue': (value) => (type.value = value),
      }),
    needsMore: (info) => !chosen(info),
    amount: () => ({
      label: '使用权益值',
      placeholder: '请输入使用权益值兑换数量',
      all: '全部兑换',
    }),
    tooMuch: () => '超过可用权益值',
    terms: (info, amount) =>
      `兑换手续费：${info.equity_exchange_fee || 0}% 手续费扣除权益值：${feeOf(amount, info)}`,
    gives(amount, info) {
      const { name = '', ratio } = chosen(info) ?? {}
      const used = exactSubtract(amount, feeOf(amount, info))
      return {
        label: `预计到账${name}：`,
        value: ratio ? keepDecimal(converted(String(used), 1, ratio)) : '0',
      }
    },
    button: '立即兑换',
    question: '您确认兑换吗？',
    password: 'never',
    // Without a reply the records tell whether it was made.
    send: ({ amount: equity_value }) =>
      publicRankingApi.submitEquityTransferOut
        .reply({ type: type.value, equity_value })
        .finally(() => void records.restart()),
  })
  // Guests are asked to log in by what they came for.
  return () => [h(transfer), !records.needsLogin && h(ExchangeList, { records })]
})
