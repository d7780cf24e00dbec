import { expect, it } from 'vitest'
import { bargainApi } from '@/editions/bargain/api'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'

const hall = '/customAddons2/bargain/index'

it('leads to activities in every state, at fixed prices', async () => {
  const app = await openApp(hall, { as: 'shopper' })
  await app.tap('已结束')
  expect(app.text).toMatch(/最低 ¥ \d+ \.\d\d ¥\d+\.\d\d 查看详情/)
  await app.tap('查看详情')
  expect(app.route).toBe('/plugins/bargain/goodsDetail')
})

it('asks for the latest bargains until it is left for the first time', async () => {
  const app = await openApp(hall)
  const asked = () => app.mall.callsOf(bargainApi.getDynamicsList).length
  await app.wait(300_000)
  expect(asked()).toBe(2)
  await app.open('/plugins/bargain/list')
  await app.back()
  await app.wait(600_000)
  expect(asked()).toBe(2)
})

it('closes where the add-on is switched off', async () => {
  const mall = new Mall()
  mall.refuseNext(bargainApi.getBannerList, '插件未启用', { code: -4 })
  const app = await openApp(hall, { mall })
  expect(app.text).toContain('插件暂未开启')
})
