import { expect, it } from 'vitest'
import { openApp } from './kit'

it('opens', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  expect(app.text).toContain('row 3')
  await app.tap('go')
  expect(app.text).toContain('还没有开放')
  expect(app.query).toEqual({ a: '中 文&=' })
  await app.tap('返回')
  expect(app.text).toContain('row 3')
})
