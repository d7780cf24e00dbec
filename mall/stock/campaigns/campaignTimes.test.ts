/*
 * Checks that campaign times are tied to the calendar and not to the moment of asking, and that
 * flash sales hand over to each other at the time they announce.
 */
import { expect, it } from 'vitest'
import { Mall } from '../../index'
import { SaleState } from '@/utils/api/records/goods'
import { catalogue, type Goods } from '../goods/goods'
import * as bargains from './bargains'
import { flashSaleOf } from './flashSales'
import { activityTimes } from './groupBuys'

it.each([
  ['bargains', bargains.activityOf],
  ['group buys', activityTimes],
])('lets the clocks of %s run on from one look to the next', (_, timesOf) => {
  // A start or end counted from `now` would move by the minute between both calls, and a countdown
  // to it would never get shorter.
  const mall = new Mall()
  for (const goods of mall.of(catalogue).all)
    expect(timesOf(goods, mall.now() + 60_000)).toEqual(timesOf(goods, mall.now()))
})

it('begins a flash sale when it said so, and has another one to come then', () => {
  const mall = new Mall()
  const { all } = mall.of(catalogue)
  const stateAt = (goods: Goods, now: number) => flashSaleOf(goods, now).status
  const coming = all.filter((goods) => stateAt(goods, mall.now()) === SaleState.coming)
  // The first time stands for all: the next check fails if any coming sale starts later than this.
  const [begins = 0] = coming.map((goods) => flashSaleOf(goods, mall.now()).changesAt)
  expect(coming.map((goods) => stateAt(goods, begins))).toEqual(coming.map(() => SaleState.running))
  expect(all.some((goods) => stateAt(goods, begins) === SaleState.coming)).toBe(true)
})
