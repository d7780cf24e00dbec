import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

interface Authorisation {
  agreement: string
  logo: string
  /** 1: the mall asks before it tells the service who the person is. */
  is_open_auth_page: number
  is_auth: number
}

export interface TakeawayOrder {
  trade_amount: string
  service_fee_amount: string
  final_pay_amount: string
  can_pay: number
  pay_status: number
  deduct?: { buying_card?: { name: string; extra: string[] | null; is_show_radio: number; is_use: number } }
}

interface OrderQuery {
  third_trade_no: string
  is_use_buying_card: 0 | 1
}

export const meiTuanApi = coreApi('mei-tuan/v1', {
  authorisation: getRecord<{}, Authorisation>('user/auth-page-config'),
  authorise: post<{}, null>('user/auth'),
  login: get<{}, { login_url?: string }>('user/login'),
  order: getRecord<OrderQuery, TakeawayOrder>('pay/detail'),
  createPayment: post<OrderQuery, { pay_trade_no: string; trade_id?: number; pay_money: string }>(
    'pay/get-pay',
  ),
})
