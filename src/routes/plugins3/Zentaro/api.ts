import { get } from '@/utils/server/contract'
import { zentaroStaff } from '@/utils/session/backOffices'
import type { Amount } from '@/utils/values/money'

interface ClinicFigures {
  order_num: Amount
  order_money: Amount
  /** How many people have ordered. */
  user_num: Amount
}

export interface DayFigures extends ClinicFigures {
  date: string
}

export const clinicStatisticsApi = zentaroStaff.api('zentaro/v2/statistics', {
  texts: ['order_num', 'user_num'],
  /** `list` has each day from `start_time` to `end_time`, the latest first. */
  days: get<{ start_time: string; end_time: string }, { sums: ClinicFigures; list: DayFigures[] }>('index'),
})
