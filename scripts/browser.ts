import { spawnSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { delimiter, join } from 'node:path'
import { chromium, type Browser } from 'playwright-core'
import type { Visitor } from '../mall/stock/people/sessions.ts'

const names = ['chromium', 'chromium-browser', 'google-chrome-stable', 'google-chrome', 'chrome']

/** The machine's own Chromium: named by `CHROMIUM`, on the PATH, or downloaded by Playwright. */
export function findChromium() {
  const onPath = (process.env.PATH ?? '')
    .split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
  return [process.env.CHROMIUM, ...onPath, chromium.executablePath()].find((file) => file && existsSync(file))
}

/** Gets a Chromium where there is none: Playwright's own download, else the system's package. */
export function installChromium() {
  if (findChromium()) return
  console.log('Installing a browser for the journeys …')
  const mayInstall = process.platform === 'linux' && process.getuid?.() === 0
  const ways = [
    'npx playwright-core install chromium',
    ...(mayInstall ? ['apt-get update', 'apt-get install -y chromium'] : []),
  ]
  for (const way of ways) {
    spawnSync(way, { shell: true, env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' } })
    if (findChromium()) return
  }
  throw new Error('No Chromium could be installed: install it yourself, or name its program in CHROMIUM.')
}

export async function openBrowser() {
  const executablePath = findChromium()
  if (!executablePath)
    throw new Error('No Chromium found: npm test installs one, or name its program in CHROMIUM.')
  return chromium.launch({
    executablePath,
    args: [
      '--disable-gpu',
      '--disable-quic',
      '--disable-background-networking',
      '--disable-component-update',
      '--disable-sync',
    ],
  })
}

/** What the demo mall behind a server tells those who open its pages. */
export async function askMall<Data>(server: string, what: 'session' | 'pages', query: Visitor = {}) {
  const given = Object.entries(query).filter(([, value]) => value)
  const reply = await fetch(new URL(`/api/demo/${what}?${new URLSearchParams(given)}`, server))
  const { data } = (await reply.json()) as { data: Data }
  return data
}

interface PhoneOptions extends Visitor {
  /** The server of the demo mall, where it is another one. */
  mall?: string
  width?: number
  height?: number
  /** Text follows the size that the owner has set, as on a phone. */
  isMobile?: boolean
}

/** A browser window that is a phone, on a server of the app with the demo mall. */
export async function takePhone(
  browser: Browser,
  server: string,
  { width = 375, height = 812, isMobile = false, mall = server, ...visitor }: PhoneOptions = {},
) {
  const context = await browser.newContext({
    baseURL: server,
    viewport: { width, height },
    deviceScaleFactor: 2,
    hasTouch: true,
    isMobile,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
  })
  if (visitor.as || visitor.staff) {
    const stored = await askMall<Record<string, string>>(mall, 'session', visitor)
    await context.addInitScript((entries) => {
      for (const [key, value] of Object.entries(entries)) localStorage.setItem(key, value)
    }, stored)
  }
  return context.newPage()
}
