import { h } from 'vue'
import CardField from '@/modules/withdrawal/CardField.vue'
import type { WayField, WithdrawalWay } from '@/modules/withdrawal/types'
import { accountType } from '@/modules/withdrawal/ways'
import { storeFinanceApi, type StorePayoutSetting } from './api'

const addPage = '/plugins2/Store/orderSales/assets/add-card'

const card: WayField = {
  name: 'card',
  kind: 'own',
  label: '银行卡',
  component: (props: object) => h(CardField, { ...props, load: () => storeFinanceApi.cards(), addPage }),
  required: '请选择你要提现的银行卡',
}

const maxlength = 50

const alipay: readonly WayField[] = [
  {
    name: 'name',
    kind: 'text',
    label: '真实姓名',
    placeholder: '点我输入支付宝真实姓名',
    required: '请输入支付宝真实姓名',
    maxlength,
  },
  {
    name: 'mobile',
    kind: 'account',
    label: '支付宝账号',
    placeholder: '点我输入支付宝账号',
    required: '请输入支付宝账号',
    maxlength,
  },
]

/** Who is paid by contract is whom the contract names. */
function signedAlipay(disabled: boolean): readonly WayField[] {
  const field = (name: 'name' | 'mobile' | 'id_card', label: string, asked: string) => ({
    name,
    label,
    disabled,
    maxlength,
    kind: name === 'name' ? ('text' as const) : ('account' as const),
    placeholder: `输入${asked}`,
    required: `请输入${asked}`,
  })
  return [
    field('name', '真实姓名', '支付宝真实姓名'),
    field('mobile', '手机号', '支付宝绑定的手机号'),
    field('id_card', '身份证号码', '支付宝身份证号码'),
  ]
}

const fields: Record<string, (isSigned: boolean) => readonly WayField[]> = {
  wechat: () => [
    {
      name: 'wechat_qrcode',
      kind: 'picture',
      label: '微信收款码',
      text: '添加收款码',
      required: '请添加收款码',
    },
    { name: 'content', kind: 'text', label: '备注', placeholder: '备注(选填)', maxlength },
  ],
  alipay: () => alipay,
  alitopay: () => alipay,
  alipay_tax: signedAlipay,
  alipay_offline: signedAlipay,
  bank: () => [card],
  joinpay: () => [accountType, card],
}

/** The ways to a store's money, with what each has to know. */
export const waysOut = ({ balance_cash_type = [], sign }: StorePayoutSetting): WithdrawalWay[] =>
  balance_cash_type.map((way) => ({
    ...way,
    fields: fields[way.type]?.(Boolean(sign)),
    known: fields[way.type] === signedAlipay && sign ? sign : undefined,
  }))
