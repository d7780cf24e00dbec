import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { chooseFiles, phone } from '@tests/phone'
import { openOtherApp } from './apps'
import { openBrowser } from './browser'
import { copyText } from './clipboard'
import { choosePlace, showPlace } from './map'
import { openMiniProgram } from './miniProgram'
import { payByPhone } from './payment'
import { premissionCheck } from './permission'
import { callPhone } from './phoneCall'
import { choosePictures, previewPictures } from './pictures'
import { scanCode } from './scan'

const openPhone = () => openApp('/nowhere')

it.each([
  ['https://mall.example.com/a?b=1', ['https://mall.example.com/a?b=1']],
  [' http://mall.example.com ', ['http://mall.example.com/']],
  ['javascript:alert(1)', []],
  ['intent://pay#Intent;end', []],
  ['/pages/index/index', []],
])('opens %j outside the app: %j', async (address, opened) => {
  await openPhone()
  openBrowser(address)
  expect(phone.opened).toEqual(opened)
})

it('opens a page beside the app during a tap, in place of it after a reply', async () => {
  const app = await openPhone()
  const link = document.createElement('button')
  link.addEventListener('click', () => openBrowser('https://mall.example.com/now'))
  document.body.append(link)
  link.click()
  await app.settle()
  openBrowser('https://mall.example.com/late')
  expect(vi.mocked(window.open).mock.calls.map(([, target]) => target)).toEqual(['_blank', '_self'])
})

it.each([
  ['支付成功', 'paid'],
  ['取消', 'cancelled'],
  ['没有回应', 'unknown'],
])('a payment that ends with "%s" is %s', async (tap, outcome) => {
  const app = await openPhone()
  const payment = payByPhone({ prepay_id: 1 }, '1')
  await app.settle()
  await app.tap(tap)
  expect(await payment).toBe(outcome)
})

it('picks a place of the map by its name', async () => {
  const app = await openPhone()
  const picked = choosePlace()
  await app.settle()
  await app.type('搜索地点', '河坊')
  expect(app.has('武林广场')).toBe(false)
  await app.tap('河坊街')
  expect(await picked).toEqual({
    name: '河坊街',
    address: '浙江省杭州市上城区河坊街180号',
    latitude: 30.241,
    longitude: 120.1697,
  })
})

it('reads a code, or nothing when the scan is left', async () => {
  const app = await openPhone()
  const scanned = scanCode()
  await app.settle()
  await app.type('输入二维码或条形码的内容', 'A-17')
  await app.tap('确认')
  expect(await scanned).toBe('A-17')
  const left = scanCode()
  await app.settle()
  await app.tap('取消')
  expect(await left).toBeUndefined()
})

it('chooses no more pictures than were asked for', async () => {
  const app = await openPhone()
  const picture = (name: string) => new File(['x'], name, { type: 'image/png' })
  const chosen = choosePictures({ count: 2 })
  await app.settle()
  chooseFiles(picture('a.png'), picture('b.png'), picture('c.png'))
  expect((await chosen).map(({ name }) => name)).toEqual(['a.png', 'b.png'])
  const none = choosePictures()
  await app.settle()
  chooseFiles()
  expect(await none).toEqual([])
})

it('saves a picture from its preview', async () => {
  const app = await openPhone()
  void previewPictures(['data:image/png;base64,eA=='])
  await app.settle()
  await app.tap('更多')
  await app.tap('保存图片')
  expect(phone.saved).toEqual([expect.stringMatching(/^\d+\.png$/)])
  expect(app.text).toContain('保存成功')
})

it('counts from the picture that was tapped', async () => {
  const app = await openPhone()
  void previewPictures(['data:image/png;base64,eA==', 'data:image/png;base64,eQ=='], 1)
  await app.settle()
  expect(app.text).toContain('2 / 2')
})

it('shows a place and copies its address', async () => {
  const app = await openPhone()
  void showPlace({ name: '青禾茶铺', address: '河坊街 180 号', latitude: 30.2, longitude: 120.1 })
  await app.settle()
  await app.tap('复制地址')
  expect(phone.clipboard).toBe('河坊街 180 号')
})

it('offers a number as people write it, dialled without its decoration', async () => {
  const app = await openPhone()
  void callPhone('0571-8888 6666')
  await app.settle()
  await app.tap('复制号码')
  expect(phone.clipboard).toBe('057188886666')
})

it('explains a refused position and asks for nothing that the system asks by itself', async () => {
  const app = await openPhone()
  expect(await premissionCheck('ACCESS_FINE_LOCATION')).toBe(1)
  phone.position = undefined
  const asked = premissionCheck('ACCESS_FINE_LOCATION')
  await app.settle()
  await app.tap('取消')
  expect(await asked).toBe(0)
  expect(await premissionCheck('CALL_PHONE')).toBe(1)
})

it('comes back from a mini program with what it handed over', async () => {
  const app = await openPhone()
  const visit = openMiniProgram({ appId: 'wx1', path: '/pages/cashier' })
  await app.settle()
  await app.tap('在小程序中完成')
  expect(await visit).toEqual({ payStatus: 'success' })
})

it('says in the browser of a real mall’s customer where mini programs open', async () => {
  const app = await openPhone()
  vi.stubGlobal('__IS_DEMO__', false)
  expect(await openMiniProgram({ appId: 'wx1' })).toEqual({})
  vi.unstubAllGlobals()
  await app.settle()
  expect(app.text).toContain('请在 App 或微信中打开')
})

it.each([
  ['alipays://platformapi/startapp?appId=1', '打开支付宝', true],
  ['alipays://platformapi/startapp?appId=1', '没有安装支付宝', false],
  ['tel:110', undefined, false],
])('asked to open %j, with the answer "%s", says %s', async (address, tap, opened) => {
  const app = await openPhone()
  const asked = openOtherApp(address)
  await app.settle()
  if (tap) await app.tap(tap)
  expect(await asked).toBe(opened)
})

it('says whether it could copy', async () => {
  const app = await openPhone()
  await copyText('87', '已复制')
  await app.settle()
  expect([phone.clipboard, app.has('已复制')]).toEqual(['87', true])
  vi.spyOn(navigator.clipboard, 'writeText').mockRejectedValue(new Error('denied'))
  await copyText('88')
  await app.settle()
  expect(app.text).toContain('复制失败')
})

it('answers taps also after the phone’s clock was set back', async () => {
  const app = await openApp('/pages/cart/index', { as: 'shopper' })
  vi.setSystemTime(Date.now() - 3_600_000)
  await app.tap('编辑')
  expect(app.has('完成')).toBe(true)
})
