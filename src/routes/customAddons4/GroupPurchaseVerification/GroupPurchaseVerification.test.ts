import { Capacitor } from '@capacitor/core'
import { CapacitorBarcodeScanner } from '@capacitor/barcode-scanner'
import { expect, it, vi } from 'vitest'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { groupPurchaseVerificationApi } from './api'

const [home, page] = ['/pages/user/index', '/customAddons4/GroupPurchaseVerification/index']
const { signReceive, checkPermission } = groupPurchaseVerificationApi

async function scan(code: string, mall = new Mall(() => Date.now())) {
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

it('says why somebody may not write off, and goes back', async () => {
  const app = await openApp(home, { as: 'newcomer' })
  await app.open(page)
  expect(app.text).toContain('暂无核销权限')
  await app.tap('确定')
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
