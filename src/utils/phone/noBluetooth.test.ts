import { Capacitor } from '@capacitor/core'
import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'

const [initialize, isLocationEnabled] = vi.hoisted(() => [
  vi.fn<() => Promise<void>>(),
  vi.fn<() => Promise<boolean>>(),
])
vi.mock('@/platform/demoDevices/radio', async (original) => {
  const radio = await original<typeof import('@/platform/demoDevices/radio')>()
  return { ...radio, demoRadio: { ...radio.demoRadio, initialize, isLocationEnabled } }
})

it.each([
  ['/customAddons3/HealthTraining/myDevice', 'Permission denied.', '请在手机设置中允许本应用使用蓝牙'],
  [
    '/customAddons3/HealthTraining/connectDevice',
    'BLE permission denied',
    '请在手机设置中允许本应用使用蓝牙',
  ],
  ['/plugins3/BodyFatScale/device/add', 'BLE is not supported.', '您的手机不支持蓝牙设备'],
  ['/plugins3/BodyFatScale/device/add', '', '浏览器无法使用蓝牙，请在 App 中打开'],
])('says on %s why there is no Bluetooth: "%s"', async (route, refusal, words) => {
  if (refusal) initialize.mockRejectedValue(new Error(refusal))
  else vi.stubGlobal('__IS_DEMO__', false)
  const app = await openApp(route, { as: 'shopper' })
  vi.unstubAllGlobals()
  expect(app.text).toContain(words)
})

it.each([
  ['Android 11; Pixel 4', 'Permission denied.', true, '打开位置信息'],
  ['Android 12; Pixel 6', 'Permission denied.', true, '允许本应用使用蓝牙'],
  ['Android 8.1.0; Pixel', '', false, '打开位置信息'],
  ['Android 10; K', '', false, '正在搜索体脂秤'],
])('on %s, refused "%s" and with the location on: %s, says %s', async (system, refusal, isOn, words) => {
  vi.spyOn(Capacitor, 'getPlatform').mockReturnValue('android')
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(`Mozilla/5.0 (Linux; ${system}) Chrome/120`)
  isLocationEnabled.mockResolvedValue(isOn)
  if (refusal) initialize.mockRejectedValue(new Error(refusal))
  else initialize.mockResolvedValue()
  const app = await openApp('/plugins3/BodyFatScale/device/add', { as: 'shopper' })
  expect(app.text).toContain(words)
  expect(initialize).toHaveBeenLastCalledWith({ androidNeverForLocation: true })
})
