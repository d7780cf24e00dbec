import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

export interface PurifierDevice {
  id: number
  /** Its number, by which it is also found over Bluetooth. */
  device_id: string
  device_name: string
  cover_pic: string
  /** 1: activated. */
  activate_status?: number
  activate_status_text: string
  /** In litres. */
  purified_water_volume?: number | string
  activate_at?: string
  expire_at?: string
  fail_at?: string
}

interface PurifierActivation {
  device_id: string
  /** One of the purifier's order. */
  activate_code: string
  device_name: string
  province: string
  province_id: number | ''
  city: string
  city_id: number | ''
  district: string
  district_id: number | ''
  /** Street and house number. */
  address: string
}

export interface PurifierAfterSale {
  order?: PurifierDevice
  created_at: string
  content: string
  /** The addresses of the pictures, with commas between them. */
  pics?: string
  /** The mall's answer. */
  reply?: string
}

export interface AfterSaleForm {
  device_id: string
  name: string
  telphone: string
  /** "2027-01-05 09:30" */
  expect_at: string
  content: string
  pics: string
}

export interface TeamPurifierRow extends PurifierDevice {
  buyUser?: { id: number; nickname: string; avatar_url?: string; mobile?: string }
  note?: { created_at: string; note: string }[]
}

interface TeamPurifiers extends PageList<TeamPurifierRow> {
  total_count?: number
  activated_count?: number
  inactivated_count?: number
}

export const purifierApi = coreApi('water-purifier/v1', {
  texts: ['device_id'],
  devices: get<PageQuery, PageList<PurifierDevice>>('device/list'),
  device: getRecord<{ id: number }, PurifierDevice>('device/detail'),
  /** What the mall knows of a purifier that was found: its record's id, once the person has activated it. */
  identify: get<{ device_id: string }, { id?: number }>('device/identify'),
  activate: post<PurifierActivation, { id: number }>('device/activate'),
  /** Puts another purifier in the place of one's own. */
  change: post<{ id: number; device_id: string }, null>('device/change', { once: true }),
  afterSales: get<PageQuery, PageList<PurifierAfterSale>>('after-sale/list'),
  askAfterSale: post<AfterSaleForm, null>('after-sale/create'),
  team: get<PageQuery, TeamPurifiers>('team/list'),
  addNote: post<{ id: number; note: string }, null>('team/add-note'),
})
