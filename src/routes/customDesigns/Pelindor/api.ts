import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

/** What a member has earned for the pension, by what has become of it. */
export interface PensionTotals {
  no_settle: string
  /** To be paid out. */
  no_send: string
  is_send: string
}

export interface PensionLogRow {
  user?: { nickname?: string } | null
  goods_name: string
  money: string
  created_at: string
  settle_status_text: string
}

/** "" asks for all. */
export type PensionState = '' | 'no_settle' | 'is_settle' | 'is_entry' | 'cancel'

/** Who somebody is, as they prove it: pictures by their addresses. */
export interface RealNameForm {
  mobile: string
  id_no: string
  user_name: string
  id_img: string
  id_img_back: string
}

export const pensionApi = coreApi('pelindor/v1/pension', {
  texts: ['is_send'],
  /** `time`: one day, or the first and the last with a comma between. */
  log: get<
    PageQuery & { time: string; type: PensionState },
    { total: PensionTotals; list: PageList<PensionLogRow> }
  >('log'),
  /** `is_real` 1: the member has proved who they are. */
  person: getRecord<{}, { is_real: number; mobile?: string }>('real'),
  provePerson: post<RealNameForm, null>('real'),
})
