/*
 * Gives the kinds of award their wording, and the type demands one for each.
 */
import { HelpRankRewardType } from './api'

export const rewardTypeTexts: Record<HelpRankRewardType, string> = {
  [HelpRankRewardType.join]: '参与奖',
  [HelpRankRewardType.lucky]: '幸运奖',
  [HelpRankRewardType.gift]: '赠予奖',
}
