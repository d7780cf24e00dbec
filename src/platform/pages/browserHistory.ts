import type { Address } from './address'
import { formatAddress } from './address'

interface EntryState {
  /** The open pages, lowest first, so that a reload can go back through them. */
  pages: Address[]
}

function pagesOf(state: unknown): Address[] {
  return (state as EntryState | null)?.pages ?? []
}

/**
 * Keeps the browser's address and history beside the page stack, one entry for each page.
 * Going back in a browser ends later than the call does, so the steps wait for one another.
 */
export class BrowserHistory {
  private steps: Promise<void> = Promise.resolve()
  private arrived: (() => void) | undefined
  private depth = Math.max(pagesOf(history.state).length, 1)

  private readonly onPop = ({ state }: PopStateEvent) => {
    if (this.arrived) return this.arrived()
    const pages = pagesOf(state)
    const change = pages.length - this.depth
    if (!pages.length || change === 0) return
    if (this.moved(change, pages)) this.depth = pages.length
    else this.steps = this.steps.then(() => this.go(-change))
  }

  /** `moved` hears of the browser's own back and forward buttons and answers whether the app went along. */
  constructor(private readonly moved: (change: number, pages: Address[]) => boolean) {
    window.addEventListener('popstate', this.onPop)
  }

  close() {
    window.removeEventListener('popstate', this.onPop)
  }

  /** The pages that were open before a reload. */
  static storedPages() {
    return pagesOf(history.state)
  }

  /** Makes the browser show the open pages; they are at most one more than before. */
  show(pages: Address[]) {
    this.steps = this.steps.then(async () => {
      const top = pages.at(-1)
      if (!top) return
      if (this.depth > pages.length) await this.go(pages.length - this.depth)
      const write = this.depth < pages.length ? 'pushState' : 'replaceState'
      history[write]({ pages }, '', formatAddress(top))
      this.depth = pages.length
    })
  }

  /** Settles when the browser shows what was asked so far. */
  settled() {
    return this.steps
  }

  private go(by: number) {
    return new Promise<void>((resolve) => {
      const done = () => {
        clearTimeout(patience)
        this.arrived = undefined
        resolve()
      }
      // A browser that has no such entry never answers.
      const patience = setTimeout(done, 500)
      this.arrived = done
      history.go(by)
    })
  }
}
