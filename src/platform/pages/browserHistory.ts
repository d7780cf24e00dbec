import { isApple } from '../systemInfo'
import { type Address, formatAddress } from './address'

interface EntryState {
  /** The open pages, lowest first, so that a reload can go back through them. */
  pages: Address[]
  /** The entry's place, counted from 1. */
  level: number
}

const stateNow = () => history.state as EntryState | null
/** 0 before the app has written an entry. */
const levelNow = () => stateNow()?.level ?? 0

/**
 * Keeps the browser's address and history beside the page stack, one entry for each page. The first entry is always the
 * home page: going back from a page that stands alone leads there, and only from there out of the mall.
 * Going back in a browser ends later than the call does, so the steps wait for one another.
 */
export class BrowserHistory {
  private steps: Promise<void> = Promise.resolve()
  private arrived: (() => void) | undefined
  /** The pages that were shown last, and their place. */
  private pages: Address[] = []
  private level = 0
  /** A place that the browser hasn't reached in time. */
  private overdue: number | undefined

  private readonly onPop = ({ state }: PopStateEvent) => {
    if (this.arrived) return this.arrived()
    const { pages = [], level = 0 } = (state as EntryState | null) ?? {}
    const isOverdue = level === this.overdue
    this.overdue = undefined
    // What stands there was to be written over.
    if (isOverdue) this.show(this.pages)
    else if (pages.length) this.moved(pages, level - this.level)
  }

  private readonly popups = new MutationObserver(() => {
    if (this.levelOf(this.pages) !== this.level) this.show(this.pages)
  })

  /** On the way back iPhones skip what was written without a tap: the first entries wait for one. */
  private isTapDue = isApple() && levelNow() === 0
  private readonly onTap = () => {
    this.isTapDue = false
    this.show(this.pages)
  }

  /** `moved` hears which pages the browser's own buttons ask for, and by how many entries they went: back is less than 0. */
  constructor(
    private readonly homeRoute: () => string,
    private readonly moved: (pages: Address[], by: number) => void,
  ) {
    window.addEventListener('popstate', this.onPop)
    if (this.isTapDue) window.addEventListener('click', this.onTap, { capture: true, once: true })
    this.popups.observe(document.body, { attributeFilter: ['class'] })
  }

  close() {
    window.removeEventListener('popstate', this.onPop)
    window.removeEventListener('click', this.onTap, { capture: true })
    this.popups.disconnect()
  }

  /** The pages that were open before a reload. */
  static storedPages() {
    return stateNow()?.pages ?? []
  }

  private standsOnHome([lowest]: Address[]) {
    return lowest?.route === this.homeRoute()
  }

  /** Back from the first entry leaves the mall: a popup over the home page has one of its own, which back can close it by. */
  private levelOf(pages: Address[]) {
    const hasPopup = document.body.classList.contains('van-overflow-hidden')
    return Math.max(pages.length + (this.standsOnHome(pages) ? 0 : 1), hasPopup ? 2 : 1)
  }

  /** Makes the browser show the open pages. */
  show(pages: Address[]) {
    const top = pages.at(-1)
    if (!top) return
    const home = { route: this.homeRoute(), query: {} }
    const standsOnHome = this.standsOnHome(pages)
    const level = this.levelOf(pages)
    this.pages = pages
    this.level = level
    if (this.isTapDue) return
    this.queue(async () => {
      if (levelNow() > level) await this.go(level - levelNow())
      if (levelNow() === 0 || (levelNow() === 1 && !standsOnHome))
        history.replaceState({ pages: [home], level: 1 }, '', home.route)
      // Pages that opened others by themselves before the first tap have no entry yet.
      for (let at = levelNow() + 1; at < level; at += 1) {
        const below = pages.slice(0, standsOnHome ? at : at - 1)
        history.pushState({ pages: below, level: at }, '', formatAddress(below.at(-1) ?? home))
      }
      const write = levelNow() < level ? 'pushState' : 'replaceState'
      history[write]({ pages, level }, '', formatAddress(top))
    })
  }

  /** Takes the browser back to the page that its own button has left. */
  returnBy(entries: number) {
    this.queue(() => this.go(entries))
  }

  /** Settles when the browser shows what was asked so far. */
  settled() {
    return this.steps
  }

  private queue(step: () => Promise<void>) {
    // A browser refuses too many entries in a short time; the next step then makes up for it.
    this.steps = this.steps.then(step).catch((error: unknown) => console.info('browser history', error))
  }

  private go(by: number) {
    return new Promise<void>((resolve) => {
      const done = () => {
        clearTimeout(patience)
        this.arrived = undefined
        resolve()
      }
      const target = levelNow() + by
      // A browser that has no such entry never answers.
      const patience = setTimeout(() => {
        this.overdue = target
        done()
      }, 500)
      this.arrived = done
      history.go(by)
    })
  }
}
