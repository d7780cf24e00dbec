import { defineComponent, h, ref } from 'vue'
import { mobile } from '@/utils/values/filters'
import { askModal } from '@/platform/modal'
import type { ApiReply } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'
import PersonLine from '@/modules/records/PersonLine.vue'
import { defineTransfer } from './defineTransfer'
import KindField from './KindField.vue'

/** One kind of what a member can give away, with how much of it there is. */
export interface TransferKind {
  type: string
  name: string
  money: Amount
}

export interface GiftAccount {
  /** What all kinds together are called. */
  name: string
  kinds: readonly TransferKind[]
  /** In percent. */
  fee?: Amount
}

interface MemberTransfer {
  title: string | ((name: string) => string)
  load(): Promise<GiftAccount>
  /** The kind that the page begins with; the first unless given. */
  initial?: string
  /** What the amount is called, when not by the name of all kinds. */
  moved?(kind: TransferKind | undefined): string | undefined
  send(gift: { type: string; num: string; tonum: string }): Promise<ApiReply<unknown>>
}

/** The fee as the transfer pages say it; nothing where there is none. */
export const feeText = (fee: Amount = 0) => (Number(fee) > 0 ? `转出手续费：${fee}%` : undefined)

/** A page that gives one of several kinds of an account to another member, after a look at them. */
export const defineMemberTransfer = ({ title, load, initial = '', moved, send }: MemberTransfer) =>
  defineComponent(() => {
    const type = ref(initial)
    /** As the account has it now: its amount changes with each transfer. */
    const kindOf = ({ kinds = [] }: Partial<GiftAccount>) =>
      kinds.find((kind) => kind.type === type.value) ?? kinds[0]

    const page = defineTransfer({
      title: ({ name = '' }) => (typeof title === 'string' ? title : title(name)),
      load: async () => {
        const account = await load()
        type.value = kindOf(account)?.type ?? ''
        return account
      },
      holding: (account) => ({ label: `可转${account.name ?? ''}`, amount: kindOf(account)?.money }),
      kinds: (account) =>
        h(KindField<TransferKind>, {
          kinds: account.kinds ?? [],
          modelValue: kindOf(account),
          'onUpdate:modelValue': (kind) => (type.value = kind?.type ?? ''),
        }),
      receiver: { label: '转给会员', placeholder: '请输入会员id或手机号', needs: 'found' },
      amount: (account) => ({
        label: `转${moved?.(kindOf(account)) ?? account.name ?? ''}`,
        placeholder: '请输入转账数量',
      }),
      tooMuch: ({ name = '' }) => `超过可转${name}`,
      terms: ({ fee }) => feeText(fee),
      button: '转账',
      question: (_, { mobile: number, ...person } = { id: 0, nickname: '' }) =>
        askModal({
          title: '确认转账',
          content: () => h(PersonLine, { person: { ...person, marks: [mobile(number)] } }),
          confirmText: '确认',
        }),
      password: 'never',
      send: ({ amount, userId = '' }) => send({ type: type.value, num: amount, tonum: userId }),
    })
    return () => h(page)
  })
