import type { Fields } from '@/modules/form/useForm'
import { $form } from '@/utils/values/form'
import { CardType, type Bank } from '../api'
import BankChoice from './BankChoice.vue'
import PicturedText from './PicturedText.vue'

export interface NewCard {
  person?: undefined
  real_name: string
  id_number: string
  card?: undefined
  bank_card: string
  type: number
  bank: Bank | undefined
  mobile: string
  safety_code: string
  bank_card_valid_date: string
  is_agree: boolean
}

/** Where credit cards are taken, they join these, and bring fields of their own. */
const cardTypes = [{ text: '储蓄卡', value: CardType.debit }]

const sizedText = (least: number, most: number, words: string) => (text: string) =>
  text.length < least || text.length > most ? words : undefined

/** In the order in which they are checked. */
export const newCardFields = ({ type }: Pick<NewCard, 'type'>): Fields<NewCard> => [
  { kind: 'heading', name: 'person', label: '个人信息' },
  {
    kind: 'text',
    name: 'real_name',
    label: '真实姓名',
    placeholder: '请输入真实姓名',
    required: '请输入姓名',
  },
  {
    kind: 'account',
    name: 'id_number',
    label: '身份证号',
    placeholder: '请输入身份证',
    required: '请输入身份证号',
    check: sizedText(18, 18, '请输入正确的身份证'),
  },
  { kind: 'heading', name: 'card', label: '银行卡信息' },
  {
    kind: 'digits',
    name: 'bank_card',
    maxlength: 20,
    label: '银行卡号',
    required: '请输入银行卡号',
    check: sizedText(12, 19, '请输入正确的银行卡号'),
  },
  { kind: 'radio', name: 'type', label: '银行卡类型', options: cardTypes, required: '请选择银行卡类型' },
  { kind: 'own', name: 'bank', label: '开户银行', component: BankChoice, required: '请选择银行' },
  {
    kind: 'mobile',
    name: 'mobile',
    label: '银行预留手机号',
    required: '请输入银行预留手机号',
    check: (mobile) => ($form._isMobile(mobile) ? undefined : '请输入正确的手机号'),
  },
  type === CardType.credit && {
    kind: 'own',
    name: 'safety_code',
    label: '银行账户安全码',
    component: PicturedText,
    props: { picture: 'card_code', placeholder: '请输入银行账户安全码' },
    required: '请输入银行账户安全码',
  },
  type === CardType.credit && {
    kind: 'own',
    name: 'bank_card_valid_date',
    label: '银行卡有效期',
    component: PicturedText,
    props: { picture: 'card_date', placeholder: '请输入“ / ”前后数字' },
    required: '请输入银行卡有效期',
  },
  { kind: 'own', name: 'is_agree', required: '请勾选银行卡协议' },
]
