import { expect, it } from 'vitest'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { rewardAllocateApi } from './api'
import { arrivalOf, typedPoints } from './conversion'

const index = '/customAddons4/RewardAllocate/index'
const { convert, credits } = rewardAllocateApi

async function askToConvert(points: string) {
  const app = await openApp(index, { as: 'shopper' })
  await app.tap('贡献值转换')
  await app.type('请输入转换数量', points)
  await app.tap('确认转换')
  return app
}

it('converts points once, after a question, and shows what they have brought', async () => {
  const app = await askToConvert('10')
  expect(app.text).not.toContain('可转换数量')
  expect(app.text).toContain('贡献值转出后不可恢复，是否确认转化？')
  const { contribution } = await credits({ settlement_status: 1 })
  await app.doubleTap('确认转换')
  expect(app.mall.callsOf(convert).map(({ query }) => query)).toEqual([{ amount: 10 }])
  expect(app.text).toContain('转换成功')
  expect(app.text).toContain(`贡献值 ${(Number(contribution) - 10).toFixed(2)} 贡献值价值`)
  await app.tap('转换记录')
  expect(app.text).toMatch(/支出 10.00 到账9.60收入\+24积分 转换时贡献值价值 12.00/)
})

it('converts nothing before the mall has told how much there is', async () => {
  const mall = new Mall()
  const answerAll = mall.hold(credits)
  const app = await openApp(index, { as: 'shopper', mall })
  await app.tap('贡献值转换')
  expect(app.has('取消转换')).toBe(false)
  answerAll()
  await app.settle()
  await app.tap('贡献值转换')
  expect(app.has('取消转换')).toBe(true)
})

it.each(['', '0'])('asks for a number when "%s" is to be converted', async (points) => {
  const app = await askToConvert(points)
  expect(app.text).toContain('请输入转换数量')
  expect(app.has('取消转换')).toBe(true)
  expect(app.text).not.toContain('操作确认')
})

it('puts more than there is down to what there is', async () => {
  const app = await openApp(index, { as: 'shopper' })
  const { contribution } = await credits({ settlement_status: 1 })
  await app.tap('贡献值转换')
  await app.type('请输入转换数量', '999999')
  expect(app.text).toContain('转换数量不能超过可转换数量')
  expect(app.find('请输入转换数量')).toHaveProperty('value', contribution)
})

it('lets a success be read before it tells that the list can’t be loaded', async () => {
  const app = await askToConvert('10')
  app.mall.lose(credits)
  await app.tap('确认转换')
  expect(app.has('转换成功')).toBe(true)
  await app.wait(2000)
  expect(app.has('网络不给力，请稍后重试')).toBe(true)
})

it('shows what is left, and asks to look there, when no reply comes', async () => {
  const app = await askToConvert('10')
  app.mall.loseReply(convert)
  await app.tap('确认转换')
  expect(app.text).toContain('操作可能已经成功')
  expect(app.mall.callsOf(credits)).toHaveLength(2)
})

it.each([
  ['1.2.34', '1.23'],
  ['-5', '5'],
  ['3.', '3.'],
])('takes %s for %s', (text, points) => {
  expect(typedPoints(text)).toBe(points)
})

it.each([
  [{ arrival_info: '已到账', income_amount: 3 }, '已到账'],
  [{ income_amount: '3', points_amount: 2 }, '到账3收入+2积分'],
  [{ income_amount: '0.00', points_amount: 0 }, ''],
])('tells of %j "%s"', (conversion, words) => {
  expect(arrivalOf(conversion)).toBe(words)
})
