import type { FieldFor } from '@/modules/form/fieldTypes'
import type { PayoutWay, PayoutRequest } from '@/utils/api/records/assets'
import type { ApiReply } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'
import type { PickedCard } from '../cards/bankCardApi'
import type { RecordLines } from '@/modules/records/types'
import type { PasswordRule } from '../payPassword/passwordRule'

/** What a person fills in. Each way out of the account asks for some of it. */
export interface WithdrawalValues {
  price: string
  /** The way: "bank", "wechat" ... */
  type: string
  name: string
  mobile: string
  id_card: string
  content: string
  wechat_qrcode: string
  card: PickedCard | undefined
  bank_account_type: number | ''
  receive_bank_chanel_no: string
  signing_account_id: number | ''
  pic_list: string[]
}

export type WayField = FieldFor<WithdrawalValues>

export interface WithdrawalWay extends PayoutWay {
  /** What an add-on asks for in place of the usual fields. */
  fields?: readonly WayField[]
  /** What the mall knows already of who is paid there. */
  known?: Partial<WithdrawalValues>
}

/** On which terms an account pays out. */
export interface WithdrawalTerms {
  /** What can be taken out, as the server says it. */
  holding: Amount | undefined
  ways: readonly WithdrawalWay[]
  least?: Amount
  /** What is said of an amount above the holding; without it the server judges the amount, 0 too. */
  tooMuch?: string
  /** The fee in percent; with it the page tells what arrives. */
  fee?: Amount
  /** How many units of the account make 1 yuan. */
  ratio?: Amount
  /** What is said below the amount. */
  lines?: RecordLines
  /** What is told about fees when somebody asks. */
  explanation?: string
  password?: PasswordRule
}

export interface WithdrawalWords {
  title: string
  amount: string
  all: string
  /** Before the highest amount, in the empty field. */
  most: string
  /** Before the typed amount; empty for none. */
  symbol: string
  unit: string
  fees: string
  ways: string
  submit: string
}

/** The way from an account of the mall to one outside. */
export interface Withdrawal<Settings extends object, Made = unknown> {
  load(): Promise<Settings>
  /** They may differ from way to way. */
  terms(settings: Settings, type: string): WithdrawalTerms
  words?(settings: Partial<Settings>): Partial<WithdrawalWords>
  /** What the check is called that the server may ask for first: "请进行企业认证". */
  verification?: string
  /** The page of earlier withdrawals. */
  records?: string
  /** An amount that won't do is told before what the way lacks. */
  amountFirst?: true
  /** Asks for pictures before anything is sent, with these words. */
  proof?(settings: Settings): string
  /** What is said of a success, in place of the server's words. */
  done?: string
  /** Answers the whole reply, whose words are shown. */
  send(request: PayoutRequest): Promise<ApiReply<Made>>
  /** The page that follows; nothing leads back to the account. Without it the form is there for another one. */
  next?(made: Made): string | undefined
}

/** A definition once its own types have been checked. */
export type AnyWithdrawal = Withdrawal<object>
