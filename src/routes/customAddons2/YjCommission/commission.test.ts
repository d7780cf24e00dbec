import { expect, it } from 'vitest'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { yjCommissionApi } from './api'

const centre = '/customAddons2/YjCommission/index'

it('leads from a cycle to the orders that count for it', async () => {
  const app = await openApp(centre, { as: 'promoter' })
  await app.tap('已结算', 1)
  const filters = app.mall.callsOf(yjCommissionApi.cycles).map(({ query }) => query.settle_status)
  expect(filters).toEqual(['', '1'])
  await app.tap('我的奖励')
  expect(app.route).toBe('/customAddons2/YjCommission/details')
  expect(app.mall.callsOf(yjCommissionApi.orders)[0]?.query).toEqual({ page: '1', cycle_id: '51' })
})

it('says why it closes to who manages no store', async () => {
  const mall = new Mall()
  mall.refuseNext(yjCommissionApi.summary, '您不是店长')
  const app = await openApp('/pages/user/index', { as: 'promoter', mall })
  await app.open(centre)
  expect(app.text).toContain('您不是店长')
  await app.wait(1600)
  expect(app.route).toBe('/pages/user/index')
})
