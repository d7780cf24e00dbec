import { expect, it } from 'vitest'
import { openPhone, type Phone } from './kit'

const release = (phone: Phone) =>
  phone.page.context().addCookies([{ name: 'release', value: 'next', url: new URL(phone.page.url()).origin }])

/** What a browser says of files that are gone. */
const forgiveLostFiles = (phone: Phone) =>
  phone.problems.splice(
    0,
    Infinity,
    ...phone.problems.filter((text) => !/404|dynamically imported|preload CSS/.test(text)),
  )

it('sells from a plain web server beside the mall’s own, also to who has come before a release', async () => {
  const phone = await openPhone('/plugins/pages/goods/detail?proId=3', { as: 'shopper', isOutside: true })
  await phone.sees('正山小种')
  await release(phone)
  await phone.tap('分享')
  await phone.sees('加载失败，请重试或刷新页面')
  await phone.tap('立即购买')
  await phone.tap('100g 罐装')
  await phone.page.locator('.goods-attr').getByText('立即购买').click()
  await phone.sees('页面加载失败')
  await phone.tap('重新加载')
  await phone.tap('提交订单')
  await phone.tap('余额支付')
  await phone.tap(/^确认支付 ￥/)
  await phone.page.keyboard.type('123456')
  await phone.sees('我的订单')
  forgiveLostFiles(phone)
})

it('asks for few files behind the home page: each takes its turn over HTTP/1.1', async () => {
  let files = 0
  const phone = await openPhone('/', {
    isOutside: true,
    before: async (page) =>
      void page.on('request', (request) => (files += Number(/assets/.test(request.url())))),
  })
  await phone.sees('分类')
  await phone.page.waitForTimeout(1500)
  await phone.page.waitForLoadState('networkidle')
  expect(files).toBeGreaterThan(10)
  expect(files).toBeLessThan(40)
})

it.each([
  ['a script', /assets\/first-.*\.js/],
  ['its styles', /assets\/first-.*\.css/],
])('gets %s once more that was lost as the app began', async (_, file) => {
  let losses = 0
  const phone = await openPhone('/', {
    isOutside: true,
    before: (page) => page.route(file, (route) => (losses++ ? route.fallback() : route.abort())),
  })
  // The page may begin without its styles before it loads anew.
  await phone.page.waitForFunction(() => getComputedStyle(document.body).getPropertyValue('--accent'))
  await phone.sees('首页')
  phone.problems.length = 0
})

it('begins though a script that its owner has added is blocked', async () => {
  const phone = await openPhone('/', {
    isOutside: true,
    before: (page) =>
      page.addInitScript(() =>
        document.addEventListener('readystatechange', () => {
          if (document.readyState !== 'interactive') return
          const counter = document.createElement('script')
          counter.src = 'https://counter.example/hits.js'
          document.head.append(counter)
          counter.dispatchEvent(new Event('error'))
        }),
      ),
  })
  await phone.tap('分类')
  await phone.sees('茶饮')
  phone.problems.length = 0
})

it('says that the app can’t begin while its files are missing, and offers another try', async () => {
  let isThere = false
  const phone = await openPhone('/', {
    isOutside: true,
    // A web server that sends the first page in the place of what it doesn't have.
    before: (page) =>
      page.route(/assets\/first-.*\.js/, (route) =>
        isThere ? route.fallback() : route.fulfill({ contentType: 'text/html', body: '<html></html>' }),
      ),
  })
  await phone.page.getByText('页面加载失败').waitFor()
  isThere = true
  await phone.page.getByText('重新加载').click()
  await phone.sees('首页')
  phone.problems.length = 0
})
