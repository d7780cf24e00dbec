/**
 * Measures the first load as a modest phone has it (a slow processor, 10 Mbit/s, 40 ms), and how long a further page
 * takes. Each stands beside a bare page of the same controls in the same run, since a busy machine slows both. Then how
 * pages hold that have far more on them than the demo mall's.
 */
import { spawnSync } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import type { Browser, CDPSession, Page } from 'playwright-core'
import { preview, type Plugin } from 'vite'
import { openBrowser, takePhone } from './browser.ts'

const rounds = 11
const goodsName = '车载磁吸充电座'

const outDir = `${process.cwd()}/.cache/bench`

/** Where each lies, and what is there once its further page is drawn. */
const subjects = {
  app: { path: '/', further: '.page:nth-child(2) .page__content > :not(.page__waiting)' },
  bare: { path: '/bare/', further: '.further' },
}
type Subject = keyof typeof subjects

/** Mall servers compress what they send; the preview server doesn't. */
function compressed(): Plugin {
  const files = new Map<string, Buffer>()
  return {
    name: 'compressed',
    configurePreviewServer({ middlewares }) {
      middlewares.use((request, response, next) => {
        const path = request.url ?? ''
        const type = /\/assets\/.*\.(js|css)$/.exec(path)?.[1]
        if (!type) return next()
        const file = files.get(path) ?? gzipSync(readFileSync(outDir + path))
        files.set(path, file)
        response.setHeader('content-type', type === 'js' ? 'text/javascript' : 'text/css')
        response.setHeader('content-encoding', 'gzip')
        response.end(file)
      })
    },
  }
}

function build(root: string, ...options: string[]) {
  const usual = ['--mode', 'demo', '--config', 'vite.config.ts', '--emptyOutDir', '--logLevel', 'error']
  const { status } = spawnSync('npx', ['vite', 'build', root, ...usual, '--bypass-lock', ...options], {
    stdio: 'inherit',
  })
  if (status !== 0) process.exit(1)
}

async function slowDown(session: CDPSession) {
  await session.send('Network.enable')
  await session.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 40,
    downloadThroughput: 10e6 / 8,
    uploadThroughput: 10e6 / 8,
  })
  await session.send('Emulation.setCPUThrottlingRate', { rate: 4 })
}

/** The moment at which a person sees these words, counted from the start of the load. */
async function whenSeen(page: Page, words: string) {
  const seen = await page.waitForFunction(
    (text) => document.body?.textContent?.includes(text) && performance.now(),
    words,
    { polling: 'raf' },
  )
  return Number(await seen.jsonValue())
}

/**
 * From the tap until the further page itself, before its data, is laid out for the next frame. The watch runs in the page:
 * asking it from here takes time.
 */
async function openFurtherPage(page: Page, further: string) {
  await page.evaluate(`
    addEventListener('click', () => {
      const tapped = performance.now()
      const { port1, port2 } = new MessageChannel()
      port1.onmessage = () => {
        const isLaidOut = document.querySelector('${further}')?.getBoundingClientRect().height > 0
        if (isLaidOut) window.openedAfter = performance.now() - tapped
        else port2.postMessage('look again')
      }
      port2.postMessage('look')
    }, { capture: true, once: true })`)
  await page.getByText(goodsName).first().tap()
  const opened = await page.waitForFunction('window.openedAfter')
  return Number(await opened.jsonValue())
}

type Measured = Awaited<ReturnType<typeof measure>>

async function measure(browser: Browser, address: string, subject: Subject) {
  const { path, further } = subjects[subject]
  const page = await takePhone(browser, address)
  const session = await page.context().newCDPSession(page)
  await slowDown(session)
  const scripts = new Set<string>()
  let scriptBytes = 0
  session.on(
    'Network.responseReceived',
    ({ requestId, type }) => void (type === 'Script' && scripts.add(requestId)),
  )
  session.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    if (scripts.has(requestId)) scriptBytes += encodedDataLength
  })
  await page.goto(path, { waitUntil: 'commit' })
  const first = await whenSeen(page, goodsName)
  const firstBytes = scriptBytes
  // A person looks before they tap.
  await page.waitForTimeout(2000)
  const opened = await openFurtherPage(page, further)
  await page.context().close()
  return { first, firstBytes, further: opened }
}

