import { hasPhoneServices } from '@/platform/phoneServices'
import { watchRewardedVideo } from '@/platform/rewardedVideo'
import { buildConfig } from '@/utils/server/buildConfig'
import { isLogin, loginModel } from '@/utils/session/session'
import { loveMallApiMap } from './api'

/** Nobody is asked to watch what can't be shown. */
export const hasAds = () => hasPhoneServices() && Boolean(buildConfig.rewardedVideoId)

/** The video that does the day's task, and where it is offered; true when it counts. */
export async function incentiveVideoOpen(location: string) {
  if (isLogin() === 'no-login') {
    loginModel()
    return false
  }
  const adpid = buildConfig.rewardedVideoId
  if (!(await watchRewardedVideo(adpid))) return false
  await loveMallApiMap.finishAd({ type: 'video', location, adpid })
  return true
}
