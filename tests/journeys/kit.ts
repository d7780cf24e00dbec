import { randomUUID } from 'node:crypto'
import type { Browser, Locator, Page } from 'playwright-core'
import { afterAll, afterEach, expect, inject } from 'vitest'
import type { Visitor } from '@mall/stock/people/sessions'
import { openBrowser, takePhone } from '../../scripts/browser'

let browser: Browser | undefined
const phones: Phone[] = []

/** The app in a real browser, with the words of `tests/kit.ts`. */
export class Phone {
  readonly problems: string[] = []

  constructor(
    readonly page: Page,
    /** Which demo mall it is in. */
    readonly mall: string,
  ) {
    page.on('pageerror', (error) => this.problems.push(String(error)))
    page.on('console', (message) => {
      if (['error', 'warning'].includes(message.type())) this.problems.push(message.text())
    })
  }

  /** The page that is seen, and what lies over it. */
  private get screen() {
    return this.page.locator('#app')
  }

  get route() {
    return new URL(this.page.url()).pathname
  }

  find(words: string | RegExp, index = 0) {
    const named = this.screen
      .getByText(words, { exact: true })
      .or(this.screen.getByPlaceholder(words, { exact: true }))
      .or(this.screen.getByLabel(words, { exact: true }))
    // Pages and popups are labelled with words that stand in them.
    return named.and(this.screen.locator(':not(.page, .van-popup)')).locator('visible=true').nth(index)
  }

  /** As slowly as a person does: faster, two taps at one place would be one double tap. */
  private async touch(target: Locator) {
    await this.page.waitForTimeout(400)
    await target.click()
  }

  async tap(words: string | RegExp, index = 0) {
    await this.touch(this.find(words, index))
  }

  async type(field: string, text: string, index = 0) {
    await this.find(field, index).fill(text)
  }

  async text() {
    return this.screen.innerText()
  }

  /** The arrow of the page's bar. */
  async back() {
    await this.touch(this.screen.locator('.nav-bar__end--left, .navbar__back').locator('visible=true'))
  }

  /** Waits until these words are seen. */
  async sees(words: string) {
    await this.screen.getByText(words).locator('visible=true').first().waitFor()
  }
}

/**
 * Runs in the page: names what iPhones refuse, which this browser allows for seconds. They let a page open a window, copy
 * and ask for a file only while a tap is dealt with: a reply, an `import()` or a closing popup ends that.
 */
function nameLateCalls() {
  let isTapped = false
  const begin = ({ isTrusted }: Event) => {
    if (!isTrusted) return
    isTapped = true
    setTimeout(() => (isTapped = false))
  }
  addEventListener('click', begin, true)
  const watch = (owner: object, name: string, needsTap = (_given: unknown[], _owner: unknown) => true) => {
    const call = Reflect.get(owner, name)
    Reflect.set(owner, name, function (this: unknown, ...given: unknown[]) {
      if (!isTapped && needsTap(given, this)) console.error(`too late after the tap for iPhones: ${name}`)
      return Reflect.apply(call, this, given)
    })
  }
  watch(window, 'open', ([, target]) => target !== '_self')
  // Only encrypted pages have it.
  if (navigator.clipboard) watch(navigator.clipboard, 'writeText')
  watch(HTMLInputElement.prototype, 'click', (_, input) => (input as HTMLInputElement).type === 'file')
}

interface PhoneOptions extends Visitor {
  height?: number
  /** In a real mall's build, on a plain web server. All these phones share one mall. */
  isOutside?: boolean
  /** Before the first page opens. */
  before?: (page: Page) => Promise<unknown>
  /** A phone whose demo mall this one shares. */
  beside?: Phone
}

/** Opens the app at a route, with a demo mall of its own. */
export async function openPhone(route: string, { beside, isOutside, before, ...options }: PhoneOptions = {}) {
  const server = inject(isOutside ? 'outside' : 'server')
  if (!server.startsWith('http')) throw new Error(server)
  browser ??= await openBrowser()
  const page = await takePhone(browser, server, { ...options, mall: inject('server') })
  await page.addInitScript(nameLateCalls)
  await before?.(page)
  const mall = beside?.mall ?? randomUUID().replaceAll('-', '')
  await page.context().addCookies([{ name: 'mall', value: mall, url: server }])
  const phone = new Phone(page, mall)
  phones.push(phone)
  await page.goto(route)
  return phone
}

afterEach(async () => {
  const problems = phones.flatMap((phone) => phone.problems)
  await Promise.all(phones.splice(0).map(({ page }) => page.context().close()))
  expect(problems, 'logged errors and warnings').toEqual([])
})

afterAll(() => browser?.close())
