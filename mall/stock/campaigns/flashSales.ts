import { SaleState } from '@/utils/api/records/goods'
import { refuse } from '../../engine'
import { dayMs, midnightOf } from '../../engine/format'
import type { Goods } from '../goods/goods'
import { campaignId } from './campaignIds'

const clothes = 4
const stationery = 7

/** Every goods has a flash sale; clothes have theirs tomorrow, stationery had its yesterday. */
export function flashSaleOf({ categoryId }: Goods, now: number) {
  const midnight = midnightOf(now) + dayMs
  const category = Math.floor(categoryId / 10_000)
  if (category === clothes) return { status: SaleState.coming, changesAt: midnight, endsAt: midnight + dayMs }
  if (category === stationery) return { status: SaleState.over, changesAt: now, endsAt: midnight - dayMs }
  return { status: SaleState.running, changesAt: midnight, endsAt: midnight }
}

/** Refuses goods that nobody can buy at this price now. */
export function checkFlashSale(goods: Goods, activityId: unknown, now: number) {
  if (Number(activityId) !== campaignId(goods.id)) refuse('秒杀活动不存在')
  const { status } = flashSaleOf(goods, now)
  if (status === SaleState.coming) refuse('秒杀活动还没有开始')
  if (status === SaleState.over) refuse('秒杀活动已结束')
}
