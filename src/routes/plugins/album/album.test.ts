import { expect, it } from 'vitest'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'

it('lets people hear the beginning, and everything once they have bought it', async () => {
  const app = await openApp('/plugins/album/detail?id=1', { as: 'shopper' })
  await app.tap('立春 新芽')
  expect(app.find('立春 新芽').closest('button')?.getAttribute('aria-current')).toBe('true')
  await app.tap('清明 头采')
  expect(app.text).toContain('购买专辑后即可收听')
  await app.tap('立即购买')
  expect(app.query).toMatchObject({ key: 'Album' })
  await app.tap('提交订单')
  await payFromBalance(app, '121.60')
  expect(app.route).toBe('/plugins/album/detail')
  expect([app.has('已购买'), app.has('立即购买')]).toEqual([true, false])
  await app.tap('清明 头采')
  expect(app.find('清明 头采').closest('button')?.getAttribute('aria-current')).toBe('true')
  await app.open('/plugins/pages/order/list')
  expect(app.text).toMatch(/已收货 四季茶声/)
  await app.tap('四季茶声 有声专辑')
  await app.tap('卡密信息')
  expect(app.text).toMatch(/卡号：\d+ 密码：\d{6}/)
})
