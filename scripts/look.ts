/**
 * Takes pictures of pages as a phone shows them, with the dev server running. One page, after some taps, or further down:
 * npm run look -- /pages/index/index --as shopper --tap 分类 --out home.png
 * npm run look -- /pages/user/index --as shopper --scroll 全部应用
 * npm run look -- /plugins2/Store/adminOrder/list --staff store
 * As on a small phone whose owner has set large text:
 * npm run look -- /pages/cart/index --as shopper --width 320 --text 130
 * Several side by side:
 * npm run look -- /pages/cart/index /pages/user/index --as shopper
 * All pages below an address, as whom the demo mall's samples name, with what their consoles said:
 * npm run look -- --all /plugins2/Store --out stores.png
 */
import { mkdirSync, writeFileSync } from 'node:fs'
import { dirname } from 'node:path'
import { parseArgs } from 'node:util'
import type { Page, Request } from 'playwright-core'
import type { Sample } from '../mall/engine/samples.ts'
import type { Visitor } from '../mall/stock/people/sessions.ts'
import { formatAddress, parseAddress } from '../src/platform/pages/address.ts'
import { askMall, openBrowser, takePhone } from './browser.ts'

const { values, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    as: { type: 'string' },
    staff: { type: 'string' },
    all: { type: 'string' },
    tap: { type: 'string', multiple: true, default: [] },
    scroll: { type: 'string' },
    out: { type: 'string', default: '.cache/look.png' },
    width: { type: 'string', default: '375' },
    height: { type: 'string', default: '812' },
    text: { type: 'string', default: '100' },
    server: { type: 'string', default: 'http://127.0.0.1:5173' },
  },
})
const { server, out } = values
const browser = await openBrowser()

/** A phone that goes from page to page without loading the app anew, which takes most of the time. */
class Looker {
  private readonly asked = new Set<Request>()
  private readonly said = new Set<string>()
  private address = ''
  /** The app's module that opens pages, under the address by which the app itself knows it. */
  private opener = ''

  private constructor(private readonly page: Page) {
    page.on('request', (request) => {
      this.asked.add(request)
      if (request.url().includes('/src/platform/pages/index.ts')) this.opener = request.url()
    })
    page.on('requestfinished', (request) => this.asked.delete(request))
    page.on('requestfailed', (request) => this.asked.delete(request))
    page.on('console', (message) => {
      if (['error', 'warning'].includes(message.type())) this.hear(message.text())
    })
    page.on('pageerror', ({ message }) => this.hear(message))
  }

  static async take({ as, staff }: Visitor) {
    const size = { width: Number(values.width), height: Number(values.height) }
    const page = await takePhone(browser, server, { as, staff, ...size, isMobile: true })
    await page.context().grantPermissions(['geolocation'])
    await page.context().setGeolocation({ latitude: 30.2741, longitude: 120.1551 })
    await page.addInitScript(() => {
      const place = { lat: 30.2741, lng: 120.1551, address: '武林广场', province: '浙江省', city: '杭州市' }
      localStorage.setItem('comLocation', JSON.stringify(place))
    })
    // Files that others save meanwhile would reload the page.
    await page.routeWebSocket('**', () => {})
    return new Looker(page)
  }

  private hear(words: string) {
    const heard = `${this.address}: ${words}`
    if (!this.said.has(heard)) console.log(heard)
    this.said.add(heard)
  }

  /** Until nothing is asked or awaited for a while; a page that never rests is looked at as it is. */
  private async rest() {
    const wheels = this.page.locator('.van-loading').locator('visible=true')
    for (let quiet = 0, tries = 0; quiet < 4 && tries < 150; tries += 1) {
      await this.page.waitForTimeout(100)
      quiet = this.asked.size || (await wheels.count()) ? 0 : quiet + 1
    }
  }

  private find(text: string) {
    return this.page.getByText(text, { exact: true }).locator('visible=true').first()
  }

  async look(address: string) {
    this.address = address
    const goTo = `import('${this.opener}').then(({ relaunch }) => relaunch(${JSON.stringify(address)}))`
    if (this.opener && this.page.url().startsWith(server)) await this.page.evaluate(goTo)
    else {
      await this.page.goto(address)
      await this.page.addStyleTag({ content: `html { text-size-adjust: ${values.text}% }` })
    }
    await this.rest()
    for (const text of values.tap) {
      await this.find(text).click()
      await this.rest()
    }
    if (values.scroll) {
      await this.find(values.scroll).scrollIntoViewIfNeeded()
      await this.rest()
    }
    return { address, shown: this.page.url(), picture: await this.page.screenshot() }
  }
}

const perRow = 6
const perSheet = 18
/** Looks at every page as whom it is named for, each with a phone of their own. */
async function lookAtAll(pages: readonly (Pick<Sample, 'route' | 'query'> & Visitor)[]) {
  const lookers = new Map<string, Looker>()
  const looks = []
  for (const page of pages) {
    const holder = `${page.as} ${page.staff}`
    const looker = lookers.get(holder) ?? (await Looker.take(page))
    lookers.set(holder, looker)
    looks.push(await looker.look(formatAddress(page)))
  }
  return looks
}

async function drawSheet(looks: Awaited<ReturnType<typeof lookAtAll>>, file: string) {
  const columns = Math.min(perRow, looks.length)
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

const visitor = { as: values.as, staff: values.staff } as Visitor
const { all } = values
if (all || positionals.length > 1) {
  const pages = all
    ? (await askMall<Sample[]>(server, 'pages')).filter(({ route }) => route.startsWith(all))
    : positionals.map((address) => ({ ...parseAddress(address), ...visitor }))
  const looks = await lookAtAll(pages)
  for (let at = 0; at < looks.length; at += perSheet) {
    const number = looks.length > perSheet ? `-${at / perSheet + 1}` : ''
    await drawSheet(looks.slice(at, at + perSheet), out.replace(/(\.\w+)?$/, `${number}$1`))
  }
} else {
  const { picture, shown } = await (await Looker.take(visitor)).look(positionals[0] ?? '/')
  mkdirSync(dirname(out), { recursive: true })
  writeFileSync(out, picture)
  console.log(`${shown} -> ${out}`)
}
await browser.close()
