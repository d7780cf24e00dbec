import { oneself } from '@/modules/records/recordParts'
import type { BoleUserData } from './api'

export const title = '伯乐奖'

/** The level is the one that the programme gives. */
export const standing = ({ level_name }: Partial<BoleUserData>) => oneself(level_name || '-')

export const boleHead = (info: Partial<BoleUserData>) => ({
  person: standing(info),
  figures: [
    { title: '本月获得奖励', value: info.month_reward_money },
    { title: '已发放奖励', value: info.reward_money },
    { title: '待发放奖励', value: info.frozen_reward_money },
  ],
})
