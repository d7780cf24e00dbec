import { defineComponent } from 'vue'
import { expect, it, vi } from 'vitest'
import { openApp, type OpenApp } from '@tests/kit'
import { BluetoothError, BluetoothFault } from '@/platform/bluetooth'
import { demoRadio } from '@/platform/demoDevices/radio'
import { trainingApi } from './api'
import { useTrainerReadings } from './bluetoothListener'
import { boundTrainer } from './boundTrainer'
import { DP_ID, frameValue, parseHealthTrainingFrame } from './frame'

const folder = '/customAddons3/HealthTraining'
const uuid = (short: string) => `0000${short}-0000-1000-8000-00805F9B34FB`

async function operate(app: OpenApp, words: string) {
  await app.tap('演示设备')
  await app.tap(words)
}

async function pair(name: string, options: Parameters<typeof openApp>[1] = {}) {
  const app = await openApp(`${folder}/connectDevice`, { as: 'shopper', ...options })
  await app.tap('连接蓝牙设备')
  await app.wait(2000)
  await app.tap(name)
  await app.wait(3000)
  return app
}

const frame = [0x55, 0xaa, 0, 2, 2, 0, 1, 0x5a, 0x5e]

it.each([
  ['a whole frame', frame, 0x5a],
  ['one with more behind it', [...frame, 1, 2], 0x5a],
  ['a wrong sum', [...frame.slice(0, -1), 0x5f], undefined],
  ['its beginning alone', frame.slice(0, 7), undefined],
  ['another head', [0x55, 0xab, ...frame.slice(2)], undefined],
  ['a number of two bytes', [0x55, 0xaa, 0, 4, 2, 0, 2, 12, 128, 0x93], 3200],
  ['what is no number', [0x55, 0xaa, 0, 4, 0, 0, 2, 12, 128, 0x91], undefined],
])('reads %s', (_, bytes, value) => {
  const read = parseHealthTrainingFrame(bytes)
  expect(read && frameValue(read)).toBe(value)
})

it('searches as soon as the phone’s settings allow Bluetooth', async () => {
  vi.spyOn(demoRadio, 'isEnabled').mockResolvedValueOnce(false)
  const app = await openApp(`${folder}/connectDevice`, { as: 'shopper' })
  expect(app.text).toContain('请打开手机蓝牙')
  document.dispatchEvent(new Event('visibilitychange'))
  await app.settle()
  await app.tap('连接蓝牙设备')
  expect(app.has('正在搜索设备')).toBe(true)
})

it('tells why no trainer is found on a phone that doesn’t know its place', async () => {
  const fault = new BluetoothError(BluetoothFault.unlocated, 'location is off')
  vi.spyOn(demoRadio, 'requestLEScan').mockRejectedValueOnce(fault)
  const app = await openApp(`${folder}/connectDevice`, { as: 'shopper' })
  await app.tap('连接蓝牙设备')
  expect(app.text).toContain('请在手机设置中打开位置信息')
})

it('binds the phone to a trainer, and forgets where it was once it has gone', async () => {
  const app = await pair('呼吸训练仪 A1')
  expect(app.route).toBe(`${folder}/index`)
  expect(app.has('已连接')).toBe(true)
  expect(boundTrainer.get()).toEqual({
    deviceId: 'C0:5A:1E:00:00:01',
    name: '呼吸训练仪 A1',
    serviceId: uuid('AE3A'),
    notifyCharId: uuid('AE3D'),
    writeCharId: uuid('AE3B'),
  })
  expect(app.mall.callsOf(trainingApi.saveDevice)).toHaveLength(1)

  await operate(app, '关掉 呼吸训练仪 A1')
  expect(app.has('未连接')).toBe(true)
  await app.tap('首页')
  expect(Object.values(boundTrainer.get()).filter(Boolean)).toEqual(['呼吸训练仪 A1'])
  await app.tap('未连接')
  expect(app.route).toBe(`${folder}/connectDevice`)
})

