import {
  inject,
  markRaw,
  nextTick,
  onMounted,
  onScopeDispose,
  ref,
  watch,
  type Component,
  type InjectionKey,
  type Ref,
} from 'vue'
import { readingMs, toast } from '../toast'
import { formatAddress, isSamePage, type Address, type QueryInput } from './address'
import type { AnswerHandlers, PageAnswers, PageBar, PageHooks, PageInstance } from './pageInstance'
import { pageStack } from './stack'

export const pageKey: InjectionKey<PageInstance> = Symbol('page')
/** Where `PageHead` and `PageFoot` draw: above and below what scrolls. */
export const pageEdgesKey: InjectionKey<Record<'head' | 'end' | 'foot', Ref<HTMLElement | undefined>>> =
  Symbol('page edges')

export interface PageOptions extends Partial<PageBar> {
  title?: string
}

function handleOf(page: PageInstance) {
  return {
    key: page.key,
    route: page.address.route,
    /** The query as it came; pages of their own read it with `useQuery`. */
    query: page.address.query,
    bar: page.bar,
    setTitle: (title: string) => void (page.bar.title = title),
    /** Tells the opener; whether and when this page closes is its own affair. */
    answer<Name extends keyof PageAnswers>(name: Name, answer: PageAnswers[Name]) {
      page.answers[name]?.(answer)
    },
    /** Goes back, unless the person has left the page meanwhile: for the way back after a reply. */
    back: () => {
      if (page.state.visible) navBack()
    },
    /** Opens a page, unless the person has left this one meanwhile: for the way on after a reply. */
    open: (...target: Parameters<typeof openPage>) => {
      if (page.state.visible) openPage(...target)
    },
    /** Gives way to another page, unless the person has left this one meanwhile. */
    redirect: (route: string, query?: QueryInput) => {
      if (page.state.visible) redirectTo(route, query)
    },
    /**
     * Draws a component over the content. Unlike a dialog it may open further pages, and is there again on the way back:
     * it stays, with its state, as long as the page does, and gets new props when it is drawn again.
     */
    overlay: (component: Component, props: object) => void page.overlays.set(markRaw(component), props),
    /** Runs later, unless the person has left the page by then. */
    later: (ms: number, work: () => void) => page.later(ms, work),
    /** The same for what the page moves on to, be it another page or its own new state: until then no button submits. */
    moveOnLater: (ms: number, moveOn: () => void) => page.later(ms, moveOn, true),
    /** Goes back once the person has read the notice. */
    backLater: (ms = 1000) => page.later(ms, navBack, true),
    /** A reload opens that page instead: for a page whose work must not be done twice. */
    reloadAs: (target?: string) => pageStack().succeed(page, target),
    /** The person has gone on to another page. */
    hasLeft: () => !page.state.visible,
    /** Resolves the next time that the page comes to the front. */
    comesBack: () =>
      new Promise<void>((resolve) => {
        const hear = () => {
          page.hooks.show.delete(hear)
          resolve()
        }
        page.hooks.show.add(hear)
      }),
    /** The same, or the page is about to move on by itself. */
    isLeaving: () => page.isMovingOn || !page.state.visible,
  }
}

export type OwnPage = ReturnType<typeof handleOf>

/** The page that a component stands on. Called by the page itself it also names the page's title and bar. */
export function usePage(options: PageOptions = {}) {
  const page = inject(pageKey, undefined)
  if (!page) throw new Error('usePage() belongs into a component on a page')
  Object.assign(page.bar, options)
  return handleOf(page)
}

/** The same for work that begins with a tap and no component does: called before the first call to the server. */
export function pageInFront() {
  const { top } = pageStack()
  if (!top) throw new Error('no page is open')
  return handleOf(top)
}

/** What scripts write into a link for a value that isn't there. */
const noValues = ['undefined', 'null']

type QueryDefault = string | number | boolean
type QueryValues<Defaults> = {
  [Name in keyof Defaults]: Defaults[Name] extends number
    ? number
    : Defaults[Name] extends boolean
      ? boolean
      : string
}

/**
 * The page's query, each value of the kind of its default: `useQuery({ id: 0, type: '' })`.
 * What is missing, or no number where one is due, gives the default.
 */
export function useQuery<Defaults extends Record<string, QueryDefault>>(
  defaults: Defaults,
): QueryValues<Defaults> {
  const page = inject(pageKey, undefined)
  const query = page?.address.query ?? {}
  const read = Object.entries(defaults).map(([name, fallback]) => {
    const text = query[name]
    if (text === undefined || noValues.includes(text)) return [name, fallback]
    if (typeof fallback === 'number')
      return [name, text.trim() && Number.isFinite(Number(text)) ? Number(text) : fallback]
    if (typeof fallback === 'boolean') return [name, text === '1' || text === 'true']
    return [name, text]
  })
  const values = Object.fromEntries(read) as QueryValues<Defaults>
  Object.assign(page?.read ?? {}, values)
  return values
}

/**
 * What a page is about, as an address: its route and what it reads of its query, whoever has shared it and whatever the
 * link has filled in.
 */
export function usePageSubject() {
  const { address, read } = inject(pageKey, undefined) ?? {}
  const query = { ...read, pid: undefined, money: undefined, remark: undefined }
  return formatAddress({ route: address?.route ?? '', query })
}

