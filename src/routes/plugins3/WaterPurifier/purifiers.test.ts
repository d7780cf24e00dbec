import { expect, it } from 'vitest'
import { loadingText } from '@/platform/loading'
import { openApp, type OpenApp } from '@tests/kit'
import { addPicture } from '@tests/phone'
import { purifierApi } from './api'

const folder = '/plugins3/WaterPurifier'
const detail = `${folder}/equipment_detail`

async function activate(app: OpenApp, purifier: string, code: string) {
  await app.open(`${folder}/connect/index`)
  await app.wait(2500)
  await app.tap(purifier)
  await app.type('激活码', code)
  await app.type('设备命名', '茶室净水器')
  await app.tap('区域信息')
  await app.tap('确认')
  await app.type('详细地址', '文三路 1 号')
  await app.tap('激活')
}

it('activates a purifier with a code of its order, and opens it', async () => {
  const app = await openApp(`${folder}/equipment_list`, { as: 'shopper' })
  await activate(app, '未知设备', 'RO-16-1')
  expect(app.route).toBe(detail)
  await app.wait(3000)
  expect(app.has('已连接')).toBe(true)
  await app.wait(2000)
  expect(app.text).toMatch(/PP棉滤芯.*62%.*茶室净水器/)
  await app.back()
  expect([app.route, app.has('茶室净水器')]).toEqual([`${folder}/equipment_list`, true])

  await activate(app, '净水器 R3', 'RO-16-1')
  expect([app.route, app.has('激活码已使用')]).toEqual([`${folder}/activate/index`, true])
})

it.each([
  ['out of reach', { id: 3, deviceId: 'F4:12:FA:00:00:09' }, '连接失败', detail],
  ['not activated', { id: 2, deviceId: 'F4:12:FA:00:00:02' }, '设备数据有问题，设备未激活', undefined],
])('tells when a purifier is %s', async (_, query, notice, route) => {
  const app = await openApp(`${folder}/equipment_list`, { as: 'shopper' })
  await app.open(detail, query)
  await app.wait(2900)
  expect(app.has(notice)).toBe(true)
  await app.wait(500)
  expect(app.route).toBe(route ?? `${folder}/equipment_list`)
  expect(app.has('重新连接')).toBe(route !== undefined)
  // The demo device of a purifier that was linked.
  expect(app.has('演示设备')).toBe(!route)
  expect(app.mall.callsOf(purifierApi.device)).toHaveLength(0)
})

it('links a purifier again that has gone, and ends indicator and link with the page', async () => {
  const app = await openApp(`${folder}/equipment_list`, { as: 'shopper' })
  await app.tap('厨房净水器')
  await app.wait(5000)
  await app.tap('演示设备')
  await app.tap('关掉净水器')
  expect([app.has('连接失败'), app.has('PP棉滤芯')]).toEqual([true, true])
  await app.tap('重新连接')
  expect([loadingText.value, app.has('重新连接')]).toEqual(['连接中', false])
  await app.wait(3000)
  expect(app.has('已连接')).toBe(true)

  // Once linked, and then while it is being linked.
  for (const ms of [2200, 0]) {
    await app.back()
    expect(loadingText.value).toBeUndefined()
    await app.wait(3000)
    await app.tap('演示设备')
    expect([app.has('连接失败'), app.has('关掉净水器')]).toEqual([false, false])
    await app.tap('取消')
    await app.tap('厨房净水器')
    await app.wait(ms)
  }
})

it.each([
  ['once, also when its reply gets lost', '057188886666', 1],
  ['anew when the number to call was wrong', '057188887777', 2],
])('sends a request for after-sales %s', async (_, mobile, times) => {
  const app = await openApp(`${folder}/Sales/index`, { as: 'shopper' })
  await app.open(`${folder}/Sales/apply_sales`, { id: 1 })
  await app.type('请输入姓名', '林小满')
  await app.type('请输入联系电话', '057188886666')
  await app.tap('选择时间')
  await app.tap('下一步')
  await app.tap('确认')
  await app.type('请描述遇到的问题', '水管接口松了')
  await addPicture(app)
  app.mall.loseReply(purifierApi.askAfterSale)
  await app.tap('提交')
  expect(app.text).toContain('可能已经成功，请先查看结果')
  await app.type('联系电话', mobile)
  await app.tap('提交')
  expect(app.mall.callsOf(purifierApi.askAfterSale)).toHaveLength(times)
  expect(app.route).toBe(`${folder}/Sales/my_sales`)
  expect(app.text).toMatch(/水管接口松了 +反馈图 +无系统反馈/)
})

it('puts another purifier in the place of one that is out of order', async () => {
  const app = await openApp(`${folder}/Sales/index?id=2`, { as: 'shopper' })
  await app.tap('更换设备')
  await app.wait(2500)
  expect(app.has('净水器 R2')).toBe(false)
  await app.tap('净水器 R1')
  await app.tap('确定')
  expect(app.has('该设备已在您的设备列表中')).toBe(true)
  await app.tap('净水器 R3')
  await app.tap('确定')
  await app.wait(5000)
  expect(app.text).toMatch(/F4:12:FA:00:00:04.*办公室净水器/)
  await app.back()
  expect(app.text).toContain('F4:12:FA:00:00:04')
})

it('keeps notes on the purifiers of the team', async () => {
  const app = await openApp(`${folder}/team_equipment`, { as: 'shopper' })
  expect(app.text).toContain('11台')
  await app.tap('备注', 1)
  await app.type('请输入备注', '下周回访')
  await app.tap('确认')
  expect(app.text).toMatch(/F4:12:FA:00:01:11.*备注内容： +下周回访/)
})