it('finds where a trainer without a service of its own tells its readings', async () => {
  await pair('Breath Trainer B2')
  expect(boundTrainer.get()).toMatchObject({ serviceId: uuid('FFE5'), notifyCharId: uuid('FFE4') })
})

it('looks again for what the phone has lost of a linked trainer', async () => {
  const app = await pair('呼吸训练仪 A1')
  boundTrainer.forget('notifyCharId')
  await app.tap('首页')
  expect(boundTrainer.get().notifyCharId).toBe(uuid('AE3C'))
})

it('links a known trainer again, and searches when it is out of reach', async () => {
  const app = await pair('呼吸训练仪 A1')
  await operate(app, '关掉 呼吸训练仪 A1')
  await operate(app, '打开 呼吸训练仪 A1')
  await app.open(`${folder}/connectDevice`)
  await app.wait(2000)
  expect([app.route, app.has('断开连接')]).toEqual([`${folder}/connectDevice`, true])
  await app.tap('断开连接')
  await app.wait(100)
  expect(Object.values(boundTrainer.get()).filter(Boolean)).toEqual([])

  await app.back()
  boundTrainer.set({ deviceId: 'C0:5A:1E:00:00:09', name: '旧训练仪' })
  await app.open(`${folder}/connectDevice`)
  await app.wait(4000)
  expect(app.has('正在搜索设备')).toBe(true)
  expect(app.has('呼吸训练仪 A1')).toBe(true)
  await app.wait(10_000)
  expect(app.has('连接蓝牙设备')).toBe(true)
})

it('changes to another trainer, and sets the former free', async () => {
  const app = await pair('呼吸训练仪 A1')
  await app.tap('已连接')
  await app.wait(2000)
  await app.tap('Breath Trainer B2')
  await app.wait(4000)
  expect(boundTrainer.get().name).toBe('Breath Trainer B2')
  await app.back()
  await app.tap('已连接')
  await app.wait(2000)
  expect(app.has('呼吸训练仪 A1')).toBe(true)
  expect(app.mall.callsOf(trainingApi.saveDevice)).toHaveLength(1)
})

it('tells readings to the page in front only, also when it is come back to', async () => {
  const heard: string[] = []
  const listening = (name: string) => ({
    default: defineComponent({
      setup() {
        useTrainerReadings((point, value) => {
          if (point === DP_ID.LUNG_TRAINING && value) heard.push(`${name} ${value}`)
        })
        return () => name
      },
    }),
  })
  const app = await pair('呼吸训练仪 A1', {
    pages: {
      '/customAddons3/HealthTraining/below': async () => listening('below'),
      '/customAddons3/HealthTraining/above': async () => listening('above'),
    },
  })
  await app.open('/customAddons3/HealthTraining/below')
  await app.open('/customAddons3/HealthTraining/above')
  await operate(app, '肺活量吹气')
  await app.back()
  await operate(app, '肺活量深吹')
  expect(heard).toEqual(['above 3200', 'below 4100'])
})

it('asks newcomers for their profile before any search', async () => {
  const app = await openApp(`${folder}/connectDevice`, { as: 'newcomer' })
  expect(app.route).toBe(`${folder}/profileInfo`)
  await app.back()
  expect(app.route).toBe(`${folder}/connectDevice`)
  await app.tap('去完善')
  expect(app.route).toBe(`${folder}/profileInfo`)
})

it('asks again who trains when no reply came, and troubles nobody who has gone on without a trainer', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  boundTrainer.set({ deviceId: 'C0:5A:1E:00:00:09' })
  app.mall.lose(trainingApi.user)
  await app.open(`${folder}/connectDevice`)
  await app.tap('重新加载')
  expect(app.has('正在连接设备')).toBe(true)
  await app.tap('跳过')
  await app.wait(4000)
  expect([app.route, app.has('重连失败，正在搜索新设备...')]).toEqual([`${folder}/index`, false])
})
