import { Capacitor } from '@capacitor/core'
import { CapacitorBarcodeScanner } from '@capacitor/barcode-scanner'
import { expect, it, vi } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { groupPurchaseVerificationApi } from './api'

const [home, page] = ['/pages/user/index', '/customAddons4/GroupPurchaseVerification/index']
const { signReceive, checkPermission, getSignList } = groupPurchaseVerificationApi

async function scan(code: string, mall = new Mall()) {
  const app = await openApp(home, { as: 'shopper', mall })
  await app.open(page)
  await app.type('输入二维码或条形码的内容', code)
  await app.tap('确认')
  return app
}

it('writes one order off and goes back', async () => {
  const app = await scan('TG202701010018')
  expect(app.text).toContain('核销成功')
  await app.tap('确定')
  expect(app.route).toBe(home)
  expect(app.mall.callsOf(signReceive).map(({ query }) => query)).toEqual([{ order_no: 'TG202701010018' }])
  const again = await scan('TG202701010018', app.mall)
  expect(again.text).toContain('该订单已核销')
})

it('keeps the code of a write-off that got no reply, and leads to where its outcome stands', async () => {
  const mall = new Mall()
  mall.loseReply(signReceive)
  const app = await scan('TG202701010018', mall)
  expect(app.text).toContain('核销码 TG202701010018')
  await app.tap('查看核销记录')
  expect(app.has('订单编号：TG202701010018')).toBe(true)
  await app.back()
  await app.tap('重新核销')
  expect(app.text).toContain('该订单已核销')
})

it('says why somebody may not write off, and goes back', async () => {
  const app = await openApp(home, { as: 'newcomer' })
  await app.open(page)
  expect(app.text).toContain('暂无核销权限')
  await app.tap('确定')
  expect(app.route).toBe(home)
})

it('lets whoever closes the login go back', async () => {
  const app = await openApp(home)
  await app.open(page)
  expect(app.route).toBe('/pages/public/login')
  await app.back()
  expect(app.route).toBe(page)
  await app.back()
  expect(app.route).toBe(home)
})

it('goes back by itself after a cancelled scan', async () => {
  const app = await openApp(home, { as: 'shopper' })
  await app.open(page)
  await app.tap('取消')
  expect(app.text).toContain('取消扫码')
  await app.wait(1000)
  expect(app.route).toBe(home)
  expect(app.mall.callsOf(checkPermission)).toHaveLength(1)
})

it('tells a refused camera from a cancelled scan', async () => {
  const app = await openApp(home, { as: 'shopper' })
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  vi.spyOn(CapacitorBarcodeScanner, 'scanBarcode').mockRejectedValue({ code: 'OS-PLUG-BARC-0007' })
  await app.open(page)
  expect(app.text).toContain('未开启授权')
  await app.tap('确定')
  expect(app.route).toBe(home)
})

it('lists what was collected, also where a record lacks its texts', async () => {
  const mall = new Mall()
  answer(getSignList, () => ({ list: [{ goods_list: [{}] }], page_count: 1 }))
  const app = await openApp('/customAddons4/GroupPurchaseVerification/list', { as: 'shopper', mall })
  expect(app.text).toMatch(/订单编号：-- .*已核销 -- 规格：-- x0 .*核销时间 -- 自提点 --/)
  await app.type('搜索订单编号', 'TG15')
  await app.tap('搜索')
  const asked = { page: '1', limit: '10', order_no: '', start_date: '', end_date: '' }
  expect(mall.callsOf(getSignList).map(({ query }) => query)).toEqual([asked, { ...asked, order_no: 'TG15' }])
})
