import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

/** What an order has earned the member, in money or points. */
interface LeaseCapitalRecord {
  id: number
  /** Who ordered. */
  conUser?: Member | null
  order_time: string
  order_no: string
  pay_money: string
  capital_text: string
  /** The period that it is paid for. */
  desc: string
  /** "add"; anything else takes it away. */
  change_type: string
  change_num: string | number
}

export const LeaseCapital = { money: 1, points: 2 } as const
export type LeaseCapital = (typeof LeaseCapital)[keyof typeof LeaseCapital]

export const leaseIncomeApi = coreApi('lease/v1/user', {
  /** `status`: 1 settled, 0 not yet. */
  capital: get<PageQuery & { type: LeaseCapital; status: 0 | 1 }, PageList<LeaseCapitalRecord>>(
    'get-capital',
  ),
})
