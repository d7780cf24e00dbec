import { addonApi } from '@/utils/server/addonApi'
import { get, post } from '@/utils/server/contract'

interface MemberRecord {
  name: string
  avatar_url: string
  province_id: number
  city_id: number
  district_id: number
  interests: string[]
  /** Sent while the person has no mobile yet. */
  mobile?: string
  captcha?: string
}

export const registerInfoApi = addonApi('register-info/v1/default', {
  /** What the form offers to tick. */
  setting: get<{}, { interests: string[] }>('index'),
  save: post<MemberRecord, null>('save', { once: false }),
})
