import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { contributionCurrencyApi } from './api'

it('turns contribution into what the chosen button names, and lists that at once', async () => {
  const app = await openApp('/customAddons1/ContributionCurrency/index', { as: 'shopper' })
  await app.tap('兑换Plovi贝')
  expect(app.text).toContain('全部可兑换 531.60 Plovi贝')
  for (const typed of ['10.', '10.5']) {
    await app.type('请输入贡献值', typed)
    await app.wait(500)
  }
  expect(app.text).toMatch(/Plovi贝 可兑换 21\.00 Plovi贝/)
  const asked = app.mall.callsOf(contributionCurrencyApi.conversion).map(({ query }) => query.num)
  expect(asked).toEqual([undefined, '10', '10.5'])
  await app.tap('确认兑换')
  await app.tap('确定')
  await app.back()
  expect(app.text).toMatch(/贡献值明细 兑换Plovi贝 .*-10\.50/)
})
