import { createPinia } from 'pinia'
import { vi } from 'vitest'
import { createApp } from 'vue'
import App from '@/App.vue'
import { findAppPage } from '@/appPages'
import { endLoading } from '@/platform/loading'
import { navBack, openPage, pageStack, type PageLoader, type QueryInput } from '@/platform/pages'
import { endReading } from '@/platform/toast'
import { startApp } from '@/start'
import { signOut } from '@/utils/session/session'
import { useTransport, type WireCall } from '@/utils/server/transport'
import { Mall } from '@mall/index'
import { storedSession, type Visitor } from '@mall/stock/people/sessions'
import { whenTestEnds } from './endings'
import { loseReplies } from './faults'
import { phone } from './phone'

// With the frames, so that what opens and closes in steps ends as the clock moves.
const faked = [
  'setTimeout',
  'clearTimeout',
  'setInterval',
  'clearInterval',
  'Date',
  'requestAnimationFrame',
  'cancelAnimationFrame',
] as const

interface OpenOptions extends Visitor {
  /** A mall that the test has prepared, or that another app of the same test has used. */
  mall?: Mall
  /** False keeps what the phone has stored since the last app of this test. */
  freshPhone?: boolean
  /** Pages of the test's own, beside the app's or in their place. */
  pages?: Record<string, PageLoader>
}

let running: OpenApp | undefined

/** The app as a person holds it. Everything is found by what is written there. */
export class OpenApp {
  private changes = 0
  private readonly observer = new MutationObserver((records) => (this.changes += records.length))

  private unmount = () => {}

  constructor(
    readonly mall: Mall,
    private readonly pages: Record<string, PageLoader> = {},
  ) {
    this.observer.observe(document.body, {
      subtree: true,
      childList: true,
      characterData: true,
      attributes: true,
    })
    const handle = (call: WireCall) => mall.handle(call)
    useTransport(async (call) => ({ status: 200, text: await handle(call) }))
    phone.mall = handle
  }

  async start() {
    const view = document.createElement('div')
    view.id = 'app'
    document.body.replaceChildren(view)
    const app = createApp(App)
    this.unmount = () => app.unmount()
    const started = startApp(app, createPinia(), async (route) => this.pages[route] ?? findAppPage(route))
    let isStarting = true
    void started.finally(() => (isStarting = false))
    while (isStarting) await vi.advanceTimersByTimeAsync(10)
    await this.settle()
  }

  /** The browser's reload: the app starts anew at its present address; the phone and the mall stay as they are. */
  async reload() {
    await this.stop()
    await this.start()
  }

  /** The browser's own back button; with 1 the forward button. */
  async browserBack(by = -1) {
    history.go(by)
    await this.settle()
  }

  /** The page that is seen, and what lies over it. */
  get screen(): HTMLElement[] {
    const root = document.querySelector<HTMLElement>('#app')
    return [...(root?.querySelectorAll<HTMLElement>('.app > *') ?? []), ...(root?.children ?? [])].filter(
      (element): element is HTMLElement =>
        element instanceof HTMLElement && !element.matches('.app') && isVisible(element),
    )
  }

  get text() {
    return this.screen.map(visibleText).join(' ').replace(/\s+/g, ' ')
  }

  get route() {
    return pageStack().top?.address.route
  }

  get query() {
    return pageStack().top?.address.query
  }

  /** Waits until calls are answered and the page rests. */
  async settle() {
    for (let quiet = 0, rounds = 0; quiet < 3; rounds += 1) {
      if (rounds === 400) throw new Error(`${this.route} never rests: ${this.text.slice(0, 800)}`)
      const before = this.changes
      await vi.dynamicImportSettled()
      await vi.advanceTimersByTimeAsync(16)
      quiet = before === this.changes ? quiet + 1 : 0
    }
  }

  async wait(ms: number) {
    await vi.advanceTimersByTimeAsync(ms)
    await this.settle()
  }

  /** The smallest visible element with this text, label or placeholder; popups are looked through first. */
  find(words: string, index = 0): HTMLElement {
    const found = this.all(words)[index]
    if (!found) throw new Error(`"${words}" isn't on the screen of ${this.route}: ${this.text.slice(0, 800)}`)
    return found
  }

  has(words: string) {
    return this.all(words).length > 0
  }

