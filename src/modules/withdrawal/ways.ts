import type { PayoutRequest } from '@/utils/api/records/assets'
import CardField from './CardField.vue'
import type { WayField, WithdrawalValues, WithdrawalWay } from './types'
import SignAccountLink from './SignAccountLink.vue'
import WithdrawalPictures from './WithdrawalPictures.vue'

export const AccountType = { private: 1, public: 2 } as const

const card: WayField = {
  name: 'card',
  kind: 'own',
  label: '银行卡',
  component: CardField,
  required: '请选择你要提现的银行卡',
}
export const accountType: WayField = {
  name: 'bank_account_type',
  kind: 'select',
  label: '账户类型',
  placeholder: '请选择账户类型',
  options: [
    { text: '对私账户', value: AccountType.private },
    { text: '对公账户', value: AccountType.public },
  ],
  required: '请选择账户类型',
}
const alipay: readonly WayField[] = [
  { name: 'name', kind: 'text', label: '支付宝用户名', required: '请输入您的支付宝用户名' },
  { name: 'mobile', kind: 'account', label: '支付宝账号', required: '请输入您的支付宝账号' },
]

/** What each way asks for, in the order in which it is checked. */
const usual: Record<string, (way: WithdrawalWay, values: WithdrawalValues) => readonly (WayField | false)[]> =
  {
    wechat: () => [
      { name: 'wechat_qrcode', kind: 'picture', label: '微信收款码', required: '请上传您的微信收款码' },
    ],
    alipay: () => alipay,
    alipay_offline: () => alipay,
    alipay_tax: () => [
      { name: 'name', kind: 'text', label: '支付宝用户名', required: '请输入您的支付宝用户名' },
      { name: 'id_card', kind: 'idCard', label: '身份证号', required: '请输入您的身份证号' },
      {
        name: 'mobile',
        kind: 'mobile',
        label: '支付宝绑定的手机号',
        required: '请输入您的支付宝绑定的手机号',
      },
    ],
    bank: () => [card],
    joinpay: (_, { bank_account_type }) => [
      accountType,
      bank_account_type === AccountType.public && {
        name: 'receive_bank_chanel_no',
        kind: 'account',
        label: '收款行联行号',
      },
      card,
    ],
    huifupay_acct: ({ accounts = [] }) => [
      {
        name: 'signing_account_id',
        label: '汇付账号',
        required: '请选择汇付账号',
        ...(accounts.length
          ? {
              kind: 'select',
              placeholder: '请选择汇付账号',
              options: accounts.map(({ id, huifu_id }) => ({ text: huifu_id, value: id })),
            }
          : { kind: 'own', component: SignAccountLink }),
      },
      { name: 'pic_list', kind: 'own', label: '提现凭证', component: WithdrawalPictures },
    ],
    digital: () => [
      {
        name: 'bank_account_type',
        kind: 'select',
        label: '到账类型',
        placeholder: '请选择到账类型',
        options: [
          { text: '银行卡', value: 1 },
          { text: '支付宝', value: 2 },
        ],
        required: '请选择到账类型',
      },
      { name: 'name', kind: 'text', label: '姓名', required: '请输入姓名' },
      { name: 'id_card', kind: 'account', label: '证件号', required: '请输入证件号' },
      { name: 'mobile', kind: 'mobile', label: '手机号', required: '请输入手机号' },
    ],
  }

export function fieldsOf(way: WithdrawalWay | undefined, values: WithdrawalValues) {
  if (!way) return []
  return way.fields ?? usual[way.type]?.(way, values) ?? []
}

export const noDetails = (): Omit<WithdrawalValues, 'price' | 'type'> => ({
  name: '',
  mobile: '',
  id_card: '',
  content: '',
  wechat_qrcode: '',
  card: undefined,
  bank_account_type: '',
  receive_bank_chanel_no: '',
  signing_account_id: '',
  pic_list: [],
})

const trimmed = (value: unknown) => (typeof value === 'string' ? value.trim() : value)

/** What was filled in for the chosen way, as the mall takes it. */
export function requestOf(way: WithdrawalWay | undefined, values: WithdrawalValues): PayoutRequest {
  const { price, type, card: picked } = values
  const names = fieldsOf(way, values).flatMap((field) => (field && field.name !== 'card' ? [field.name] : []))
  const { payer_name, bank_name, bank_card_no, idcard, bank_address } = picked?.item ?? {}
  return {
    ...Object.fromEntries(names.map((name) => [name, trimmed(values[name])])),
    ...(picked && { name: payer_name, bank_name, bank_account: bank_card_no, idcard, bank_address }),
    price,
    type,
  }
}
