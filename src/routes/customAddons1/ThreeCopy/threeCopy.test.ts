import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { threeCopyApi } from './api'

const folder = '/customAddons1/ThreeCopy'

it('sells its goods alone, and leads back to them when the order stays unpaid', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap('会员商品')
  await app.tap('草莓果酱 低糖熬煮')
  expect(app.query).toMatchObject({ threeCopyFirst: 'true' })
  expect(app.has('加入购物车')).toBe(false)
  await app.tap('立即购买')
  await app.tap('立即购买')
  await app.tap('提交订单')
  await app.tap('关闭')
  await app.tap('离开')
  expect(app.route).toBe(`${folder}/goods/list`)
})

it.each([
  [{ copy_num: 1, target_num: 3 }, '达标进度 33% 已推荐1人，满3人达标'],
  [{ copy_num: 29, target_num: 50 }, '达标进度 58% 已推荐29人，满50人达标'],
  [{ copy_num: 5, target_num: 3 }, '达标进度 100%'],
  [{ copy_num: 5, target_num: 0 }, undefined],
])('tells with %j how far the target is: %s', async (progress, shown) => {
  answer(threeCopyApi.centre, () => ({
    nickname: '周启航',
    total_bonus: 0,
    settled_bonus: 0,
    unsettled_bonus: 0,
    ...progress,
  }))
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  if (shown) expect(app.text).toContain(shown)
  else expect(app.text).not.toContain('达标进度')
})

it('lists as agents only whom the programme has made one', async () => {
  const app = await openApp(`${folder}/myClient`, { as: 'promoter' })
  expect(app.text).toContain('推荐人：周启航')
  expect(app.text).toContain('早睡早起')
  await app.open(`${folder}/agentList`)
  expect(app.text).toContain('阿树')
  expect(app.text).not.toContain('早睡早起')
})
