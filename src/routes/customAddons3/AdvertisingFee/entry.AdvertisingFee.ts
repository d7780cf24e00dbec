import { dailyLimit } from '@/decorate/dailyLimit'
import type { EntryHooks } from '@/decorate/entryHooks'
import { askModal } from '@/platform/modal'
import { openPage, pageInFront } from '@/platform/pages'
import { reportFailure } from '@/utils/server/failure'
import { getToken } from '@/utils/session/session'
import { advertisingFeeApi } from './api'

/** Reminds the person of the advertising fee, as often a day as the mall wants. */
async function remindOfFee() {
  if (!getToken()) return
  const page = pageInFront()
  const { reminder_times = 0, is_reminder, reminder_text = '' } = (await advertisingFeeApi.userCentre()) ?? {}
  const limit = dailyLimit('adFeeModalCache', reminder_times)
  if (is_reminder !== true || !limit.allows() || page.isLeaving()) return
  limit.use()
  if (await askModal({ title: '温馨提示', content: reminder_text })) {
    openPage('/customAddons3/AdvertisingFee/index')
  }
}

export default {
  userShown: ({ popups }) => popups.add(() => remindOfFee().catch(reportFailure)),
} satisfies EntryHooks
