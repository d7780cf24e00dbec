import type { BargainRecord } from '@/editions/bargain/api'
import { formatAddress } from '@/platform/pages'
import type { BargainPrice } from '@/utils/api/records/bargain'
import { submitAddress } from '@/utils/mall/submitAddress'
import { exactAdd } from '@/utils/values/exact'

/** How far a price has been cut, in per cent of what can be cut. */
export function cutShare({ bargain_price, reset_price }: BargainPrice) {
  const whole = exactAdd(bargain_price, Math.max(0, reset_price))
  return whole ? Math.min(100, (Number(bargain_price) / whole) * 100) : 100
}

export interface BargainStep {
  words?: string
  button: string
  /** What the button does, when it doesn't open a page. */
  does?: 'invite' | 'cut'
  opens?: string
  /** Its time still counts. */
  isRunning?: boolean
}

/** A bargain and its activity, as the page's address and the order name them. */
interface BargainIds {
  bargain_order_id: number
  active_id: number
}

/** What comes next in a bargain, for its owner and for their friends. */
export function bargainStep(bargain: BargainRecord, ids: BargainIds, now = Date.now()): BargainStep {
  const { is_owner, is_helped, order_id, goods_id, attr_id, finish_time_at, reset_price } = bargain
  const goodsPage = formatAddress({ route: './goodsDetail', query: { active_id: ids.active_id } })
  const isRunning = !order_id && finish_time_at * 1000 > now
  const isReached = reset_price <= 0

  if (!is_owner) {
    if (isRunning && !isReached && !is_helped) return { button: '帮TA砍一刀', does: 'cut', isRunning }
    const words = is_helped ? '您已帮TA砍过价' : '砍价已结束'
    return { words, button: '我也要砍价', opens: goodsPage, isRunning: isRunning && !isReached }
  }
  if (order_id) {
    const opens = formatAddress({ route: '/plugins/pages/order/detail', query: { id: order_id } })
    return { words: '砍价成功', button: '查看订单', opens }
  }
  if (!isRunning) return { words: '砍价已结束', button: '重新砍价', opens: goodsPage }
  if (!isReached) return { button: '邀请好友砍价', does: 'invite', isRunning }
  const order = { goods_id, attr_id, num: 1, ...ids }
  const opens = submitAddress({ type: 'buy_now', order, goodsIds: [goods_id], key: 'bargain' })
  return { words: '已砍到最低价，请尽快购买', button: '立即购买', opens, isRunning }
}
