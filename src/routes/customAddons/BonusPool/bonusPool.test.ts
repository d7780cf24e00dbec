import { expect, it } from 'vitest'
import { transferApis } from '@/routes/plugins/pages/assets/api'
import { useRootStore } from '@/store/root'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { bonusCapitalApi, bonusPoolApi } from './api'

const folder = '/customAddons/BonusPool'

it('shows what the pools have paid, and leads to each of them', async () => {
  const app = await openApp(`${folder}/index?tabIndex=1`, { as: 'shopper' })
  expect(app.mall.callsOf(bonusPoolApi.dividends)).toEqual([])
  expect(app.text).toMatch(/商品件数 \d+件 获得额度/)
  expect(app.text).toMatch(/运营方分红池 已累计发放0.00元 暂未进入该池/)
  await app.tap('分红明细')
  expect(app.text).toMatch(/分红奖励 待结算 .*分红奖励 已结算 到账酒滴 67.00元/)
  await app.tap('身份股东池')
  expect(app.route).toBe(`${folder}/pond`)
  expect(app.text).toContain('创始股东')
  expect(app.mall.callsOf(bonusPoolApi.poolDividends)[0]?.query).toMatchObject({ type: '2' })
})

it.each([
  ['says so', { is_enable: 0 }],
  ['says nothing of it', {}],
])('turns people away from pools that are off when the mall %s', async (_, config) => {
  answer(bonusCapitalApi.info, () => ({ config }))
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  expect(app.text).toContain('插件暂未开启')
  expect(app.text).not.toContain('消费股东池')
})

it('shows the new holding and the new line once something has been moved, however one comes back', async () => {
  const app = await openApp(`${folder}/currency?type=drip`, { as: 'shopper' })
  expect(app.text).not.toContain('适用门店')
  await app.tap('酒滴转余额')
  await app.type('请输入酒滴', '19')
  expect(app.text).toContain('可兑换 1.9 余额')
  await app.tap('确认兑换')
  await app.tap('确定')
  expect(app.mall.callsOf(transferApis.bonusPool.send)).toHaveLength(1)
  await app.back()
  expect(app.text).toContain('可用酒滴(个) 200.00')
  expect(app.text).toContain('资产兑换 -19.00')
})

it('asks for a place before it looks for stores, and lists those around it', async () => {
  const app = await openApp(`${folder}/currency?type=bottle`, { as: 'shopper' })
  const asked = () => app.mall.callsOf(bonusCapitalApi.stores).map(({ query }) => query)
  await app.tap('再看看')
  expect(app.text).toContain('请开启定位授权，为您推荐附近门店')
  await app.tap('酒权明细')
  expect(app.text).toContain('活动奖励')
  await app.tap('适用门店')
  expect(asked()).toEqual([])
  await app.tap('开启定位授权')
  await app.tap('市民中心')
  const { latitude, longitude } = useRootStore().location ?? {}
  expect(asked()).toEqual([
    { page: '1', limit: '10', latitude: String(latitude), longitude: String(longitude) },
  ])
  await app.tap('青禾护理馆·市民中心店')
  expect(app.route).toBe('/plugins2/Store/store/index')
})
