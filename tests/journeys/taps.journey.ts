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

it('frames what leads on for those who go by keys, but not after the search key of a phone', async () => {
  const phone = await openPhone('/pages/index/index')
  const focused = () =>
    phone.page.evaluate(() => {
      const place = document.activeElement as HTMLElement
      return `${place.innerText} ${getComputedStyle(place).outlineStyle}`
    })
  await phone.tap('搜索龙井、炖锅、亚麻衬衫')
  await phone.type('搜索商品', '杯')
  await phone.page.keyboard.press('Enter')
  await phone.sees('316 不锈钢保温杯')
  await phone.page.goBack()
  await phone.sees('搜索历史')
  await phone.page.goBack()
  await expect.poll(focused).toBe('搜索龙井、炖锅、亚麻衬衫 none')
  await phone.page.keyboard.press('Tab')
  await expect.poll(focused).toMatch(/ solid$/)
})

it('buys once for a double tap whose second half meets the form as it closes', async () => {
  const phone = await openPhone('/plugins1/Draw/index', { as: 'shopper' })
  await phone.tap('兑换抽奖券')
  await phone.sees('当前积分')
  await phone.page.waitForTimeout(400)
  const { x, y } = (await phone.find('确定').boundingBox()) ?? { x: 0, y: 0 }
  await phone.tap('确定')
  await phone.page.locator('.van-popup[class*=-leave-active]').waitFor()
  await phone.page.mouse.click(x, y)
  await phone.page.waitForTimeout(1000)
  expect(await phone.text()).toContain('抽奖数量:4')
})

it('leaves the question open that Enter has led to, however long that is held down', async () => {
  const phone = await openPhone('/plugins/pages/order/list?tabIndex=0', { as: 'shopper' })
  await phone.find('取消订单').focus()
  for (let repeats = 0; repeats < 20; repeats += 1) {
    await phone.page.keyboard.down('Enter')
    await phone.page.waitForTimeout(50)
  }
  expect(await phone.text()).toContain('再想想')
})
