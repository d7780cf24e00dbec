import { hasPhoneServices } from '@/platform/phoneServices'
import { watchRewardedVideo } from '@/platform/rewardedVideo'
import { buildConfig } from '@/utils/server/buildConfig'
import { reportFailure } from '@/utils/server/failure'
import { isLogin, loginModel } from '@/utils/session/session'
import { loveMallApiMap } from './api'

/** Nobody is asked to watch what can't be shown. */
export const hasAds = () => hasPhoneServices() && Boolean(buildConfig.rewardedVideoId)

/** The video that does the day's task, and where it is offered; true when it was watched to its end. */
export async function incentiveVideoOpen(location: string) {
  if (isLogin() === 'no-login') {
    loginModel()
    return false
  }
  const adpid = buildConfig.rewardedVideoId
  if (!(await watchRewardedVideo(adpid))) return false
  // Whether the mall has noted it shows when the page is loaded anew.
  await loveMallApiMap.finishAd({ type: 'video', location, adpid }).catch(reportFailure)
  return true
}
