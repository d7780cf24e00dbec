import { expect, it } from 'vitest'
import { addonCalls } from '@/utils/api/addons'
import { openApp } from '@tests/kit'

const points = (text: string) => Number(/可用积分：(\d+)/.exec(text)?.[1])

it('takes points for goods, and lists the purchase once', async () => {
  const app = await openApp('/plugins/score_mall/index', { as: 'shopper' })
  const before = points(app.text)
  expect(app.text).toMatch(/手工拉坯马克杯 690积分 兑换/)
  await app.tap('手工拉坯马克杯')
  expect(app.query?.marketing_type).toBe('ScoreMall')
  await app.tap('立即下单')
  expect(app.text).not.toContain('￥69.00')
  await app.tap('雾蓝')
  await app.tap('立即购买')
  expect([app.route, app.query?.key]).toEqual(['/plugins/pages/order/submit', 'ScoreMall'])
  expect(app.text).toMatch(/手工拉坯马克杯 雾蓝 690积分 x1 .*合计： 690积分/)
  await app.tap('提交订单')
  expect(app.text).toContain('兑换该商品需要扣除690积分')
  await app.tap('确定')

  await app.open('/plugins/score_mall/index')
  expect(points(app.text)).toBe(before - 690)
  await app.tap('购买记录')
  expect(app.text.match(/手工拉坯马克杯/g)).toHaveLength(1)
  expect(app.text).toContain('实付 690积分')
  await app.pullDown()
  expect(app.text.match(/手工拉坯马克杯/g)).toHaveLength(1)
  await app.tap('手工拉坯马克杯')
  expect(app.route).toBe('/plugins/pages/order/detail')
})

it('asks for its goods once when it is pulled down', async () => {
  const app = await openApp('/plugins/score_mall/index')
  await app.pullDown()
  expect(app.mall.callsOf(addonCalls.scoreMall.list)).toHaveLength(2)
})

it('knows nobody’s points without a login', async () => {
  const app = await openApp('/plugins/score_mall/index')
  expect(app.has('购买记录')).toBe(true)
  expect(app.text).not.toContain('可用积分')
})

it('shows one category under the name that its link gives', async () => {
  const app = await openApp(
    `/plugins/score_mall/cateList?cate_id=7&title=${encodeURIComponent('文具 & 礼品')}`,
  )
  expect(app.text).toMatch(/^ ?文具 & 礼品/)
  expect(app.mall.callsOf(addonCalls.scoreMall.list)[0]?.query.cate_id).toBe('7')
})
