import type { FoundMember } from '@/utils/api/records/account'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

export interface EquitySetting {
  /** What the mall calls a share. */
  equity_name: string
}

interface EquityMember {
  avatar_url?: string
  level_name?: string
  nickname: string
  user_id: number
  /** What the mall tells of its shares. */
  desc?: string
  setting: EquitySetting
}

export interface EquityProject {
  equity_id: number
  name: string
  /** The member's part of it. */
  percent: number
  equity_num: number
  all_equity_num: number
  /** Whether the member sees beans of their own. */
  is_show_self: boolean
  my_day_beans?: Amount
  day_beans: Amount
  total_beans: Amount
  isCanChange: boolean
}

export interface ProjectOption {
  label: string
  value: number
}

interface EquityChange {
  name: string
  type_text: string
  desc: string
  date: string
  /** Below zero when shares have gone. */
  equity_num: number
}

interface BeanDay {
  date: string
  my_day_beans?: Amount
  day_beans: Amount
}

interface BeanDays {
  list: BeanDay[]
  is_show_self: boolean
  my_total_beans?: Amount
  total_beans: Amount
}

export const numberEquityApi = coreApi('number-equity/v1', {
  numbers: ['percent', 'value'],
  member: get<{}, EquityMember>('number-equity/data'),
  projects: get<PageQuery, PageList<EquityProject>>('number-equity/equity-list'),
  /** The projects that the member has a part in. */
  options: get<{}, ProjectOption[] | null>('number-equity/hold-list'),
  /** Of all projects without an id. */
  changes: get<PageQuery & { equity_id: number | '' }, PageList<EquityChange>>('wallet/list'),
  /** `dates` are the first and the last day, "2027-01-01,2027-01-05", or empty. */
  beans: get<{ equity_id: number; dates: string }, BeanDays>('number-equity/beans-list'),
  holding: get<{ equity_id: number }, { name: string; equity_num: number; setting: EquitySetting }>(
    'wallet/transfer',
  ),
  transfer: post<{ equity_id: number; user_id: string; equity_num: string }, null>('wallet/transfer-equity', {
    showLoading: true,
  }),
})

export const memberApi = coreApi('v1/user/user', {
  /** Type 2: by id or mobile. */
  find: get<{ user_id: number | string; type: 2 }, FoundMember>('get-user'),
})
