import { addonApi } from '@/utils/server/addonApi'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { get } from '@/utils/server/contract'

interface DirectBonusInfo {
  /** Anything but 1 closes the page. */
  is_enable?: number
  frozen_money: string
  money: string
  total_money: string
}

interface DirectBonusRow {
  /** Who was referred and has bought. */
  user?: { avatar_url: string; nickname: string; id: number; mobile: string }
  /** 0: not settled. */
  settlement_status?: number
  goods_name: string
  goods_price: string
  money: string
  order_no: string
  created_at: number
}

export const directBonusApi = addonApi('direct-bonus/v1/default', {
  getBonusInfo: get<{}, DirectBonusInfo>('index'),
  getBonusList: get<PageQuery & { status: '' | 'unsettled' | 'settled' }, PageList<DirectBonusRow>>('list'),
})
