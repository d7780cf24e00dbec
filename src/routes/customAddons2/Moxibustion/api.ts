import type { PageList, PageQuery } from '@/utils/api/records/page'
import type { DiyLink } from '@/utils/page/links'
import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'
import type { Moment } from '@/utils/values/dates'

/** A device that the person has linked before. */
export interface KnownDevice {
  id: number
  /** As `deviceNumber` writes it. */
  device_num: string
  connect_time?: number
  /** When it expires; 0 or nothing for never. */
  end_time?: number
}

interface MoxibustionConfig {
  banner?: { img_url: string; img_link?: DiyLink }[]
  device_log?: KnownDevice[]
  /** 1 offers English texts. */
  is_translation?: number
  /** Phone numbers and the like, to be copied. */
  contact?: string[]
}

export interface CommandRecord {
  desc: string
  /** The same in English. */
  command_desc: string
  created_at: Moment
  /** 0: it has failed. */
  status: number
}

export const moxibustionApi = addonApi('moxibustion/v1/device', {
  numbers: ['connect_time', 'end_time'],
  texts: ['device_num'],
  getConfig: get<{}, MoxibustionConfig>('get-config'),
  connectDevice: post<{ device_name: string; device_num: string }, { id: number }>('connect-device'),
  disconnectDevice: post<{ device_id: number }, null>('disconnect-device'),
  /** Frames as texts: "0x5a,0x5c,…". */
  setCommandData: post<{ device_id: number; command_data: string[] }, null>('set-command-data'),
  getCommandData: get<PageQuery & { device_id: number }, PageList<CommandRecord>>('get-command-data'),
})
