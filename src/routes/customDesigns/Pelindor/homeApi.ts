import type { DiyPage } from '@/utils/api/records/decoration'
import type { QuickPayShop, QuickPayTrade } from '@/utils/api/records/quickPay'
import type { PlaceQuery } from '@/utils/api/records/store'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

/** What the home's member card shows. */
export interface PelindorMemberInfo {
  nickname: string
  avatar_url?: string
  pension: string
  balance: string
  score: string
}

export const homeApi = coreApi('pelindor/v1', {
  texts: ['score'],
  page: get<{}, DiyPage>('diy/index'),
  member: get<{}, PelindorMemberInfo>('default/user-info'),
})

/** Paying a shop an amount, without an order. */
export const cashierApi = coreApi('pelindor/v1/cashier', {
  numbers: ['cashier_goods_complete_direct', 'cashier_is_open_discount'],
  shop: getRecord<{ store_id: number }, QuickPayShop>('scan-code'),
  create: post<{ money: Amount; store_id: number; remark: string }, QuickPayTrade>('create'),
  close: post<{ trade_id: number }, null>('close'),
})

export const positionApi = coreApi('v1/user/user', {
  report: post<PlaceQuery, null>('update-user-position'),
})
