import { balanceName, scoreName } from '@/utils/values/money'
import { defineTransfer } from '@/modules/transfer/defineTransfer'
import { converted } from '@/modules/transfer/converted'
import { transferApis, type TransferSettings } from '../api'

/** The page's query: the kind of transfer, and the labels that the mall has worded anew. */
export const transferQuery = {
  modal_type: '',
  currencyCode: '',
  field_setting_transfer: '',
  score_to_balance: '',
  transfer_confirm_transfer: '',
  score_confirm_convert: '',
  transfer_current_score: '',
  transfer_member: '',
  transfer_points: '',
  balance_current_score: '',
  exchange_points: '',
}
export type TransferQuery = typeof transferQuery

type Ratio = TransferSettings['ratio']
const times = (amount: string, ratio: Ratio) => converted(amount, ratio)
const parts = (amount: string, ratio: Ratio) => converted(amount, 1, ratio)
const same = (amount: string) => converted(amount)

interface TransferKind {
  /** The account that is moved. */
  name: (settings: Partial<TransferSettings>) => string
  /** Given to a member, who has to be found first or may be left out; or turned into something else. */
  to:
    | 'member'
    | 'memberOrNobody'
    | { name: (settings: Partial<TransferSettings>) => string; gives: typeof times; verb?: string }
  /** The account whose settings the server is asked for, where it has several. */
  type?: 'balance' | 'score'
  api?: keyof typeof transferApis
}

const always = (name: string) => () => name
const currencyName: TransferKind['name'] = ({ currency_text }) => currency_text || '货币'
const intoBalance = (gives: typeof times) => ({ name: always('余额'), gives })

const kinds: Record<string, TransferKind> = {
  get_user: { name: balanceName, to: 'member', type: 'balance' },
  balance: { name: balanceName, to: { name: scoreName, gives: times }, type: 'score' },
  score: { name: scoreName, to: 'member', type: 'score' },
  score_balance: { name: scoreName, to: intoBalance(parts), type: 'balance' },
  currency: { name: balanceName, to: { name: currencyName, gives: same } },
  currency_user: { name: currencyName, to: 'member' },
  currency_balance: { name: currencyName, to: intoBalance(same) },
  goods_balance: { name: always('货款'), to: intoBalance(same) },
  asset: { name: always('资产'), to: intoBalance(same) },
  coin: { name: ({ config }) => config?.coin_name ?? '', to: 'member', api: 'bottleCoupon' },
  quota: { name: ({ config }) => config?.quota_name ?? '', to: 'memberOrNobody', api: 'bottleCoupon' },
  bottle_coupon: { name: ({ config }) => config?.coupon_name ?? '', to: 'member', api: 'bottleCoupon' },
  bottle_coupon_quota: {
    name: ({ config }) => config?.quota_name ?? '',
    to: { name: ({ config }) => config?.coupon_name ?? '', gives: parts, verb: '兑换' },
    api: 'bottleCoupon',
  },
  drip: { name: ({ config }) => config?.drip_name ?? '', to: intoBalance(parts), api: 'bonusPool' },
  bottle: { name: ({ config }) => config?.bottle_name ?? '', to: 'member', api: 'bonusPool' },
}

/** The transfer that a link asks for; nothing for a kind that there isn't. */
export function transferOf(labels: TransferQuery) {
  const { modal_type, currencyCode } = labels
  const kind = kinds[modal_type]
  if (!kind) return undefined
  const api = transferApis[kind.api ?? 'mall']
  const account = { modal_type, ...(currencyCode && { currency_name: currencyCode }) }
  const { to } = kind
  const isGiven = typeof to === 'string'
  const { name } = kind
  const button = isGiven
    ? labels.transfer_confirm_transfer || '确认转赠'
    : labels.score_confirm_convert || '确认兑换'

  return defineTransfer({
    title: (settings) => {
      const own = { score: labels.field_setting_transfer, score_balance: labels.score_to_balance }[modal_type]
      if (own) return own
      // In the words of the entry that leads here.
      if (modal_type === 'get_user') return `${name(settings)}转送`
      return name(settings) + (isGiven ? '转赠' : `${to.verb ?? '转'}${to.name(settings)}`)
    },
    load: () => api.settings({ ...account, type: kind.type }),
    holding: (settings) => ({
      label:
        (modal_type === 'score_balance' ? labels.balance_current_score : labels.transfer_current_score) ||
        `当前${name(settings)}`,
      amount: settings.capital,
    }),
    receiver: isGiven
      ? {
          label: labels.transfer_member || '转赠会员',
          needs: to === 'member' ? 'found' : 'nobody',
        }
      : undefined,
    amount: (settings) => ({
      label: isGiven
        ? labels.transfer_points || (modal_type === 'get_user' ? '转赠金额' : `转赠${name(settings)}`)
        : labels.exchange_points || '兑换数额',
      placeholder: `请输入${name(settings)}`,
    }),
    unit: (settings) => (name === balanceName ? '元' : name(settings)),
    tooMuch: (settings) => `输入${name(settings)}超过当前${name(settings)}`,
    gives: isGiven
      ? undefined
      : (amount, settings) => ({
          label: '可兑换',
          value: `${to.gives(amount, settings.ratio)} ${to.name(settings)}`,
        }),
    terms: (settings) => settings.explain,
    button,
    question: `您${button}吗？`,
    // Only the balance and the points are guarded by the pay password.
    password: kind.type ? undefined : 'never',
    send: ({ amount, userId, password }) =>
      api.send.reply(
        { ...account, score: amount, user_id: userId, transaction_password: password },
        { showLoading: true },
      ),
  })
}
