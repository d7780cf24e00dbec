import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { bossThreeApi } from './api'

it('lists the account whose figure is tapped, and shows a long explanation whole', async () => {
  const app = await openApp('/plugins3/BossThree/index', { as: 'promoter' })
  expect(app.text).toContain('- ￥21.24')
  await app.tap('复购账户')
  expect(app.mall.callsOf(bossThreeApi.log).map(({ query }) => query.type)).toEqual(['1', '2'])
  expect(app.text).not.toContain('- ￥')
  await app.tap('第51周分红的20%转入复购账户')
  expect(app.text).toMatch(/\+ ￥21.24 第51周分红的20%转入复购账户 关闭/)
})
