import type { Address } from './address'
import { formatAddress } from './address'

interface EntryState {
  /** The open pages, lowest first, so that a reload can go back through them. */
  pages: Address[]
}

function pagesOf(state: unknown): Address[] {
  return (state as EntryState | null)?.pages ?? []
}

/** How many pages the browser's present entry stands for. */
const depth = () => Math.max(pagesOf(history.state).length, 1)

/**
 * Keeps the browser's address and history beside the page stack, one entry for each page.
 * Going back in a browser ends later than the call does, so the steps wait for one another.
 */
export class BrowserHistory {
  private steps: Promise<void> = Promise.resolve()
  private arrived: (() => void) | undefined

  private readonly onPop = ({ state }: PopStateEvent) => {
    if (this.arrived) return this.arrived()
    const pages = pagesOf(state)
    if (pages.length) this.moved(pages)
  }

  /** `moved` hears which pages the browser's own back and forward buttons ask for. */
  constructor(private readonly moved: (pages: Address[]) => void) {
    window.addEventListener('popstate', this.onPop)
  }

  close() {
    window.removeEventListener('popstate', this.onPop)
  }

  /** The pages that were open before a reload. */
  static storedPages() {
    return pagesOf(history.state)
  }

  /** Makes the browser show the open pages. */
  show(pages: Address[]) {
    const top = pages.at(-1)
    if (!top) return
    this.queue(async () => {
      if (depth() > pages.length) await this.go(pages.length - depth())
      const write = depth() < pages.length ? 'pushState' : 'replaceState'
      history[write]({ pages }, '', formatAddress(top))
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
      // A browser that has no such entry never answers.
      const patience = setTimeout(done, 500)
      this.arrived = done
      history.go(by)
    })
  }
}
