/**
 * Takes a picture of a page as a phone shows it, with the dev server running:
 * npm run look -- /pages/index/index --as shopper --tap 分类 --out home.png
 */
import { parseArgs } from 'node:util'
import { openBrowser } from './browser.ts'

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    as: { type: 'string' },
    tap: { type: 'string', multiple: true, default: [] },
    out: { type: 'string', default: 'look.png' },
    width: { type: 'string', default: '375' },
    height: { type: 'string', default: '812' },
    server: { type: 'string', default: 'http://127.0.0.1:5173' },
  },
})

const ids: Record<string, number> = { shopper: 101, newcomer: 102, promoter: 77 }
const browser = await openBrowser()
const page = await browser.newPage({
  viewport: { width: Number(values.width), height: Number(values.height) },
  deviceScaleFactor: 2,
  hasTouch: true,
  locale: 'zh-CN',
  geolocation: { latitude: 30.2821, longitude: 120.1208 },
  permissions: ['geolocation', 'clipboard-read', 'clipboard-write'],
})
// Files that others save meanwhile would reload the page.
await page.routeWebSocket('**', () => {})
page.on('console', (message) => message.type() === 'error' && console.log(`console: ${message.text()}`))
page.on('pageerror', (error) => console.log(`error: ${error.message}`))
const { as } = values
if (as) {
  const user = await (
    await fetch(`${values.server}/api/v1/user/user/get-user`, { headers: { 'x-access-token': `demo-${ids[as]}` } })
  ).json()
  await page.addInitScript(
    ([token, record]) => {
      localStorage.setItem('token', token ?? '')
      localStorage.setItem('userInfo', record ?? '')
    },
    [`demo-${ids[as]}`, JSON.stringify(user.data)],
  )
}
await page.goto(`${values.server}${positionals[0] ?? '/'}`, { waitUntil: 'networkidle' })
for (const text of values.tap) {
  await page.getByText(text, { exact: true }).locator('visible=true').first().click()
  await page.waitForTimeout(600)
}
await page.waitForTimeout(300)
await page.screenshot({ path: values.out })
console.log(`${page.url()} -> ${values.out}`)
await browser.close()
