import { SaleState } from '@/utils/api/records/goods'
import { refuse } from '../../engine'
import { dayMs, midnightOf } from '../../engine/format'
import { shelfOf, type Goods } from '../goods/goods'
import { isComing, stationery } from './campaignDays'
import { campaignId } from './campaignIds'

/** Every goods has a flash sale until midnight, if it isn't one that begins then; stationery had its yesterday. */
export function flashSaleOf(goods: Goods, now: number) {
  const midnight = midnightOf(now) + dayMs
  if (shelfOf(goods) === stationery)
    return { status: SaleState.over, changesAt: now, endsAt: midnight - dayMs }
  if (isComing(goods, now)) return { status: SaleState.coming, changesAt: midnight, endsAt: midnight + dayMs }
  return { status: SaleState.running, changesAt: midnight, endsAt: midnight }
}

/** Refuses goods that nobody can buy at this price now. */
export function checkFlashSale(goods: Goods, activityId: unknown, now: number) {
  if (Number(activityId) !== campaignId(goods.id)) refuse('秒杀活动不存在')
  const { status } = flashSaleOf(goods, now)
  if (status === SaleState.coming) refuse('秒杀活动还没有开始')
  if (status === SaleState.over) refuse('秒杀活动已结束')
}
