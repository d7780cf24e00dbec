import { expect, it } from 'vitest'
import { openPhone } from './kit'

it.each([
  ['/plugins/pages/order/list?tabIndex=0', ['复制']],
  ['/plugins/pages/goods/detail?proId=9', ['分享', '复制链接']],
  ['/plugins/pages/goods/detail?proId=1', ['客服']],
  ['/customDesigns/IM/IMKit/components/IMChat/index?conversationID=C2C77', ['查看位置', '打开地图']],
  ['/customAddons2/UserSettings/changeAvatar', ['选择新头像', '从相册选择']],
])('on %s does at the tap what iPhones allow only then: %j', async (route, taps) => {
  const phone = await openPhone(route, { as: 'shopper' })
  for (const words of taps) await phone.tap(words)
  await phone.page.waitForTimeout(1000)
  expect(phone.problems).toEqual([])
})

it('shows in place of the app what a reply leads to, as iPhones open no window then', async () => {
  const phone = await openPhone('/customAddons/CloudClinic/index', { as: 'shopper' })
  await phone.tap('检测')
  await phone.type('请输入您的真实姓名', '林小满')
  await phone.type('请输入您的手机号', '13800000001')
  await phone.tap('请选择您的生日')
  await phone.tap('确认')
  await phone.tap('确定完善')
  await expect.poll(() => phone.route).toBe('/static/ai-test.html')
})

it('keeps its size on an iPhone, and writes its way home at the first tap, as it would be skipped else', async () => {
  const phone = await openPhone('/plugins/pages/goods/detail?proId=9', {
    before: (page) =>
      page.addInitScript(() => Object.defineProperty(navigator, 'userAgent', { value: 'iPhone' })),
  })
  const entry = () => phone.page.evaluate(() => history.state?.level)
  await phone.sees('选择')
  expect(await phone.page.locator('meta[name=viewport]').getAttribute('content')).toContain('maximum-scale=1')
  expect(await entry()).toBeUndefined()
  await phone.tap('选择')
  await expect.poll(entry).toBe(2)
  await phone.page.goBack()
  // The sheet is closed, and the page has its entry again.
  await expect.poll(entry).toBe(2)
  await phone.page.goBack()
  await expect.poll(() => phone.route).toBe('/pages/index/index')
})