function useHook<Name extends keyof PageHooks>(name: Name, hook: PageHooks[Name]) {
  const page = inject(pageKey, undefined)
  page?.hooks[name].add(hook)
  onScopeDispose(() => page?.hooks[name].delete(hook))
  return page
}

/** Each time the page comes to the front, the first time too; a part that joins a shown page hears it at once. */
export function onPageShow(hook: PageHooks['show']) {
  const page = useHook('show', hook)
  if (page?.isReady && page.state.visible) onMounted(hook)
}
/** Each time the page comes to the front again: for what may have changed meanwhile. */
export function onPageShowAgain(hook: PageHooks['show']) {
  // For a part that is built while its page is covered the next showing is a return, too.
  let hasShown = inject(pageKey, undefined)?.state.visible === false
  onPageShow(() => {
    if (hasShown) hook()
    hasShown = true
  })
}
export const onPageHide = (hook: PageHooks['hide']) => useHook('hide', hook)
/** For notices of what a page does by itself: on the page that the person has gone on to they would only puzzle. */
export function usePageToast() {
  const page = inject(pageKey, undefined)
  return (text: string) => {
    const left = readingMs()
    // "提现成功" isn't followed by a failure before it has been read.
    if (left && page) page.later(left, () => toast(text))
    else if (page?.state.visible ?? true) toast(text)
  }
}
/** Each time the person comes back to this page from another app or web page. */
export function onReturn(hook: () => void) {
  const page = inject(pageKey, undefined)
  const tell = () => {
    if (!document.hidden && page?.state.visible) hook()
  }
  document.addEventListener('visibilitychange', tell)
  onScopeDispose(() => document.removeEventListener('visibilitychange', tell))
}
/** Each time the phone gets its connection back while this page is in front. */
export function onReconnect(hook: () => void) {
  const page = inject(pageKey, undefined)
  const tell = () => {
    if (page?.state.visible) hook()
  }
  window.addEventListener('online', tell)
  onScopeDispose(() => window.removeEventListener('online', tell))
}
export const onReachBottom = (hook: PageHooks['reachBottom']) => useHook('reachBottom', hook)
/** Pulling down shows its indicator until the returned promise settles. */
export const onPullDown = (hook: PageHooks['pullDown']) => useHook('pullDown', hook)
/** Each time somebody has searched on the page, also for the same words again: what they find may have changed. */
export const onPageSearch = (hook: PageHooks['search']) => useHook('search', hook)
/** For search fields: tells so once what goes by the words has begun to load. */
export function usePageSearch() {
  const page = inject(pageKey, undefined)
  return () => nextTick(() => void page?.call('search'))
}
export const onPageScroll = (hook: PageHooks['scroll']) => useHook('scroll', hook)
/** Answer true to stay on the page. */
export const onBackPress = (hook: PageHooks['backPress']) => useHook('backPress', hook)
export const onPageShare = (hook: PageHooks['share']) => useHook('share', hook)

/** A value that the page above hands back with `goNavigateBack(field, value)`. */
export function useHanded<Value>(field: string, initial: Value): Ref<Value> {
  const value = ref(initial) as Ref<Value>
  useHook('handed', (name, handed) => {
    if (name === field) value.value = handed as Value
  })
  return value
}

/** For what somebody fills in without typing, such as stars and pictures: from then on nothing loads it anew by itself. */
export function keepInput(values: object) {
  const page = inject(pageKey, undefined)
  watch(
    () => values,
    () => page && (page.isTyped = true),
    { deep: true },
  )
}

/** Opens a page over this one; a tab page is switched to instead. `on` hears what the opened page answers. */
export function openPage(route: string, query?: QueryInput, { on }: { on?: AnswerHandlers } = {}) {
  pageStack().push(route, query, on)
}

/** Opens a page in place of this one. */
export function redirectTo(route: string, query?: QueryInput) {
  pageStack().redirect(route, query)
}

/** How many pages lie over the nearest that is meant; below zero when none is open. */
const pagesOver = (isMeant: (address: Address) => boolean) =>
  [...pageStack().open].reverse().findIndex((page) => isMeant(page.address))

/** Goes back to a page that lies open below, as it was left; else opens it in place of this one. */
export function returnTo(url: string) {
  const target = pageStack().resolve(url)
  const above = pagesOver((address) => isSamePage(address, target))
  if (above > 0) backBy(above)
  else redirectTo(url)
}

/**
 * Opens a route without stacking it twice: on top it is opened anew, further below it is gone back to as it was left,
 * whatever its query. A page that shows one record of many is opened with `openPage`.
 */
export function linkJump(url: string) {
  const stack = pageStack()
  const target = stack.resolve(url)
  const above = pagesOver((address) => address.route === target.route)
  if (above < 0 || stack.isTab(target)) stack.push(url)
  else if (above === 0) stack.redirect(url)
  else stack.back(above)
}

/** Closes all pages and starts anew on one. */
export function relaunch(route: string, query?: QueryInput) {
  pageStack().relaunch(route, query)
}

/** Back one page, or to the home page when this is the only one. */
export function navBack() {
  pageStack().back()
}

export function backBy(count: number) {
  pageStack().back(count)
}

export function goNavigateBack(field: string, value: unknown) {
  pageStack().open.at(-2)?.call('handed', field, value)
  navBack()
}
