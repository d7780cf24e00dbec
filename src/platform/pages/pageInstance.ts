import { reactive, shallowReactive, shallowRef, type Component } from 'vue'
import type { Address } from './address'

/** What an opened page may answer to its opener, by event name. Add-ons add theirs beside their pages. */
export interface PageAnswers {
  /** The opener's data changed. */
  update: unknown
  refresh: unknown
}

export type AnswerHandlers = { [Name in keyof PageAnswers]?: (answer: PageAnswers[Name]) => void }

export interface ShareContent {
  title: string
  route: string
  picture?: string
  /** Below the title, where a chat shows it. */
  description?: string
}

export interface PageHooks {
  show: () => void
  hide: () => void
  reachBottom: () => void
  pullDown: () => unknown
  search: () => void
  scroll: (top: number) => void
  /** Answers true to stay on the page. */
  backPress: () => boolean
  /**
   * Answers nothing when there is nothing to share after all, which the person has been told. `forMenu`: WeChat only wants
   * to know what its own menu would send, so nothing is said, counted or given away.
   */
  share: (forMenu?: boolean) => ShareContent | undefined | Promise<ShareContent | undefined>
  /** The page above handed back a value. */
  handed: (field: string, value: unknown) => void
}

export interface PageBar {
  title: string
  /** False for pages that draw their own bar. */
  shown: boolean
  /** False for pages without a way back. */
  back: boolean
  background: string
  color: string
  /** True for a page that shows the mall's tabs though it is none of them. */
  tabs: boolean
  /** The number on its tab; none for 0. */
  badge: number
  /** A colour of the page's own in place of the mall's. */
  accent: string
}

type HookSets = { [Name in keyof PageHooks]: Set<PageHooks[Name]> }

/** One open page. It lives, with its state, until it is closed. */
export class PageInstance {
  readonly hooks: HookSets = reactive({
    show: new Set(),
    hide: new Set(),
    reachBottom: new Set(),
    pullDown: new Set(),
    search: new Set(),
    scroll: new Set(),
    backPress: new Set(),
    share: new Set(),
    handed: new Set(),
  }) as HookSets
  readonly bar: PageBar = reactive({
    title: '',
    shown: true,
    back: true,
    background: '',
    color: '',
    tabs: false,
    badge: 0,
    accent: '',
  })
  readonly answers: AnswerHandlers
  /** What lies over the content, with its props. */
  readonly overlays = shallowReactive(new Map<Component, object>())
  /** `seen`: shown at least once. After a reload the pages below load only when the person comes back to them. */
  readonly state = reactive({ visible: false, seen: false })
  /** The page's component is there and may hear its hooks. */
  isReady = false
  /** Somebody has filled something in: what loads anew by itself must not take that away. */
  isTyped = false
  /** Or has ticked or counted something, which a refusal must not take away either. */
  isTicked = false
  /** What the page makes of its query, by name. */
  readonly read: Record<string, string | number | boolean> = {}
  /** What a reload opens in place of this page. */
  readonly successor = shallowRef<Address>()
  /** Whether the page moves on with each. */
  private timers = new Map<ReturnType<typeof setTimeout>, boolean>()

  constructor(
    readonly key: number,
    readonly address: Address,
    answers: AnswerHandlers = {},
  ) {
    this.answers = answers
  }

  /** Answers what the hooks do, without those that fail: a broken page can be left, too. */
  call<Name extends keyof PageHooks>(name: Name, ...values: Parameters<PageHooks[Name]>) {
    const hooks = [...this.hooks[name]] as ((
      ...values: Parameters<PageHooks[Name]>
    ) => ReturnType<PageHooks[Name]>)[]
    return hooks.flatMap((hook) => {
      try {
        return [hook(...values)]
      } catch (error) {
        console.error(error)
        return []
      }
    })
  }

  setVisible(visible: boolean) {
    if (this.state.visible === visible) return
    this.state.visible = visible
    this.state.seen ||= visible
    if (!visible) this.clearTimers()
    if (this.isReady) this.call(visible ? 'show' : 'hide')
  }

  becomeReady() {
    this.isReady = true
    if (this.state.visible) this.call('show')
  }

  /** What the page has begun ends, as when it is left; its component is about to be drawn anew. */
  startAnew() {
    this.clearTimers()
    this.overlays.clear()
    if (this.isReady && this.state.visible) this.call('hide')
    this.isReady = false
  }

  /** Runs later, unless the page has been left by then, or already is. */
  later(ms: number, work: () => void, movesOn = false) {
    if (!this.state.visible) return
    const timer = setTimeout(() => {
      this.timers.delete(timer)
      work()
    }, ms)
    this.timers.set(timer, movesOn)
  }

  get isMovingOn() {
    return [...this.timers.values()].includes(true)
  }

  private clearTimers() {
    for (const timer of this.timers.keys()) clearTimeout(timer)
    this.timers.clear()
  }
}
