import type { AccountTile } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface WriteOffHomeInfo {
  user: {
    nickname: string
    id: number
    level_name?: string
    store_name?: string
    avatar_url: string
  }
  total_num: number
  today_num: number
  accountList: AccountTile[]
}

/** One write-off of the clerk's, with what it earned them. */
export interface WriteOffIncome {
  id: number
  /** Who had ordered. */
  avatar_url?: string
  nickname: string
  user_id: number
  /** The state in the server's words, with the number that colours it. */
  status: string
  status_type: number
  order_no: string
  amount: Amount
  created_at: string
}

interface RecordsQuery extends PageQuery {
  /** Days, both included. */
  start_date?: string
  end_date?: string
  type?: string
}

export const writeOffClerkApi = addonApi('write-off/v1/clerk', {
  texts: ['status'],
  home: get<{}, WriteOffHomeInfo>('index'),
  recent: get<{}, { list: WriteOffIncome[] }>('recent'),
  records: get<RecordsQuery, PageList<WriteOffIncome>>('list', { texts: ['type'] }),
  types: get<{}, { capital_type_list: { label: string; value: string }[] }>('types'),
})
