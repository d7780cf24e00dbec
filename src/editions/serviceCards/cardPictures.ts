import type { CardEnd } from './records'

/** What is stamped on a card that is over; below the static root. */
export const offSaleStamp = '/addons/ScoreSecondaryCard/shixiao.png'
export const endStamps: Record<CardEnd, { picture?: string; name: string }> = {
  expired: { picture: '/addons/SecondaryCard/guoqi.png', name: '已过期' },
  invalid: { picture: '/addons/SecondaryCard/shixiao.png', name: '已失效' },
  stopped: { name: '已停卡' },
}
