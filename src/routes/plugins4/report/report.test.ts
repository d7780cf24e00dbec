import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { reportApi } from './api'

it('reports a comment and leads back to it', async () => {
  const app = await openApp('/plugins/pages/goods/comment?goods_id=9', { as: 'shopper' })
  await app.tap('更多')
  await app.tap('举报')
  await app.tap('提交')
  expect(app.text).toContain('请选择举报原因')
  await app.tap('虚假评价')
  await app.tap('提交')
  expect(app.mall.callsOf(reportApi.submit)).toMatchObject([
    { query: { reason_id: 3, from: 'goods', id: expect.any(Number) } },
  ])
  await app.wait(2000)
  expect(app.route).toBe('/plugins/pages/goods/comment')
})
