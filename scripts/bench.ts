/**
 * Measures the first load as a modest phone has it (a slow processor, 10 Mbit/s, 40 ms), beside a bare page of the
 * same controls in the same run, since a busy machine slows both.
 */
import { spawnSync } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { gzipSync } from 'node:zlib'
import type { Browser, CDPSession, Page } from 'playwright-core'
import { preview, type Plugin } from 'vite'
import { openBrowser, takePhone } from './browser.ts'

const rounds = 7
const goodsName = '车载磁吸充电座'

/** Mall servers compress what they send; the preview server doesn't. */
function compressed(outDir: string): Plugin {
  const files = new Map<string, Buffer>()
  return {
    name: 'compressed',
    configurePreviewServer({ middlewares }) {
      middlewares.use((request, response, next) => {
        const path = request.url ?? ''
        const type = /^\/assets\/.*\.(js|css)$/.exec(path)?.[1]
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

async function serve(name: string, root: string) {
  const outDir = `${process.cwd()}/.cache/bench/${name}`
  const options = [
    '--mode',
    'demo',
    '--outDir',
    outDir,
    '--emptyOutDir',
    '--logLevel',
    'error',
    '--config',
    'vite.config.ts',
    '--bypass-lock',
  ]
  const { status } = spawnSync('npx', ['vite', 'build', root, ...options], { stdio: 'inherit' })
  if (status !== 0) process.exit(1)
  const server = await preview({ build: { outDir }, preview: { port: 0 }, plugins: [compressed(outDir)] })
  return { address: server.resolvedUrls?.local[0] ?? '', close: () => server.close() }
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

/** From the tap until the opened page itself is on the screen, before its data. The watch runs in the page: asking it from here takes time. */
async function openFurtherPage(page: Page) {
  await page.evaluate(`
    addEventListener('click', () => {
      const tapped = performance.now()
      const look = () => {
        if (document.querySelector('.page:nth-child(2) .page__content > :not(.page__waiting)')) window.openedAfter = performance.now() - tapped
        else requestAnimationFrame(look)
      }
      look()
    }, { capture: true, once: true })`)
  await page.getByText(goodsName).first().click()
  const opened = await page.waitForFunction('window.openedAfter')
  return Number(await opened.jsonValue())
}

async function firstLoad(browser: Browser, address: string) {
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
  await page.goto('/', { waitUntil: 'commit' })
  const goodsSeen = await whenSeen(page, goodsName)
  return { page, goodsSeen, scriptBytes }
}

function median(values: number[]) {
  return values.toSorted((one, other) => one - other)[values.length >> 1] ?? NaN
}

function tell(what: string, value: string, goal: string, isReached: boolean) {
  console.log(`${isReached ? 'ok  ' : 'MISS'} ${what.padEnd(38)} ${value.padStart(10)}   goal: ${goal}`)
}

const [app, bare] = [await serve('app', '.'), await serve('bare', 'scripts/bench')]
const browser = await openBrowser()
const times = { app: [] as number[], bare: [] as number[], further: [] as number[] }
let scriptBytes = 0
// The first round warms up the demo mall and the browser.
for (let round = 0; round <= rounds; round += 1) {
  const plain = await firstLoad(browser, bare.address)
  await plain.page.context().close()
  const first = await firstLoad(browser, app.address)
  // A person looks before they tap.
  await first.page.waitForTimeout(2000)
  const further = await openFurtherPage(first.page)
  await first.page.context().close()
  if (round === 0) continue
  times.bare.push(plain.goodsSeen)
  times.app.push(first.goodsSeen)
  times.further.push(further)
  scriptBytes = first.scriptBytes
}
await browser.close()
await Promise.all([app.close(), bare.close()])

const ratio = median(times.app) / median(times.bare)
const kilobytes = scriptBytes / 1000
const further = median(times.further)
console.log(`medians of ${rounds} rounds; bare page: first goods after ${Math.round(median(times.bare))} ms`)
const goals = { ratio: 1.15, kilobytes: 90, further: 80 }
tell(
  'first goods visible',
  `${Math.round(median(times.app))} ms`,
  `${goals.ratio} times the bare page (is ${ratio.toFixed(2)})`,
  ratio <= goals.ratio,
)
tell(
  'script of the first page, compressed',
  `${Math.round(kilobytes)} KB`,
  `under ${goals.kilobytes} KB`,
  kilobytes < goals.kilobytes,
)
tell(
  'a further page opened',
  `${Math.round(further)} ms`,
  `under ${goals.further} ms`,
  further < goals.further,
)
