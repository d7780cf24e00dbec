import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

/** An order that has been collected at a pickup point. Older ones lack some of it. */
export interface SignRecord {
  order_no?: string
  goods_list?: { pic_url?: string; goods_name?: string; goods_attr_name?: string; num?: number }[]
  sign_time?: string
  head_name?: string
}

interface SignQuery extends PageQuery {
  order_no: string
  /** Days, both included. */
  start_date: string
  end_date: string
}

export const groupPurchaseVerificationApi = coreApi('community/v1/sign', {
  checkPermission: getRecord<{}, { has_permission: boolean | number; message?: string }>('check-permission'),
  getSignList: get<SignQuery, PageList<SignRecord>>('sign-list'),
  signReceive: post<{ order_no: string }, null>('receive'),
})
