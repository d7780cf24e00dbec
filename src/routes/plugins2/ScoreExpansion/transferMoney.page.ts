import { defineComponent, h, ref } from 'vue'
import { converted } from '@/modules/transfer/converted'
import { feeText, type TransferKind } from '@/modules/transfer/defineMemberTransfer'
import { defineTransfer } from '@/modules/transfer/defineTransfer'
import KindField from '@/modules/transfer/KindField.vue'
import { useQuery } from '@/platform/pages'
import { exactDivide, exactMultiply } from '@/utils/values/exact'
import { told } from '@/utils/values/told'
import { scoreExpansionApi, type PointTransfer } from './api'
import { initialKind, kindsOf } from './kindsOf'

type Account = Partial<PointTransfer>
type Target = PointTransfer['accountTypeArr'][number]

const nameOf = ({ config }: Account) => config?.redpack_name || '积分'

/** What arrives in the other account, the fee taken off first. */
function estimated(amount: string, { ratioNum }: Target, fee: number) {
  const left = exactDivide(exactMultiply(Number(amount) || 0, 100 - fee), 100)
  return converted(String(left), ratioNum)
}

export default defineComponent(() => {
  const { item } = useQuery({ item: '' })
  const transfertype = ref<string>(initialKind(item))
  const accountType = ref(0)
  const kindOf = (account: Account) => kindsOf(account).find(({ type }) => type === transfertype.value)
  const targetOf = ({ accountTypeArr }: Account): Target =>
    accountTypeArr?.[accountType.value] ?? { name: '', ratioNum: 1 }

  const page = defineTransfer({
    title: (account) => `${nameOf(account)}转出`,
    load: scoreExpansionApi.account,
    holding: (account) => ({ label: `可转${nameOf(account)}`, amount: kindOf(account)?.money }),
    kinds: (account) =>
      h('div', [
        h(KindField<TransferKind>, {
          kinds: kindsOf(account),
          modelValue: kindOf(account),
          'onUpdate:modelValue': (kind) => (transfertype.value = kind?.type ?? ''),
        }),
        h(KindField<Target>, {
          label: '到账类型',
          kinds: account.accountTypeArr ?? [],
          modelValue: targetOf(account),
          'onUpdate:modelValue': (target) =>
            (accountType.value = account.accountTypeArr?.findIndex(({ name }) => name === target?.name) ?? 0),
        }),
      ]),
    needsMore: (account) => !targetOf(account).name,
    amount: (account) => ({
      label: `转${targetOf(account).name || '出数量'}`,
      placeholder: '请输入转账数量',
    }),
    tooMuch: (account) => `超过可转${nameOf(account)}`,
    gives: (amount, account) => ({
      label: `预计${targetOf(account).name ?? ''}到账：`,
      value: String(estimated(amount, targetOf(account), Number(account.config?.money_service ?? 0))),
    }),
    terms(account) {
      const { name, ratioNum } = targetOf(account)
      const ratio = told`比例：1${nameOf(account)}转${ratioNum}${name}`
      return [feeText(account.config?.money_service), ratio].filter(Boolean).join('，')
    },
    button: '转账',
    question: '您确认转账吗？',
    password: 'never',
    send: ({ amount }) =>
      scoreExpansionApi.convert.reply({
        transfertype: transfertype.value,
        accountType: accountType.value,
        num: amount,
      }),
  })
  return () => h(page)
})
