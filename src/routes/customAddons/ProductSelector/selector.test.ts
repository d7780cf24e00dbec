/*
 * Checks that a refused summary takes the member back to the former page without showing the
 * refusal.
 */
import { expect, it } from 'vitest'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { productSelectorApi } from './api'

it('leaves without a word where a member selects no goods', async () => {
  const mall = new Mall()
  mall.refuseNext(productSelectorApi.summary, '无权限')
  const app = await openApp('/pages/user/index', { as: 'promoter', mall })
  await app.open('/customAddons/ProductSelector/index')
  expect(app.text).not.toContain('无权限')
  // The page waits 2000 ms before it leaves: at 1500 it is still open, at 2100 it is gone.
  await app.wait(1500)
  expect(app.route).toBe('/customAddons/ProductSelector/index')
  await app.wait(600)
  expect(app.route).toBe('/pages/user/index')
})
