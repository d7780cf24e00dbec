import { defineComponent, h, ref } from 'vue'
import { mobile } from '@/filters'
import PersonLine from '@/modules/ledger/PersonLine.vue'
import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { askModal } from '@/platform/modal'
import { consumerCouponApi } from './api'
import type { TransferAccount } from './api'
import KindField from './KindField.vue'

type Account = Partial<TransferAccount>

const nameOf = ({ config }: Account) => config?.custom_name || '消费券'

export default defineComponent(() => {
  const type = ref('')
  /** As the account has it now: its amount changes with each transfer. */
  const kindOf = ({ typeArr = [] }: Account) => typeArr.find((kind) => kind.type === type.value) ?? typeArr[0]

  const page = defineTransfer({
    title: (account) => `${nameOf(account)}转账`,
    load: async () => {
      const account = await consumerCouponApi.account()
      type.value = kindOf(account)?.type ?? ''
      return account
    },
    holding: (account) => ({ label: `可转${nameOf(account)}`, amount: kindOf(account)?.money }),
    kinds: (account) =>
      h(KindField, {
        kinds: account.typeArr ?? [],
        modelValue: kindOf(account),
        'onUpdate:modelValue': (kind) => (type.value = kind?.type ?? ''),
      }),
    receiver: { label: '转给会员', placeholder: '请输入会员id或手机号', needs: 'found' },
    amount: (account) => ({ label: `转${nameOf(account)}`, placeholder: '请输入转账数量' }),
    tooMuch: (account) => `超过可转${nameOf(account)}`,
    terms: ({ config }) =>
      Number(config?.transfer_percentage) > 0 ? `转出手续费：${config?.transfer_percentage}%` : undefined,
    button: '转账',
    question: (_, { mobile: number, ...person } = { id: 0, nickname: '' }) =>
      askModal({
        title: '确认转账',
        content: () => h(PersonLine, { person: { ...person, marks: [mobile(number)] } }),
        confirmText: '确认',
      }),
    password: 'never',
    send: ({ amount, userId = '' }) =>
      consumerCouponApi.transfer.reply({ type: type.value, num: amount, tonum: userId }),
  })
  return () => h(page)
})
