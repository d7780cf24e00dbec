/**
 * Takes pictures of pages as a phone shows them, with the dev server running. One page, after some taps:
 * npm run look -- /pages/index/index --as shopper --tap 分类 --out home.png
 * All pages below an address side by side, as whom the demo mall's samples name, with what their consoles said:
 * npm run look -- --all /plugins2/Store --out stores.png
 */
import { writeFileSync } from 'node:fs'
import { parseArgs } from 'node:util'
import type { Sample } from '../mall/engine/samples.ts'
import type { Visitor } from '../mall/stock/sessions.ts'
import { formatAddress } from '../src/platform/pages/address.ts'
import { askMall, openBrowser, takePhone } from './browser.ts'

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    as: { type: 'string' },
    staff: { type: 'string' },
    all: { type: 'string' },
    tap: { type: 'string', multiple: true, default: [] },
    out: { type: 'string', default: 'look.png' },
    width: { type: 'string', default: '375' },
    height: { type: 'string', default: '812' },
    server: { type: 'string', default: 'http://127.0.0.1:5173' },
  },
})
const { server, out } = values
const browser = await openBrowser()

/** The picture of one page; what its console says is printed. */
async function look(address: string, { as, staff }: Visitor) {
  const size = { width: Number(values.width), height: Number(values.height) }
  const page = await takePhone(browser, server, { as, staff, ...size })
  const said = new Set<string>()
  const listen = (words: string) => {
    if (!said.has(words)) console.log(`${address}: ${words}`)
    said.add(words)
  }
  page.on('console', (message) => ['error', 'warning'].includes(message.type()) && listen(message.text()))
  page.on('pageerror', ({ message }) => listen(message))
  // Files that others save meanwhile would reload the page.
  await page.routeWebSocket('**', () => {})
  // A page that never rests is looked at as it is.
  await page.goto(address, { waitUntil: 'networkidle' }).catch(({ message }: Error) => listen(message))
  for (const text of values.tap) {
    await page.getByText(text, { exact: true }).locator('visible=true').first().click()
    await page.waitForTimeout(600)
  }
  await page.waitForTimeout(300)
  const picture = await page.screenshot()
  const shown = page.url()
  await page.context().close()
  return { address, picture, shown }
}

const columns = 6
const perSheet = 18
/** More would only make each other wait. */
const atOnce = 6

async function lookAtAll(pages: readonly Sample[]) {
  const looks = []
  for (let at = 0; at < pages.length; at += atOnce) {
    const next = pages.slice(at, at + atOnce)
    looks.push(...(await Promise.all(next.map((page) => look(formatAddress(page), page)))))
  }
  return looks
}

async function drawSheet(looks: Awaited<ReturnType<typeof lookAtAll>>, file: string) {
  const sheet = await browser.newPage({ viewport: { width: columns * 310, height: 100 } })
  const phones = looks.map(
    ({ address, picture }) =>
      `<figure><img src="data:image/png;base64,${picture.toString('base64')}"><figcaption>${address}</figcaption></figure>`,
  )
  await sheet.setContent(`<style>
    body { display: grid; grid-template-columns: repeat(${columns}, 1fr); gap: 10px; margin: 8px; background: #888 }
    figure { margin: 0; min-width: 0 }
    img { width: 100% }
    figcaption { font: 12px sans-serif; overflow-wrap: anywhere }
  </style>${phones.join('')}`)
  await sheet.screenshot({ path: file, fullPage: true })
  console.log(`${looks.length} pages -> ${file}`)
}

if (values.all) {
  const pages = await askMall<Sample[]>(server, 'pages')
  const looks = await lookAtAll(pages.filter(({ route }) => route.startsWith(values.all ?? '')))
  for (let at = 0; at < looks.length; at += perSheet) {
    const number = looks.length > perSheet ? `-${at / perSheet + 1}` : ''
    await drawSheet(looks.slice(at, at + perSheet), out.replace(/(\.\w+)?$/, `${number}$1`))
  }
} else {
  const { picture, shown } = await look(positionals[0] ?? '/', values as Visitor)
  writeFileSync(out, picture)
  console.log(`${shown} -> ${out}`)
}
await browser.close()
