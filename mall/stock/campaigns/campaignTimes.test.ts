import { expect, it } from 'vitest'
import { Mall } from '../../index'
import { catalogue } from '../goods/goods'
import * as bargains from './bargains'
import { activityTimes } from './groupBuys'

it.each([
  ['bargains', bargains.activityOf],
  ['group buys', activityTimes],
])('lets the clocks of %s run on from one look to the next', (_, timesOf) => {
  const mall = new Mall()
  for (const goods of mall.of(catalogue).all)
    expect(timesOf(goods, mall.now() + 60_000)).toEqual(timesOf(goods, mall.now()))
})
