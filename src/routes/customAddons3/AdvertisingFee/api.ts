import { addonApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'

export interface FeeReminder {
  /** Times a day. */
  reminder_times?: number
  is_reminder?: boolean
  reminder_text?: string
}

export const advertisingFeeApi = addonApi('advertising-fee/v1', {
  userCentre: get<{}, FeeReminder>('user/center', { numbers: ['reminder_times'] }),
})
