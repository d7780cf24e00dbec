import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { ClerkKind, clinicClerkApi, type ClerkLogRow } from './api'
import { clerkItem } from './clerkItem'

const desk = '/customDesigns/Zentaro/Store/writeoff/index'

async function typeCode(code: string) {
  const app = await openApp(`${desk}?type=zentaro`, { as: 'shopper', staff: 'zentaro' })
  await app.type('请输入核销码', code)
  await app.tap('提交核销码')
  return app
}

it('writes an examination off once, and leaves its patient nothing to cancel', async () => {
  const app = await typeCode('19000008')
  expect(app.text).toMatch(/用户昵称 林小满 .*身份证号 320\*+4321 门诊时间 2027年01月02日 上午 周六/)
  await app.doubleTap('确认核销')
  expect([app.has('核销成功'), app.has('确认核销')]).toEqual([true, false])
  expect(app.mall.callsOf(clinicClerkApi.writeOff)).toHaveLength(1)
  await app.back()
  await app.tap('核销记录')
  await app.tap('检查预约')
  expect(app.text).toMatch(/核销人 周启航 核销时间 2027-01-01/)
  expect(app.has('确认核销')).toBe(false)
  await app.open('/customDesigns/Zentaro/Outpatient/reserve/detail', { reservation_id: 8 })
  expect(['已就诊', '出示二维码', '取消预约'].map((words) => app.has(words))).toEqual([true, false, false])
})

it('hands out what was ordered', async () => {
  const app = await typeCode('30009521')
  expect(app.text).toMatch(/提货码 30009521 .*下单门店 安和门诊/)
  await app.tap('确认核销')
  expect([app.has('核销成功'), app.has('确认核销')]).toEqual([true, false])
})

it('says why a code leads to nothing, and offers nothing for a cancelled examination', async () => {
  const app = await typeCode('123')
  expect(app.text).toMatch(/没有找到该核销码 可能原因：扫码账号错误、可能扫的其他商家的码/)
  await app.open('/customDesigns/Zentaro/Outpatient/reserve/detail', { reservation_id: 8 })
  await app.tap('取消预约')
  await app.tap('确定')
  await app.open('/customDesigns/Zentaro/Store/writeoff/detail', { clerk_code: '19000008' })
  expect([app.has('林小满'), app.has('预约已取消'), app.has('确认核销')]).toEqual([true, true, false])
})

it.each([
  ['admin', clinicClerkApi.getStoreClerkLog],
  ['zentaro', clinicClerkApi.getZentaroStoreClerkLog],
  ['', clinicClerkApi.getClerkLog],
])('opens the log of "%s"', async (type, log) => {
  const app = await openApp(desk, { as: 'shopper', staff: 'zentaro' })
  await app.open(desk, { type, tabIndex: 1 })
  expect(app.mall.callsOf(log)).toHaveLength(1)
})

it('says of a card in the log what its row says', async () => {
  const app = await openApp(`${desk}?type=admin&tabIndex=1`, { as: 'shopper', staff: 'zentaro' })
  await app.tap('颈肩理疗次卡')
  expect(app.text).toMatch(/颈肩理疗次卡 .*本次核销2次，剩6次可用.* 结算金额： ?￥88.00/)
  expect(app.text).not.toMatch(/就诊人|门诊时间/)
})

const row = (type: number, extra: ClerkLogRow['extra']) =>
  clerkItem({ id: 1, type, type_text: '', mall_logo: '', mall_name: '', nickname: '', created_at: '', extra })

it('counts one use of a card unless told otherwise', () => {
  expect(row(ClerkKind.card, {}).goods?.[0]).toMatchObject({ note: '本次核销1次，剩0次可用', num: 1 })
})

it.each([
  [ClerkKind.service, 1, '结算金额：'],
  [ClerkKind.service, 2, '服务收入：'],
  [ClerkKind.card, undefined, '服务收入：'],
  [ClerkKind.reservation, 1, undefined],
])('names the income of kind %i in model %s "%s"', (type, reservation_model, label) => {
  const labels = Object.keys(row(type, { reservation_model }).lines ?? {})
  expect(labels.find((one) => /金额|收入/.test(one))).toBe(label)
})
