import type { Member } from '@/modules/records/recordParts'
import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Amount } from '@/utils/values/money'

interface ChannelStoreCentre extends Member {
  level_name?: string
  /** 1: the member's channel store is approved. */
  check_status?: number
  frozen_price: Amount
  total_price: Amount
  yesterday_price: Amount
  total_income: Amount
}

/** What an order in a channel store brings; the person is who bought. */
interface ChannelStoreSubsidyRow extends Member {
  id: number
  created_at: string
  goods_name: string
  goods_price: Amount
  change_num: Amount
  order_no: string
  /** What the subsidy is for. */
  source_text: string
}

export interface ChannelStoreApplication {
  id_card_front: string
  id_card_back: string
  business_license: string
  door_photo: string
  province?: string
  city?: string
  district?: string
  detail?: string
  /** Where the store is, as the map names it. */
  regionAddress?: string
  latitude?: number
  longitude?: number
  /** The answers to the mall's own rows, by their keys. */
  [row: string]: string | number | undefined
}

/** A row that the mall has put on the form. */
export interface ConfiguredRow {
  /** "regionAddress" is the place on the map. */
  key: string
  label: string
  placeholder: string
  /** Of the input. */
  type: string
  maxlength?: number
  disabled?: boolean
}

export const AuditStatus = { none: -1, waiting: 0, passed: 1, rejected: 2 } as const

export interface ChannelStoreStanding {
  auditStatus: number
  /** Why it was rejected. */
  remark?: string
  /** 1: region and address are picked and typed; 0: they come from the configured rows. */
  is_manual_address: number
  formItems?: ConfiguredRow[]
  /** What was sent before. */
  application?: ChannelStoreApplication | null
}

export const channelStoreApi = coreApi('channel-store-supplement/v1/default', {
  numbers: ['auditStatus', 'maxlength'],
  texts: ['key', 'type'],
  centre: get<{}, ChannelStoreCentre>('index'),
  /** 1: still to be settled. */
  subsidies: get<PageQuery & { status: 1 | 2 }, PageList<ChannelStoreSubsidyRow>>('subsidy-list'),
  standing: get<{}, ChannelStoreStanding>('apply-info'),
  apply: post<ChannelStoreApplication, null>('apply', { showLoading: true }),
})
