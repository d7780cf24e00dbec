import { keepDecimal, noAmount } from '@/utils/values/money'
import type { Shown } from '@/modules/records/types'
import { defineTransfer } from './defineTransfer'
import type { Transfer } from './types'

/** How an amount leaves an account, as the servers of such accounts take it. */
export interface SentAmount {
  num: string
  transaction_password?: string
}
export interface SentGift extends SentAmount {
  user_id?: string
}

interface Moved<Settings extends object, Sent> extends Pick<
  Transfer<Settings>,
  'load' | 'terms' | 'button' | 'password'
> {
  /** What the account is called, and what it holds. */
  account(settings: Partial<Settings>): { name?: string; holds: Shown }
  send(sent: Sent): ReturnType<Transfer<Settings>['send']>
}

interface Conversion<Settings extends object> extends Moved<Settings, SentAmount> {
  title: Transfer<Settings>['title']
  question?: Transfer<Settings>['question']
  /** In the field for the amount, when it doesn't name the account. */
  placeholder?: string
  /** What the typed amount gives, where the phone can tell. */
  estimate?(amount: string, settings: Partial<Settings>): number | undefined
}

const accountReader =
  <Settings extends object>(account: Moved<Settings, never>['account']) =>
  (settings: Partial<Settings>) => {
    const { name = '', holds } = account(settings)
    return { name, holding: { label: `当前${name}`, amount: holds } }
  }

/** A page that gives a part of an account to another member. */
export function defineGift<Settings extends object>({ account, send, ...page }: Moved<Settings, SentGift>) {
  const read = accountReader(account)
  return defineTransfer<Settings>({
    ...page,
    title: (settings) => `${read(settings).name}转送`,
    holding: (settings) => read(settings).holding,
    receiver: {
      label: '转送会员',
      placeholder: '请输入会员ID',
      needs: 'typed',
    },
    unit: (settings) => read(settings).name,
    amount: (settings) => ({ label: `转送${read(settings).name}`, placeholder: '请输入数量' }),
    question: '您确认转送吗？',
    keepsInput: true,
    send: ({ amount, userId, password }) =>
      send({ num: amount, user_id: userId, transaction_password: password }),
  })
}

/** A page that turns a part of an account into something else of the member's own. */
export function defineConversion<Settings extends object>({
  account,
  question = '您确认转换吗？',
  placeholder,
  estimate,
  send,
  ...page
}: Conversion<Settings>) {
  const read = accountReader(account)
  return defineTransfer<Settings>({
    ...page,
    holding: (settings) => read(settings).holding,
    unit: (settings) => read(settings).name,
    amount: (settings) => ({
      label: `可转${read(settings).name}`,
      placeholder: placeholder ?? `请输入${read(settings).name}`,
    }),
    gives(amount, settings) {
      const given = estimate?.(amount, settings)
      const value = given === undefined ? noAmount : keepDecimal(given)
      return { label: '可兑换：', value: amount || value === noAmount ? value : '0' }
    },
    question,
    keepsInput: true,
    send: ({ amount, password }) => send({ num: amount, transaction_password: password }),
  })
}
