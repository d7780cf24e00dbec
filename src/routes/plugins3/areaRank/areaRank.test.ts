/*
 * Checks that the franchisees are listed without an award at first, and asked for anew once one is
 * picked.
 */
import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { areaRankApi } from './api'

it('lists the franchisees of a region, on demand those of one award', async () => {
  const app = await openApp('/plugins3/areaRank/index', { as: 'promoter' })
  expect(app.text).toMatch(/全部奖项 加盟商 小满胜万全 ID：211/)
  await app.tap('全部奖项')
  await app.tap('新客奖')
  await app.tap('确认')
  // The first request carries no `award_id`; the second has it as text.
  expect(app.mall.callsOf(areaRankApi.franchisees).map(({ query }) => query.award_id)).toEqual([
    undefined,
    '2',
  ])
  expect(app.text).toContain('新客奖 加盟商')
})
