import { shallowReactive, type Component } from 'vue'
import { closeDialog, closeDialogs, openDialogs } from '../dialogs'
import {
  type Address,
  type QueryInput,
  formatAddress,
  isSamePage,
  parseAddress,
  resolveAddress,
} from './address'
import { BrowserHistory } from './browserHistory'
import { PageInstance, type AnswerHandlers } from './pageInstance'
import { wayOutOfPopup } from './popups'

export interface PageModule {
  default: Component
  /** Sends the first call of the page that the app starts on, before it is there; settles with the reply. */
  prepare?: () => Promise<void>
}
export type PageLoader = () => Promise<PageModule>
/** Nothing for a route that the app doesn't have. */
export type FindPage = (route: string) => Promise<PageLoader | undefined>

export interface Tab {
  /** With a query where the page shows one of many. */
  route: string
  text: string
  /** A name of the icon font, or a picture's address. */
  icon: string
}

export interface StackOptions {
  /** What loads a page's code when it is opened. */
  findPage: FindPage
  /** The mall's own; known once its configuration is there. */
  homeRoute: () => string
  /** The pages of the bottom tab bar, which live as long as the app does. */
  tabs: () => readonly Tab[]
  /** Runs for each page before it is opened, with what its address carries. */
  beforeOpen?: (address: Address) => void
  /** Shares the page on top; pages that answer a share get a button for it. */
  share?: () => void
}

/** How the browser's history names a page. */
const entryOf = (page: PageInstance) => page.successor.value ?? page.address

class PageStack {
  /** The open pages, lowest first; the last is the one that is seen. */
  readonly open = shallowReactive<PageInstance[]>([])
  /** Tab pages that another tab covers. */
  readonly parked = shallowReactive<PageInstance[]>([])
  private readonly components = new Map<string, Component | undefined>()
  private nextKey = 1
  private readonly history: BrowserHistory

  constructor(readonly options: StackOptions) {
    this.history = new BrowserHistory(options.homeRoute, (pages, by) => this.follow(pages, by))
  }

  get top() {
    return this.open.at(-1)
  }

  /** The tab that shows an address: of pages that show one of many, the one with the same `id`. */
  tabOf({ route, query }: Address) {
    return this.options.tabs().find((tab) => {
      const own = parseAddress(tab.route)
      return own.route === route && own.query.id === query.id
    })
  }

  isTab(address: Address) {
    return this.tabOf(address) !== undefined
  }

  /** A page whose code is there is drawn at once, without an empty frame before. */
  loadedPage(route: string) {
    return this.components.get(route)
  }

  /** Whether the app has a page at an address. */
  async has(address: string) {
    return Boolean(await this.options.findPage(this.resolve(address).route))
  }

  async loadPage(route: string) {
    const load = await this.options.findPage(route)
    const page = await load?.()
    this.components.set(route, page?.default)
    return page
  }

  start(address: string) {
    const stored = BrowserHistory.storedPages()
    const first = resolveAddress(address)
    // Where the phone app starts, iOS names no path at all.
    if (first.route === '/') first.route = this.options.homeRoute()
    this.show([...stored.slice(0, -1), first].map((page) => this.create(page)))
  }

  private create(address: Address, answers?: AnswerHandlers) {
    this.options.beforeOpen?.(address)
    return new PageInstance(this.nextKey++, address, answers)
  }

  private show(pages: PageInstance[], { keepTabs = true } = {}) {
    const before = this.top
    const shown = new Set([undefined, ...pages.map(({ address }) => this.tabOf(address))])
    const tabs = [...this.parked, ...this.open].filter(({ address }) => !shown.has(this.tabOf(address)))
    this.open.splice(0, this.open.length, ...pages)
    this.parked.splice(0, this.parked.length, ...(keepTabs ? tabs : []))
    if (before !== this.top) {
      closeDialogs()
      before?.setVisible(false)
      // A tap marks the words under it, invisibly: browsers would look for that place on the covered page with each frame.
      getSelection()?.removeAllRanges()
    }
    this.top?.setVisible(true)
    // A page may have moved on as it was shown.
    this.history.show(this.open.map(entryOf))
  }

