import type {
  PayoutRequest,
  PayoutSetting,
  PloviRecharge,
  PloviRechargeSetting,
} from '@/utils/api/records/assets'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { PayOrder } from '@/utils/api/records/payment'
import { addonApi, coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

export interface PloviLogRow {
  created_at: string
  from_type_text: string
  /** "add" for an increase; anything else is a decrease. */
  change_type: string
  change_num?: string
  desc: string
  /** How far a frozen amount is. */
  status_msg?: string
}

/** The movements of one account, which the reply names. */
interface PloviLog extends PageList<PloviLogRow> {
  type_name?: string
}

/** What a merchant has given for a consumer's order. */
export interface PloviGiveRow {
  created_at: string
  pic_url: string
  goods_name: string
  price?: string
  order_no: string
  reward_method: string
  change_type: string
  change_num: string
  desc: string
}

export interface ConsumerOrder {
  user_id: number
  order_no: string
}

/** What a merchant may give, and for an order what its consumer has spent. */
export interface Giving {
  amount_consumption?: string
  merchant_profit_multiple: string
  plovi_value_name: string
  available_plovi_value: string
  plovi_bei_name: string
  available_plovi_bei: string
  plovi_bei: string
}

const log = get<PageQuery & { type: string }, PloviLog>

export const ploviApi = addonApi('plovi/v1', {
  texts: ['type'],
  earnings: log('default/capital-log'),
  valueRecords: get<
    PageQuery & { month?: string; balance_type?: string },
    PageList<PloviLogRow> & { total_profit: string; balance_types: { name: string; value: string }[] }
  >('default/value-record', { texts: ['balance_type'] }),
  rules: getRecord<{}, { detail: string }>('default/member-desc'),
  address: get<{}, { address?: string } | null>('default/third-address'),
  keepAddress: post<{ address: string }, null>('default/edit-third-address'),
  payoutSetting: get<{}, PayoutSetting>('withdraw/setting'),
  withdraw: post<PayoutRequest, { id: number }>('withdraw/submit'),
})

export const ploviMerchantApi = addonApi('plovi/v1/merchant', {
  earnings: log('capital-log'),
  rules: getRecord<{}, { detail: string }>('member-desc'),
  giveRules: getRecord<{}, { detail: string }>('give-rule'),
  gifts: get<PageQuery, PageList<PloviGiveRow>>('give-list'),
  /** With the whole number of an order it tells about that one too. */
  giving: getRecord<{ order_no?: string }, Giving>('give-info'),
  findOrders: get<{ order_no: string }, { list: ConsumerOrder[] }>('search-order'),
  give: post<{ order_no: string }, null>('give'),
})

export const ploviRechargeApi = coreApi('plovi/v1/default', {
  numbers: ['give', 'money', 'price_setting_method', 'price_setting_ratio', 'source'],
  texts: ['order_type'],
  recharge: post<PloviRecharge, PayOrder>('recharge', { once: false }),
  recharge_setting: get<{ type: 2 }, PloviRechargeSetting>('recharge-setting'),
})
