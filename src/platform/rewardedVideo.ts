import { phoneServices } from './phoneServices'

/** Shows an advertisement; true when it was watched to its end. */
export async function watchRewardedVideo(adpid: string) {
  return (await phoneServices.showRewardedVideo({ adpid })).isEnded
}
