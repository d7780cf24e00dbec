import { beforeEach, describe, expect, it, vi } from 'vitest'
import { Mall } from '@mall/index'
import { moxibustionDevices } from '@mall/stock/people/moxibustionDevices'
import { demoPeople } from '@mall/stock/people/people'
import { openApp, type OpenApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { changeLocale } from '@/utils/values/i18n'
import { moxibustionApi } from './api'
import { deviceNumber, isExpired } from './devices'
import { calculateCRC16, Command, frameText, moxibustionFrame, parseResponse } from './frame'

const home = '/customAddons2/Moxibustion/index'

beforeEach(() => changeLocale('zh-CN'))

it.each([
  [Command.ignition, 1, '0x5a,0x5c,0x03,0x80,0x00,0x01,0x80,0x1c'],
  [Command.ignition, 0, '0x5a,0x5c,0x03,0x80,0x00,0x00,0x40,0xdd'],
  [Command.gear, 3, '0x5a,0x5c,0x03,0x81,0x00,0x03,0x81,0xcc'],
  [Command.voice, 0, '0x5a,0x5c,0x03,0x83,0x00,0x00,0x40,0x2d'],
  [Command.rotation, 0, '0x5a,0x5c,0x03,0x82,0x00,0x00,0x80,0x7c'],
])('tells the device %i %i by %s', (code, value, text) => {
  expect(frameText(moxibustionFrame(code, value))).toBe(text)
})

const signed = (...bytes: number[]) => {
  const check = calculateCRC16(bytes)
  return [...bytes, check >> 8, check & 0xff]
}
it.each([
  [signed(0x5a, 0x5b, 3, 0x81, 0, 5), undefined],
  [signed(0x5a, 0x5c, 3, 0x81, 0, 5), 'invalid'],
  [[...signed(0x5a, 0x5b, 3, 0x81, 0, 5).slice(0, -1), 0], 'crcError'],
  [signed(0x5a, 0x5b, 3, 0x84, 0, 5), 'unknown'],
])('reads the reply %j as %s', (reply, fault) => {
  expect(calculateCRC16([...'123456789'].map((digit) => digit.charCodeAt(0)))).toBe(0x4b37)
  expect(parseResponse(reply)?.type).toBe(fault)
})

it('knows devices by name and service, and when they expire', () => {
  const found = { deviceId: '', name: 'moxibustion_01' }
  const advertisServiceUUIDs = ['0000FFF0-0000-1000-8000-00805F9B34FB']
  expect(deviceNumber({ ...found, advertisServiceUUIDs })).toBe('moxibustion_01-5F9B34FB')
  expect(deviceNumber({ ...found, advertisServiceUUIDs: [] })).toBe('moxibustion_01')
  const now = Math.floor(Date.now() / 1000)
  expect([now - 1, now + 60, 0, undefined].map((end_time) => isExpired({ end_time }))).toEqual([
    true,
    false,
    false,
    false,
  ])
})

/** What the mall has logged of a device, the latest last. */
const toldTo = ({ mall }: OpenApp, id: number) =>
  mall
    .callsOf(moxibustionApi.setCommandData)
    .filter(({ query }) => Number(query.device_id) === id)
    .map(({ query }) => String(query.command_data).split(',').slice(3, 6).join(' '))

const greeting = ['0x81 0x00 0x03', '0x80 0x00 0x00', '0x83 0x00 0x00', '0x82 0x00 0x00']

const isOn = (app: OpenApp, name: string) => app.find(name, 1).getAttribute('aria-checked') === 'true'

async function search(app: OpenApp) {
  await app.tap('搜索设备')
  await app.wait(9000)
}
/** Until all frames are sent. */
async function choose(app: OpenApp, name: string) {
  await app.tap(name)
  await app.wait(6000)
}
async function openHome(mall = new Mall()) {
  const app = await openApp(home, { as: 'shopper', mall })
  await search(app)
  return app
}
async function operate(app: OpenApp, words: string) {
  await app.tap('演示设备')
  await app.tap(words)
}

it('logs each command under the device that got it, and puts out what it links again', async () => {
  const app = await openHome()
  await choose(app, 'moxibustion_01')
  expect(toldTo(app, 1)).toEqual(greeting)
  await app.tap('点火控制', 1)
  await app.tap('5')
  await app.wait(100)
  expect(app.text).toContain('当前档位：5档')

  await app.tap('moxibustion_03')
  expect(app.text).toContain('您的手机将断开与“moxibustion_01”的连接')
  await choose(app, '确认')
  // It refuses to go out at first.
  await app.tap('确认')
  await app.tap('点火控制', 1)
  await app.wait(100)
  await app.tap('点火控制', 1)
  await app.wait(100)
  expect(toldTo(app, 1)).toEqual([...greeting, '0x80 0x00 0x01', '0x81 0x00 0x05', '0x80 0x00 0x00'])
  expect(toldTo(app, 3)).toEqual([greeting[0], '0x80 0x00 0x00', '0x80 0x00 0x01'])
  await app.tap('操作记录')
  expect(app.text).toMatch(/设备名称：moxibustion_03 开启点火 .*关闭点火 .*调至3档/)

  await app.back()
  await search(app)
  await choose(app, 'moxibustion_01')
  expect(isOn(app, '点火控制')).toBe(false)
  expect(toldTo(app, 1).slice(-4)).toEqual(greeting)
})

it('leaves on what people switch on right after the device is linked', async () => {
  const app = await openHome()
  await app.tap('moxibustion_01')
  await app.wait(500)
  await app.tap('点火控制', 1)
  await app.wait(1500)
  await app.tap('旋转控制', 1)
  await app.wait(6000)
  expect(['点火控制', '语音控制', '旋转控制'].map((name) => isOn(app, name))).toEqual([true, false, true])
  expect(toldTo(app, 1)).toEqual([greeting[0], '0x80 0x00 0x01', '0x82 0x00 0x01', '0x83 0x00 0x00'])
})

it('tells nobody to try again what the device has done, though the mall hasn’t heard of it', async () => {
  const app = await openHome()
  await choose(app, 'moxibustion_01')
  app.mall.lose(moxibustionApi.setCommandData)
  await app.tap('点火控制', 1)
  expect([isOn(app, '点火控制'), app.text]).toEqual([true, expect.not.stringContaining('重试')])
})

it('lets people put out an expired device that has burned on', async () => {
  const mall = new Mall()
  mall.of(moxibustionDevices).push({
    id: 3,
    userId: demoPeople.shopper.user_id,
    device_num: 'moxibustion_03-5F9B34FB',
    end_time: 1,
    commands: [],
  })
  const app = await openHome(mall)
  await choose(app, 'moxibustion_03')
  expect(app.text).toContain('您的设备已到期')
  expect(app.text).toContain('点火未能关闭')
  expect(toldTo(app, 3)).toEqual([])
  await app.tap('确认')
  await app.tap('确认')
  expect(isOn(app, '点火控制')).toBe(true)
  await app.tap('点火控制', 1)
  await app.wait(100)
  expect(toldTo(app, 3)).toEqual(['0x80 0x00 0x00'])
  await app.tap('点火控制', 1)
  expect(isOn(app, '点火控制')).toBe(false)
})

describe('a device out of reach', () => {
  it('can be linked again once it is back', async () => {
    const app = await openHome()
    await choose(app, 'moxibustion_01')
    await operate(app, '关掉 moxibustion_01')
    expect(app.has('已连接')).toBe(false)
    await app.tap('点火控制', 1)
    expect(app.text).toContain('您还没有连接设备')
    await app.tap('确认')
    expect(isOn(app, '点火控制')).toBe(false)

    await choose(app, 'moxibustion_01')
    expect(app.mall.callsOf(moxibustionApi.connectDevice)).toHaveLength(1)
    await operate(app, '打开 moxibustion_01')
    await choose(app, 'moxibustion_01')
    expect(app.has('已连接')).toBe(true)
  })

  it('may burn on, which is told', async () => {
    const app = await openHome()
    await choose(app, 'moxibustion_01')
    await app.tap('点火控制', 1)
    await app.wait(100)
    await operate(app, '关掉 moxibustion_01')
    expect(app.text).toContain('艾草可能仍在燃烧')
  })

  it('is told with the code of the failure', async () => {
    const app = await openHome()
    await choose(app, 'moxibustion_01')
    await operate(app, '关掉 moxibustion_01')
    await app.tap('moxibustion_01')
    await app.wait(3500)
    expect(app.text).toContain('错误码：10008')
  })
})

describe('a burning device', () => {
  async function openBurning() {
    const app = await openHome()
    await choose(app, 'moxibustion_01')
    await app.tap('点火控制', 1)
    await app.wait(200)
    return app
  }
  /** What the device itself shows. */
  async function isBurning(app: OpenApp) {
    await app.tap('演示设备')
    const isLit = app.text.includes('点火中')
    await app.tap('取消')
    return isLit
  }

  it('goes out before the page is left or another search ends its link', async () => {
    const app = await openBurning()
    expect(await isBurning(app)).toBe(true)
    await app.open('/pages/user/index')
    await app.wait(200)
    expect(toldTo(app, 1).at(-1)).toBe('0x80 0x00 0x00')

    await app.open(home)
    await search(app)
    await choose(app, 'moxibustion_01')
    await app.tap('点火控制', 1)
    await app.wait(200)
    const before = toldTo(app, 1).length
    await search(app)
    expect(toldTo(app, 1).slice(before)).toEqual(['0x80 0x00 0x00'])
    expect(app.text).not.toContain('艾草可能仍在燃烧')
  })

  it('goes out before a search on a page over its own ends its link', async () => {
    const app = await openBurning()
    await app.open(home)
    await search(app)
    expect(toldTo(app, 1).at(-1)).toBe('0x80 0x00 0x00')
    expect(app.text).not.toContain('艾草可能仍在燃烧')
    await app.back()
    expect(app.has('已连接')).toBe(false)
  })

  it('is told twice to go out before it is left, where it refuses at first', async () => {
    const app = await openHome()
    await app.tap('moxibustion_03')
    await app.wait(700)
    await app.open('/pages/user/index')
    await app.wait(300)
    expect(app.text).not.toContain('艾草可能仍在燃烧')
  })

  it('is told of when its link drops while it is being put out', async () => {
    const app = await openBurning()
    await app.tap('演示设备')
    app.find('点火控制', 1).click()
    await app.tap('关掉 moxibustion_01')
    expect(app.text).toContain('艾草可能仍在燃烧')
  })

  it.each(['refuse', 'lose'] as const)(
    'goes out once it is linked, whatever the mall says: %s',
    async (how) => {
      const app = await openBurning()
      await operate(app, '关掉 moxibustion_01')
      await app.tap('确认')
      await operate(app, '打开 moxibustion_01')
      if (how === 'lose') app.mall.lose(moxibustionApi.connectDevice)
      else app.mall.refuseNext(moxibustionApi.connectDevice, '设备已被他人绑定')
      await app.tap('moxibustion_01')
      await app.wait(600)
      expect(await isBurning(app)).toBe(true)
      await app.wait(3000)
      expect(await isBurning(app)).toBe(false)
    },
  )

  it('leaves no words behind when another search begins at once', async () => {
    const app = await openHome()
    await app.tap('moxibustion_01')
    await app.wait(700)
    await search(app)
    expect(app.text).not.toContain('点火未能关闭')
  })
})

it('logs nothing under the former device when the mall refuses the next one', async () => {
  const app = await openHome()
  await choose(app, 'moxibustion_01')
  app.mall.refuseNext(moxibustionApi.connectDevice, '设备已被他人绑定')
  await app.tap('moxibustion_03')
  await choose(app, '确认')
  // It burns on at first.
  await app.tap('确认')
  await app.tap('点火控制', 1)
  await app.wait(100)
  expect(toldTo(app, 1)).toEqual(greeting)
  expect(toldTo(app, 0)).toEqual(['0x80 0x00 0x00'])
  await app.tap('操作记录')
  expect(app.text).toContain('请先连接设备')

  await choose(app, 'moxibustion_03')
  expect(toldTo(app, 3)[0]).toBe(greeting[0])
})

it('sets the gear only of a burning device, from 1 to 6', async () => {
  const app = await openHome()
  await choose(app, 'moxibustion_02')
  await app.tap('确认')
  await app.tap('4')
  expect(app.text).toContain('请先开启点火')
  await app.tap('moxibustion_01')
  await choose(app, '确认')
  await app.tap('点火控制', 1)
  await app.tap('6')
  await app.wait(100)
  await app.tap('+')
  expect(app.text).toContain('档位只能在1-6之间')
  expect(app.text).toContain('当前档位：6档')
})

it('asks for Bluetooth before it searches, and leaves without it', async () => {
  const app = await openHome()
  await operate(app, '关闭手机蓝牙')
  await app.tap('搜索设备')
  await app.wait(1200)
  expect(app.text).toContain('您的蓝牙未开启')
  await operate(app, '打开手机蓝牙')
  await app.tap('确认')
  await app.wait(9000)
  expect(app.has('moxibustion_01')).toBe(true)
  await operate(app, '关闭手机蓝牙')
  await app.tap('搜索设备')
  await app.wait(1200)
  await app.tap('取消')
  expect(app.route).not.toBe(home)
})

it('sends people to the mini program where a browser gives no Bluetooth', async () => {
  vi.stubGlobal('__IS_DEMO__', false)
  const app = await openApp(home, { as: 'shopper' })
  expect(app.text).toContain('请在微信小程序中打开')
  vi.unstubAllGlobals()
})

it('speaks English throughout, and lets contacts be copied', async () => {
  const app = await openHome()
  await app.tap('en')
  expect(document.title).toBe('operating floor')
  await app.tap('Consult now')
  await app.tap('copy')
  expect([phone.clipboard, app.text]).toEqual(['400-820-0000', expect.stringContaining('Copy successful')])
  await app.open('/customAddons2/Moxibustion/operationList', { deviceId: 1, deviceName: 'moxibustion_01' })
  expect(app.text).toMatch(/Device Name：moxibustion_01 .*Ignition off .*fail/)
})
