import { expect, it } from 'vitest'
import { openPhone, type Phone } from './kit'

const settings = '/plugins/pages/settings/setting'
const scroller = ({ page }: Phone) => page.locator(`[data-route="${settings}"] .page__scroller`)
const scrollTop = (phone: Phone) => scroller(phone).evaluate((element) => element.scrollTop)

it('comes back to the same place, and through the same pages after a reload', async () => {
  const phone = await openPhone(settings, { as: 'shopper', height: 480 })
  await phone.sees('关于我们')
  await scroller(phone).evaluate((element) => element.scrollTo(0, 170))
  await phone.tap('关于我们')
  await phone.tap('用户协议')
  await phone.sees('仔细阅读本协议')
  await phone.back()
  await phone.back()
  await phone.sees('关于我们')
  expect(await scrollTop(phone)).toBe(170)

  await phone.tap('关于我们')
  await phone.tap('用户协议')
  await phone.sees('仔细阅读本协议')
  await phone.page.reload()
  await phone.sees('仔细阅读本协议')
  await phone.page.goBack()
  await phone.sees('当前版本')
  await phone.page.goForward()
  await phone.sees('仔细阅读本协议')
  await phone.back()
  await phone.back()
  await phone.sees('隐私设置')
  expect(phone.route).toBe(settings)
})

it('leaves no memory behind when 200 pages are opened and closed', { timeout: 120_000 }, async () => {
  const phone = await openPhone(settings, { as: 'shopper' })
  await phone.sees('隐私设置')
  const browser = await phone.page.context().newCDPSession(phone.page)

  async function countAfter(visits: number) {
    await phone.page.evaluate(async (rounds) => {
      const tap = (selector: string, text: string) =>
        [...document.querySelectorAll<HTMLElement>(selector)]
          .findLast((one) => one.innerText === text)
          ?.click()
      const untilOpen = async (pages: number) => {
        while (document.querySelectorAll('.page').length !== pages)
          await new Promise((done) => setTimeout(done, 10))
      }
      for (let round = 0; round < rounds; round += 1) {
        tap('.van-cell', '隐私设置')
        await untilOpen(2)
        tap('.nav-bar__back', '')
        await untilOpen(1)
      }
    }, visits)
    await browser.send('HeapProfiler.collectGarbage')
    return browser.send('Memory.getDOMCounters')
  }

  // The first visits leave what stays anyway.
  await countAfter(40)
  const before = await countAfter(20)
  const after = await countAfter(200)
  expect(after.nodes).toBeLessThan(before.nodes + 100)
  expect(after.jsEventListeners).toBeLessThan(before.jsEventListeners + 20)
})
