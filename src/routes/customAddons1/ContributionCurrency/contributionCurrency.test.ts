import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'

it('turns contribution into what the chosen button names, and lists that at once', async () => {
  const app = await openApp('/customAddons1/ContributionCurrency/index', { as: 'shopper' })
  await app.tap('兑换Plovi贝')
  await app.type('请输入贡献值', '10.5')
  expect(app.text).toContain('全部可兑换 531.60 Plovi贝')
  await app.tap('确认兑换')
  await app.tap('确定')
  await app.back()
  expect(app.text).toMatch(/贡献值明细 兑换Plovi贝 .*-10\.50/)
})
