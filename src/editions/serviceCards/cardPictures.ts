import type { CardEnd } from './records'

/** Below the static root: the face of a card without a picture of its own, and what is stamped on one that is over. */
export const usualFace = '/addons/ScoreSecondaryCard/background3.png'
export const offSaleStamp = '/addons/ScoreSecondaryCard/shixiao.png'
export const endStamps: Record<CardEnd, { picture?: string; name: string }> = {
  expired: { picture: '/addons/SecondaryCard/guoqi.png', name: '已过期' },
  invalid: { picture: '/addons/SecondaryCard/shixiao.png', name: '已失效' },
  stopped: { name: '已停卡' },
}
