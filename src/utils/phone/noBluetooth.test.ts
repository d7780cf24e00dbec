import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'

const initialize = vi.hoisted(() => vi.fn<() => Promise<void>>())
vi.mock('@/platform/demoDevices/radio', async (original) => {
  const radio = await original<typeof import('@/platform/demoDevices/radio')>()
  return { ...radio, demoRadio: { ...radio.demoRadio, initialize } }
})

it.each([
  ['/customAddons3/HealthTraining/myDevice', 'Permission denied.', '请在手机设置中允许本应用使用蓝牙'],
  [
    '/customAddons3/HealthTraining/connectDevice',
    'BLE permission denied',
    '请在手机设置中允许本应用使用蓝牙',
  ],
  ['/plugins3/BodyFatScale/device/add', 'BLE is not supported.', '您的手机不支持蓝牙设备'],
  ['/plugins3/BodyFatScale/device/add', '', '浏览器中不能使用蓝牙，请在手机应用中打开'],
])('says on %s why there is no Bluetooth: "%s"', async (route, refusal, words) => {
  if (refusal) initialize.mockRejectedValue(new Error(refusal))
  else vi.stubGlobal('__IS_DEMO__', false)
  const app = await openApp(route, { as: 'shopper' })
  vi.unstubAllGlobals()
  expect(app.text).toContain(words)
})