  private all(words: string) {
    const elements = [...this.screen]
      .reverse()
      .flatMap((layer) => [...layer.querySelectorAll<HTMLElement>('*')])
    const seen = elements.filter(isVisible)
    const isLabelled = (element: Element) => element.getAttribute('aria-label') === words
    const written = seen.filter((element) =>
      [ownText(element), element.getAttribute('placeholder')].includes(words),
    )
    // "返回" is a page's own button before it is the arrow in the bar.
    const named = [...written, ...seen.filter((element) => isLabelled(element) && !written.includes(element))]
    if (named.length) return named
    const containing = seen.filter((element) => visibleText(element).trim() === words)
    return containing.filter(
      (element) => !containing.some((other) => other !== element && element.contains(other)),
    )
  }

  /** Whether people can change it: not while what stands there is being sent. */
  isInert(words: string, index = 0) {
    return this.find(words, index).closest('[inert]:not([inert=false])') !== null
  }

  async tap(words: string, index = 0) {
    press(this.find(words, index))
    await this.settle()
  }

  /** Taps twice before anything can answer. */
  async doubleTap(words: string) {
    const element = this.find(words)
    press(element)
    press(element)
    await this.settle()
  }

  async type(field: string, text: string) {
    const found = this.find(field)
    const input = found.matches('input, textarea')
      ? found
      : (found.closest('.van-cell') ?? found.closest('label'))?.querySelector('input, textarea')
    if (!(input instanceof HTMLInputElement || input instanceof HTMLTextAreaElement))
      throw new Error(`"${field}" is no field`)
    if (input.disabled || input.readOnly) throw new Error(`"${field}" can't be typed into`)
    input.value = text
    input.dispatchEvent(new Event('input', { bubbles: true }))
    input.dispatchEvent(new Event('change', { bubbles: true }))
    await this.settle()
  }

  /** Types on the keyboard of the phone: the digits of a pay password. */
  async press(keys: string) {
    for (const key of keys) document.dispatchEvent(new KeyboardEvent('keydown', { key }))
    await this.settle()
  }

  async open(route: string, query?: QueryInput) {
    openPage(route, query)
    await this.settle()
  }

  async back() {
    navBack()
    await this.settle()
  }

  async reachBottom() {
    pageStack().top?.call('reachBottom')
    await this.settle()
  }

  async pullDown() {
    pageStack().top?.call('pullDown')
    await this.settle()
  }

  private async stop() {
    await pageStack().settled()
    pageStack().close()
    this.unmount()
    endReading()
    document.body.replaceChildren()
  }

  async close() {
    await this.stop()
    this.observer.disconnect()
  }
}

/** A tap on the words of a disabled button does nothing, either. */
function press(element: HTMLElement) {
  if (!element.closest('button:disabled')) element.click()
}

function isVisible(element: HTMLElement): boolean {
  for (let at: HTMLElement | null = element; at; at = at.parentElement) {
    if (at.style.display === 'none' || at.hidden) return false
  }
  return true
}

function ownText(element: HTMLElement) {
  return [...element.childNodes]
    .filter((node) => node.nodeType === Node.TEXT_NODE)
    .map((node) => node.textContent)
    .join('')
    .trim()
}

function visibleText(element: HTMLElement): string {
  return [...element.childNodes]
    .map((node) => {
      if (node.nodeType === Node.TEXT_NODE) return node.textContent ?? ''
      if (!(node instanceof HTMLElement) || node.style.display === 'none') return ''
      if (node instanceof HTMLInputElement || node instanceof HTMLTextAreaElement)
        return ` ${node.value || node.placeholder} `
      return ` ${visibleText(node)} `
    })
    .join('')
}

/** Starts the app at a route, with the demo mall answering in the same process. */
export async function openApp(route: string, options: OpenOptions = {}) {
  const { mall = new Mall(), freshPhone = true, pages } = options
  await running?.close()
  if (!vi.isFakeTimers()) vi.useFakeTimers({ toFake: [...faked] })
  if (freshPhone) localStorage.clear()
  history.replaceState(null, '', route)
  for (const [key, value] of Object.entries(storedSession(mall, options))) localStorage.setItem(key, value)
  if (!running) whenTestEnds(putAway)
  running = new OpenApp(mall, pages)
  loseReplies(running)
  await running.start()
  return running
}

async function putAway() {
  await running?.close()
  // Some pages tell the mall that they were left: it may have yet to load what answers them.
  await vi.dynamicImportSettled()
  running = undefined
  endLoading()
  // Else the next test of this worker would begin after somebody else's session.
  signOut()
}
