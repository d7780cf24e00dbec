import { expect, it } from 'vitest'
import { clerkApi } from '@/modules/writeOff/api'
import { openApp } from '@tests/kit'

it('writes a scanned code off only after a question, and counts it', async () => {
  const app = await openApp('/plugins3/WWriteOff/index', { as: 'shopper' })
  const scan = async () => {
    await app.tap('扫码核销')
    await app.type('输入二维码或条形码的内容', '21000010')
    await app.tap('确认')
    expect(app.text).toContain('确认核销!')
  }
  await scan()
  await app.tap('取消')
  expect(app.mall.callsOf(clerkApi.writeOff)).toEqual([])
  expect(app.text).toContain('今日次数：0')
  await scan()
  await app.tap('确定')
  expect(app.text).toContain('核销成功')
  expect(app.text).toContain('今日次数：1')
})

it('says what a code stands for without writing it off', async () => {
  const app = await openApp('/plugins3/WWriteOff/check_code', { as: 'shopper' })
  await app.type('请输入核销码', '21000010')
  await app.tap('提交核销码')
  expect(app.text).toContain('提货码 21000010')
  await app.type('请输入核销码', '99')
  await app.tap('提交核销码')
  expect(app.text).toContain('没有找到待自提的订单')
  expect(app.text).not.toContain('提货码')
  expect(app.mall.callsOf(clerkApi.writeOff)).toEqual([])
})
