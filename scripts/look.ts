/**
 * Takes a picture of a page as a phone shows it, with the dev server running:
 * npm run look -- /pages/index/index --as shopper --tap 分类 --out home.png
 */
import { parseArgs } from 'node:util'
import type { DemoPerson } from '../mall/stock/people.ts'
import { openBrowser, takePhone } from './browser.ts'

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

const browser = await openBrowser()
const page = await takePhone(browser, values.server, {
  as: values.as as DemoPerson | undefined,
  width: Number(values.width),
  height: Number(values.height),
})
// Files that others save meanwhile would reload the page.
await page.routeWebSocket('**', () => {})
page.on('console', (message) => message.type() === 'error' && console.log(`console: ${message.text()}`))
page.on('pageerror', (error) => console.log(`error: ${error.message}`))
await page.goto(positionals[0] ?? '/', { waitUntil: 'networkidle' })
for (const text of values.tap) {
  await page.getByText(text, { exact: true }).locator('visible=true').first().click()
  await page.waitForTimeout(600)
}
await page.waitForTimeout(300)
await page.screenshot({ path: values.out })
console.log(`${page.url()} -> ${values.out}`)
await browser.close()
