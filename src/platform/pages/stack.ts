import { shallowReactive } from 'vue'
import type { Component } from 'vue'
import type { Address, QueryInput } from './address'
import { resolveAddress } from './address'
import { BrowserHistory } from './browserHistory'
import { PageInstance } from './pageInstance'
import type { AnswerHandlers } from './pageInstance'

export type PageLoader = () => Promise<{ default: Component }>

export interface Tab {
  route: string
  text: string
  /** A name of the icon font, or a picture's address. */
  icon: string
}

export interface StackOptions {
  /** Route to page; the page's code is loaded when it is opened. */
  pages: Record<string, PageLoader>
  homeRoute: string
  /** The pages of the bottom tab bar, which live as long as the app does. */
  tabs: () => readonly Tab[]
  /** Runs for each page before it is opened, with what its address carries. */
  beforeOpen?: (address: Address) => void
}

class PageStack {
  /** The open pages, lowest first; the last is the one that is seen. */
  readonly open = shallowReactive<PageInstance[]>([])
  /** Tab pages that another tab covers. */
  readonly parked = shallowReactive<PageInstance[]>([])
  private nextKey = 1
  private readonly history = new BrowserHistory((change, pages) => this.follow(change, pages))

  constructor(readonly options: StackOptions) {}

  get top() {
    return this.open.at(-1)
  }

  isTab(route: string) {
    return this.options.tabs().some((tab) => tab.route === route)
  }

  start(address: string) {
    const stored = BrowserHistory.storedPages()
    const first = resolveAddress(address === '/' ? this.options.homeRoute : address)
    this.replaceAll([...stored.slice(0, -1), first].map((page) => this.create(page)))
  }

  private create(address: Address, answers?: AnswerHandlers) {
    this.options.beforeOpen?.(address)
    return new PageInstance(this.nextKey++, address, answers)
  }

  private replaceAll(pages: PageInstance[], parked: PageInstance[] = []) {
    const before = this.top
    const kept = new Set([...pages, ...parked])
    for (const page of [...this.open, ...this.parked]) if (!kept.has(page)) page.clearTimers()
    this.open.splice(0, this.open.length, ...pages)
    this.parked.splice(0, this.parked.length, ...parked)
    if (before !== this.top) before?.setVisible(false)
    this.top?.setVisible(true)
    this.history.show(pages.map((page) => page.address))
  }

  resolve(target: string, query?: QueryInput) {
    return resolveAddress(target, query, this.top?.address.route)
  }

  push(target: string, query?: QueryInput, answers?: AnswerHandlers) {
    const address = this.resolve(target, query)
    if (this.isTab(address.route)) return this.switchTab(address)
    this.replaceAll([...this.open, this.create(address, answers)], this.parked.slice())
  }

  redirect(target: string, query?: QueryInput) {
    const address = this.resolve(target, query)
    if (this.isTab(address.route)) return this.switchTab(address)
    this.replaceAll([...this.open.slice(0, -1), this.create(address, this.top?.answers)], this.parked.slice())
  }

  /** Closes every page, the covered tabs too, and starts anew on one. */
  relaunch(target: string, query?: QueryInput) {
    this.replaceAll([this.create(this.resolve(target, query))])
  }

  /** A tab page is shown as it was left; with a query it is opened anew. */
  private switchTab(address: Address) {
    const tabs = [...this.parked, ...this.open].filter((page) => this.isTab(page.address.route))
    const isNew = Object.keys(address.query).length > 0
    const held = tabs.find((page) => page.address.route === address.route)
    const shown = held && !isNew ? held : this.create(address)
    this.replaceAll(
      [shown],
      tabs.filter((page) => page !== held),
    )
  }

  /** Goes back by `count` pages, to the home page from the last one. A page may refuse. */
  back(count = 1) {
    if (this.top?.call('backPress').some(Boolean)) return false
    if (this.open.length === 1) {
      if (this.top?.address.route !== this.options.homeRoute) this.redirect(this.options.homeRoute)
      return true
    }
    this.replaceAll(this.open.slice(0, Math.max(1, this.open.length - count)), this.parked.slice())
    return true
  }

  /** The browser's own buttons were used. */
  private follow(change: number, pages: Address[]) {
    if (change < 0) {
      if (this.top?.call('backPress').some(Boolean)) return false
      this.replaceAll(this.open.slice(0, Math.max(1, this.open.length + change)), this.parked.slice())
      return true
    }
    const forward = pages.slice(this.open.length).map((page) => this.create(page))
    this.replaceAll([...this.open, ...forward], this.parked.slice())
    return true
  }

  settled() {
    return this.history.settled()
  }

  close() {
    this.replaceAll([])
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
