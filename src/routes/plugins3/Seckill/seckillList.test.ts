/*
 * Checks the flash sale list in its three tabs and what happens when the running sales end. The
 * clock matters throughout, as the texts contain a countdown.
 */
import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { seckillApi } from './api'

it('says what a running sale saves and how long it lasts, and sells the goods in it', async () => {
  const app = await openApp('/plugins3/Seckill/seckillList', { as: 'shopper' })
  // The saving is the difference of the prices: 69.90 - 48.93 = 20.97.
  expect(app.text).toMatch(/立省 20\.97￥ 距结束 1[34] \d\d .*?48 \.93 起 ￥69\.90/)
  await app.tap('立即抢购')
  expect(app.query).toMatchObject({ marketing_type: 'Seckill', params: '{"activity_id":5035}' })
  expect(app.text).toMatch(/距结束 1[34] \d\d .*48 \.93/)
})

it('asks once for what is on sale after the sales have ended together', async () => {
  const app = await openApp('/plugins3/Seckill/seckillList', { as: 'shopper' })
  // Two seconds before midnight, so the wait of four seconds crosses the end of the sales.
  vi.setSystemTime(new Date('2027-01-01T23:59:58+08:00'))
  await app.wait(4000)
  expect(app.text).toContain('距结束 23 59')
  // One call for opening and one for the end: sales that end together must not each ask anew.
  expect(app.mall.callsOf(seckillApi.list)).toHaveLength(2)
})

it.each([
  ['即将开始', '立即查看', '距开始'],
  ['已结束', '查看商品', '活动已结束'],
])('only shows what is %s', async (tab, button, state) => {
  const app = await openApp('/plugins3/Seckill/seckillList', { as: 'shopper' })
  await app.tap(tab)
  expect(app.text).not.toContain('立省')
  await app.tap(button)
  expect(app.text).toContain(state)
})
