import type { SmsCodeReply } from '@/utils/api/account'
import type { CreatedOrder, OrderAddressInfo, SubmitRequest } from '@/utils/api/records/checkout'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface InstalmentGoodsRow {
  goods_id: number
  goods?: {
    cover_pic: string
    goods_name?: string
    subtitle?: string
    price?: Amount
    sales_num?: number
  } | null
}

/** Who lends for a goods, and under which names. */
export interface InstalmentGoodsConfig {
  pay_type?: string[] | null
  baofu_diy_name?: string
  anxinfu_diy_name?: string
}

/** One deduction of a plan. */
export interface Deduction {
  period: number
  date?: string
  price?: Amount
}

interface PreviewGoods {
  goods_name: string
  num: number
  /** The first tells picture and price of one. */
  goods_details?: { pic_url: string; price?: Amount }[]
}

export interface InstalmentPreview {
  address_info?: OrderAddressInfo | [] | null
  group_order_goods: { goods: PreviewGoods[] }[]
  total_pay_money: Amount
  /** Of orders that are paid by bank card. */
  baofu_info?: { original_price?: Amount; periods?: number; first_price?: Amount; date?: string } | null
  baofu_deduct_info?: Deduction[] | null
}

/** Where an order is paid in Alipay. */
export interface InstalmentPayJump {
  scheme?: string
  order_no?: string
}

export const InstalmentStatus = { unconfirmed: 0, confirmed: 1, underway: 2, completed: 3 } as const

export interface InstalmentOrder {
  id: number
  order_no?: string
  /** The provider's number for it. */
  card_id?: string
  order_type: number
  order_status: number
  order_status_text?: string
  mall_name?: string
  goods_id: number
  goods?: { pic_url: string; goods_name?: string; price?: Amount } | null
  num?: number
  pay_money?: Amount
  /** How many instalments are paid, and of how many. */
  nums: number
  total_num?: number
  /** The same, on the order's own page. */
  pay_nums?: number
  total_pay_money?: Amount
  created_at: string | number
  pay_time?: string | number
  address?: Omit<OrderAddressInfo, 'id'> | null
  /** The mall's orders that carry the instalments. */
  detail?: { nums: number; order_no?: string }[]
  baofu_deduct_info?: Deduction[] | null
}

export const CardType = { debit: 101, credit: 102 } as const

export interface InstalmentBankCard {
  id: number
  /** The provider's agreement about this card, by which it is charged. */
  agreement_bank_id: Amount
  bank_name?: string
  bank_card?: string
  type: number
  /** The one that the bank knows of. */
  mobile: string
}

export interface Bank {
  id: number | string
  name: string
}

export interface InstalmentBankGroup {
  name: string
  list?: Bank[]
}

interface NewBankCard {
  real_name: string
  id_number: string
  bank_card: string
  type: number
  bank_code: string
  mobile: string
  safety_code?: string
  bank_card_valid_date?: string
}

/** What the button that asks for a bank's code adds to its request. */
interface CodeRequest {
  sms_type: 'lease'
  mobile: string
  area_code: string
}

interface TypedCode {
  SMSStr: string
  /** Names the request for the code. */
  unique_code: string
}

export const leaseMallGoodsApi = coreApi('lease/v1', {
  numbers: ['period', 'periods'],
  texts: ['card_id', 'pay_type'],
  getGoodsList: get<PageQuery, PageList<InstalmentGoodsRow>>('goods/get-lease-goods'),
  getGoodsConfig: get<{ goods_id: number }, InstalmentGoodsConfig>('goods/get-lease-goods-config'),

  leasePreview: post<SubmitRequest, InstalmentPreview>('order/lease-preview'),
  leaseCreate: post<SubmitRequest, CreatedOrder & InstalmentPayJump>('order/lease-create'),
  refreshOrderStatus: getRecord<{ order_no: string }, { is_jump: boolean; operation_steps?: string }>(
    'order/refresh-order-status',
  ),
  getLeaseOrderList: get<PageQuery & { keyword: string; order_status?: number }, PageList<InstalmentOrder>>(
    'order/get-lease-order-list',
  ),
  getLeaseOrderDetail: get<{ id: number }, InstalmentOrder>('order/get-lease-order-detail'),
  /** Without a card it is paid in Alipay. */
  toPay: post<{ id: number; agreement_bank_id?: string }, InstalmentPayJump | null>('order/to-pay'),
  prePay: post<CodeRequest & { id: number; agreement_bank_id: string }, SmsCodeReply>('order/pre-pay'),
  confirmPay: post<TypedCode, null>('order/confirm-pay'),

  getBankList: get<{}, InstalmentBankGroup[]>('bank/get-bank-list'),
  getBankConfig: get<{}, { early_payment_notice?: string; bank_card_agreement?: string }>(
    'bank/get-bank-config',
  ),
  getUserBankList: get<PageQuery, PageList<InstalmentBankCard>>('bank/get-user-bank-list'),
  addBankCard: post<NewBankCard, { id: number }>('bank/add-bank-card'),
  preBindCard: post<CodeRequest & { id: number }, SmsCodeReply>('bank/pre-bind-card'),
  confirmBindCard: post<TypedCode & { id: number }, null>('bank/confirm-bind-card'),
})

declare module '@/utils/page/eventHub' {
  interface AppEvents {
    /** A bank card may pay instalments from now on. */
    bankCardBound: void
  }
}
