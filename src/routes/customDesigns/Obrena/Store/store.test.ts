import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { logIn } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { clerkApi, deviceApi, startRecordApi } from './api'

const folder = '/customDesigns/Obrena/Store'

it.each([
  ['设备扫码', 0],
  ['管理员扫码', 1],
])('starts the device that "%s" has found, in that role', async (entry, standing) => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.tap(entry)
  await app.type('输入二维码或条形码的内容', 'OB-1001')
  await app.tap('确认')
  expect(app.text).toContain('关机')
  await app.tap('启动设备')
  await app.wait(120)
  expect(app.text).toContain('开机成功')
  expect(app.text).toContain('15次')
  expect(app.mall.callsOf(deviceApi.start).map(({ query }) => query)).toEqual([{ code: 'OB-1001', standing }])

  // It runs already.
  await app.tap('启动设备')
  await app.wait(120)
  expect(app.text).toContain('开机失败')
  await app.wait(2100)
  expect(app.text).not.toContain('开机失败')
})

it('offers scans to who has a role', async () => {
  const app = await openApp(`${folder}/index`, { as: 'newcomer' })
  expect(app.has('设备列表')).toBe(true)
  expect(app.text).not.toMatch(/扫码|启动次数/)
})

it('lets guests log in', async () => {
  const app = await openApp(`${folder}/index`)
  await app.tap('请先登录，点击登录')
  await logIn(app, '13800000001')
  await app.wait(1500)
  expect([app.route, app.has('设备扫码')]).toEqual([`${folder}/index`, true])
})

it('reports a start for warranty once, and shows what has become of it', async () => {
  const app = await openApp(`${folder}/startRecord?deviceId=1`, { as: 'shopper' })
  const reportable = () => app.screen.flatMap((part) => [...part.querySelectorAll('footer button')]).length
  expect(reportable()).toBe(2)
  await app.tap('保修')
  await app.tap('确定')
  expect(reportable()).toBe(1)
  app.mall.loseReply(startRecordApi.reportForWarranty)
  await app.tap('保修')
  await app.tap('确定')
  expect(reportable()).toBe(0)
  expect(app.mall.callsOf(startRecordApi.reportForWarranty)).toHaveLength(2)
})

it('makes members clerks, and removes several at once', async () => {
  const app = await openApp(`${folder}/clerkList`, { as: 'shopper' })
  await app.tap('删除')
  expect(app.text).toContain('请至少添加一条数据')

  await app.tap('选择会员')
  // Who is a clerk already can't be chosen.
  await app.tap('南风知意')
  await app.tap('早睡早起')
  await app.tap('确认选择')
  expect(app.mall.callsOf(clerkApi.choose).map(({ query }) => query)).toEqual([{ clerkId: [205] }])

  await app.tap('早睡早起')
  await app.tap('阿树')
  await app.tap('删除')
  await app.tap('确定')
  expect(app.mall.callsOf(clerkApi.remove).map(({ query }) => query)).toEqual([{ clerkId: [203, 205] }])
  expect(app.has('阿树')).toBe(false)
  expect(app.has('南风知意')).toBe(true)
})

it('keeps who is ticked while the list of clerks is loaded anew', async () => {
  const app = await openApp(`${folder}/clerkList`, { as: 'shopper' })
  await app.open(`${folder}/vipList`)
  const release = app.mall.hold(clerkApi.clerks)
  await app.back()
  const [first] = (await clerkApi.clerks({ page: 1, limit: 10, keyword: '' })).list ?? []
  await app.tap(first?.nickname ?? '')
  release()
  await app.settle()
  await app.tap('删除')
  expect(app.has('是否确认删除？')).toBe(true)
})

it('keeps who is ticked on later pages when the choice is refused', async () => {
  answer(clerkApi.members, ({ page }) => ({
    list: [{ id: Number(page), nickname: `会员${page}` }],
    page_count: 2,
  }))
  const app = await openApp(`${folder}/vipList`, { as: 'shopper' })
  await app.reachBottom()
  await app.tap('会员1')
  await app.tap('会员2')
  app.mall.refuseNext(clerkApi.choose, '请稍后再试')
  await app.tap('确认选择')
  await app.tap('确认选择')
  const sent = { clerkId: [1, 2] }
  expect(app.mall.callsOf(clerkApi.choose).map(({ query }) => query)).toEqual([sent, sent])
})