  /** Names what a reload opens in place of a page that has done its work; without a target the page itself again. */
  succeed(page: PageInstance, target?: string) {
    page.successor.value = target ? this.resolve(target) : undefined
    if (this.open.includes(page)) this.history.show(this.open.map(entryOf))
  }

  resolve(target: string, query?: QueryInput) {
    return resolveAddress(target, query, this.top?.address.route)
  }

  push(target: string, query?: QueryInput, answers?: AnswerHandlers) {
    const address = this.resolve(target, query)
    const tab = this.tabOf(address)
    if (tab) this.switchTab(tab, address)
    else this.show([...this.open, this.create(address, answers)])
  }

  redirect(target: string, query?: QueryInput) {
    const address = this.resolve(target, query)
    const tab = this.tabOf(address)
    if (tab) return this.switchTab(tab, address)
    // A list that something was bought from shows it in its new state: below it the old one would only be in the way.
    const below = this.open.at(-2)
    const replaced = below && isSamePage(below.address, address) ? 2 : 1
    this.show([...this.open.slice(0, -replaced), this.create(address, this.open.at(-replaced)?.answers)])
  }

  /** Closes every page, the covered tabs too, and starts anew on one. */
  relaunch(target: string, query?: QueryInput) {
    this.show([this.create(this.resolve(target, query))], { keepTabs: false })
  }

  /** A tab page is shown as it was left; with a query beyond the tab's own it is opened anew. */
  private switchTab(tab: Tab, address: Address) {
    const own = parseAddress(tab.route).query
    const isNew = Object.entries(address.query).some(([name, value]) => own[name] !== value)
    const held = [...this.parked, ...this.open].find((page) => this.tabOf(page.address) === tab)
    this.show([held && !isNew ? held : this.create(address)])
  }

  /** Goes back by `count` pages, to the home page from the last one. A page may refuse. */
  back(count = 1) {
    if (this.isRefused()) return
    if (this.open.length > 1) this.show(this.open.slice(0, Math.max(1, this.open.length - count)))
    else if (this.top?.address.route !== this.options.homeRoute()) this.redirect(this.options.homeRoute())
  }

  private isRefused() {
    return this.top?.call('backPress').some(Boolean)
  }

  /** The browser's own buttons, and the phone's, ask for the pages of another entry. */
  private follow(pages: Address[], by: number) {
    const popup = wayOutOfPopup()
    if (by < 0 && (openDialogs.length || popup || this.top?.hooks.backPress.size)) {
      // Each is asked on the page's own entry: it may stay, or open another page instead.
      this.history.returnBy(-by)
      // Who goes back means what lies on top.
      if (closeDialog()) return
      if (popup) return popup.click()
      if (this.isRefused()) return
    }
    const held = (address: Address, level: number) => {
      const there = this.open.slice(level, level + 1)
      const isNamed = (page: PageInstance) => formatAddress(entryOf(page)) === formatAddress(address)
      return (
        [...there, ...this.parked].find(isNamed) ??
        // What a covered page is called by now stands in the newest entry alone.
        there.find((page) => by < 0 && page.address.route === address.route)
      )
    }
    this.show(pages.map((address, level) => held(address, level) ?? this.create(address)))
  }

  /** Settles when the browser's address and history show the open pages. */
  settled() {
    return this.history.settled()
  }

  close() {
    this.show([], { keepTabs: false })
    this.history.close()
  }
}

let stack: PageStack | undefined

export function createPageStack(options: StackOptions) {
  stack?.close()
  stack = new PageStack(options)
  return stack
}

export function pageStack() {
  if (!stack) throw new Error('the page stack is created at start-up')
  return stack
}