/** A slow phone whose mall answers one of its calls with more than it has. */
async function openWith<Data>(
  browser: Browser,
  address: string,
  call: string,
  change: (data: Data) => unknown,
) {
  const page = await takePhone(browser, address)
  await slowDown(await page.context().newCDPSession(page))
  await page.route(`**/${call}*`, async (route) => {
    const reply = (await (await route.fetch()).json()) as { data: Data }
    await route.fulfill({ json: { ...reply, data: change(reply.data) } })
  })
  return page
}

async function drawShops(browser: Browser, address: string, count: number) {
  const page = await openWith(browser, address, 'store/excellent-list', ([shop]: object[]) =>
    Array.from({ length: count }, (_, place) => ({ ...shop, id: place + 1, store_name: `第${place + 1}家` })),
  )
  await page.goto('/plugins2/Store/store/storeList', { waitUntil: 'commit' })
  const seen = await whenSeen(page, '第1家')
  await page.context().close()
  return seen
}

/** How many pictures of a description load before anybody scrolls. */
async function countPictures(browser: Browser, address: string, count: number) {
  const picture = (_: unknown, place: number) => `<p><img src="/static/goods/long-${place}.svg"></p>`
  const page = await openWith(browser, address, 'goods/goods/detail', (data: object) => {
    const detail = Array.from({ length: count }, picture).join('')
    return { ...data, detail }
  })
  let loaded = 0
  page.on('request', (request) => void (loaded += Number(request.url().includes('/long-'))))
  await page.goto('/plugins/pages/goods/detail?proId=24')
  await page.locator('img[src*="/long-"]').first().waitFor({ state: 'attached' })
  await page.waitForTimeout(3000)
  await page.context().close()
  return loaded
}

function median(values: number[]) {
  return values.toSorted((one, other) => one - other)[values.length >> 1] ?? NaN
}

function tell(what: string, value: string, goal: string, isReached: boolean) {
  console.log(`${isReached ? 'ok  ' : 'MISS'} ${what.padEnd(38)} ${value.padStart(10)}   goal: ${goal}`)
}

build('.', '--outDir', outDir)
build('scripts/bench', '--outDir', `${outDir}/bare`, '--base', subjects.bare.path)
const server = await preview({ build: { outDir }, preview: { port: 0 }, plugins: [compressed()] })
const address = server.resolvedUrls?.local[0] ?? ''
const browser = await openBrowser()
const measured = { app: [] as Measured[], bare: [] as Measured[] }
// The first round warms up the demo mall and the browser.
for (let round = 0; round <= rounds; round += 1) {
  for (const subject of ['bare', 'app'] as const) {
    const result = await measure(browser, address, subject)
    if (round > 0) measured[subject].push(result)
  }
}
const shops = { few: [] as number[], many: [] as number[] }
for (let round = 0; round < 3; round += 1) {
  shops.few.push(await drawShops(browser, address, 30))
  shops.many.push(await drawShops(browser, address, 2000))
}
const pictures = await countPictures(browser, address, 300)
await browser.close()
await server.close()

const medianOf = (subject: Subject, what: keyof Measured) =>
  median(measured[subject].map((result) => result[what]))

function compare(what: string, name: 'first' | 'further', goal: number) {
  const [app, bare] = [medianOf('app', name), medianOf('bare', name)]
  const beside = `${goal} times the bare page's ${Math.round(bare)} ms (is ${(app / bare).toFixed(2)})`
  tell(what, `${Math.round(app)} ms`, beside, app <= goal * bare)
}

console.log(`medians of ${rounds} rounds`)
compare('first goods visible', 'first', 1.15)
compare('a further page opened', 'further', 1.2)
const kilobytes = medianOf('app', 'firstBytes') / 1000
tell('script of the first page, compressed', `${Math.round(kilobytes)} KB`, 'under 90 KB', kilobytes < 90)
const [few, many] = [median(shops.few), median(shops.many)]
const besideFew = `2 times the ${Math.round(few)} ms of 30 (is ${(many / few).toFixed(2)})`
tell('2,000 shops in one list', `${Math.round(many)} ms`, besideFew, many <= 2 * few)
tell('pictures of 300 loaded out of sight', String(pictures), 'under 10', pictures < 10)
