import type { PageList, PageQuery } from '@/utils/api/records/page'
import { coreApi } from '@/utils/server/addonApi'
import { get, getRecord, post } from '@/utils/server/contract'

/** Who starts a device: somebody who works in the store, or its administrator. */
export const Standing = { staff: 0, admin: 1 } as const

export interface ObrenaStaffInfo {
  id: number
  nickName: string
  avatar_url?: string
  /** The names of the member's roles, and what they have started in each. */
  standing?: string
  admin_standing?: string
  start_num?: number | string
  admin_start_num?: number | string
}

export interface DeviceRecord {
  id: number
  /** Its number. */
  device: string
  start_num?: number | string
  /** In the server's words: "关机", "开机", "故障". */
  status: string
  /** What is wrong with a broken one. */
  state?: string
}

export const WarrantyStatus = { running: 0, done: 1, fine: 2 } as const

export interface StartRecordRow {
  id: number
  /** Who has started it. */
  nickname: string
  /** In seconds. */
  created_at: number | string
  /** In minutes. */
  duration: number
  /** 1: it may be reported for warranty. */
  is_warranty: number
  /** `WarrantyStatus`; none before it is reported. */
  warranty_status?: number
}

export interface ClerkRow {
  user_id: number
  nickname: string
  avatar_url?: string
  mobile?: string
}

export interface MemberRow extends Omit<ClerkRow, 'user_id'> {
  id: number
  /** 1: a clerk of the store already. */
  is_already?: number
}

interface Start {
  /** What was scanned on the device. */
  code: string
  standing: number
}

const showLoading = true

export const deviceApi = coreApi('obrena/default', {
  texts: ['admin_start_num', 'start_num', 'status'],
  me: get<{}, ObrenaStaffInfo>('my', { showLoading }),
  device: getRecord<Start, DeviceRecord>('equipment', { showLoading, numbers: ['standing'] }),
  start: post<Start, null>('code', { showLoading, once: true }),
  devices: get<PageQuery, PageList<DeviceRecord>>('list', { showLoading }),
})

export const startRecordApi = coreApi('obrena/startrecord', {
  numbers: ['duration'],
  list: get<PageQuery & { id: number }, PageList<StartRecordRow> & { device: string }>('list', {
    showLoading,
  }),
  reportForWarranty: post<{ start_id: number }, null>('warranty', { showLoading }),
})

/** `clerkId`: the members' ids. */
export const clerkApi = coreApi('obrena/user', {
  clerks: get<PageQuery & { keyword: string }, PageList<ClerkRow>>('user-list', { showLoading }),
  remove: post<{ clerkId: number[] }, null>('clerk-delete', { showLoading }),
  members: get<PageQuery & { keyword: string }, PageList<MemberRow>>('search-clerk', { showLoading }),
  choose: post<{ clerkId: number[] }, null>('select-clerk', { showLoading }),
})
