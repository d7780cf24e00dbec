import { type Pinia, setActivePinia } from 'pinia'
import { setToastDefaultOptions } from 'vant'
import type { App } from 'vue'
import { setEntryHooks, type EntryHooks } from '@/decorate/entryHooks'
import { createPageStack, pageNamedBy, pageStack, parseAddress, type FindPage } from '@/platform/pages'
import { whenIdle } from '@/platform/idle'
import { pause } from '@/platform/pause'
import { dropOutdated } from '@/platform/storage'
import { followTaps } from '@/platform/taps'
import { homeRoute, useRootStore } from '@/store/root'
import { followAppLife, noteDevice } from '@/utils/appLife'
import { buildConfig, signEntry } from './utils/server/buildConfig'
import { lostCode } from './utils/server/failure'
import { enterPage } from './utils/session/entry'
import { install } from '@/utils/install'
import { firstMallConfig } from './utils/mall/mallConfig'
import { followOtherTabs } from './utils/session/otherTabs'
import { followRefusedSession } from './utils/session/session'
import { sharePage } from './utils/sharing/share'

const goodsRoute = '/plugins/pages/goods/detail'
const firstLookMs = 1000
const contentPatienceMs = 100

/** The home page comes with the app itself; the table of all others, which is long, when one of them is opened. */
async function findAppPage(route: string) {
  if (route === homeRoute) return () => import('./routes/pages/index/index.page.vue')
  const pages = await import('./appPages')
  return pages.findAppPage(route)
}

/**
 * The code of what people mostly open next comes while they look at the first page: one page after the other, and after
 * what somebody has opened meanwhile.
 */
async function loadLikelyPages() {
  const stack = pageStack()
  await pause(firstLookMs)
  await whenIdle()
  const tabs = useRootStore().tabbarList
  for (const route of [goodsRoute, ...tabs.map((tab) => parseAddress(tab.route).route)]) {
    const opened = stack.top?.address.route ?? route
    for (const next of [opened, route]) await stack.loadPage(next).catch(() => {})
  }
}

/** Where the first tab shows one page of many, the usual home stays. */
function mallHome() {
  const { indexPageUrl } = useRootStore()
  return indexPageUrl.includes('?') ? homeRoute : indexPageUrl
}

/** A tap may need code that went with the former release: the failure brings the words that help. */
const explainLostCode = ({ payload }: WindowEventMap['vite:preloadError']) =>
  Object.assign(payload, { name: lostCode, msg: '加载失败，请重试或刷新页面' })

/** Starts the app on an empty view: what pages rely on is there before the first page is. */
export async function startApp(app: App, pinia: Pinia, findPage: FindPage = findAppPage) {
  setActivePinia(pinia)
  app.use(pinia)
  install(app)
  // Notices outlive an app: they move to the next one when its element itself is named.
  setToastDefaultOptions({ teleport: document.querySelector<HTMLElement>('#app') ?? '#app' })
  signEntry.set(buildConfig.SIGN)
  dropOutdated()
  followTaps()
  followRefusedSession()
  followOtherTabs()
  addEventListener('vite:preloadError', explainLostCode)
  setEntryHooks(
    import.meta.glob<{ default: EntryHooks }>(['./routes/**/entry.*.ts', '!./routes/**/*.test.ts']),
  )
  const stack = createPageStack({
    findPage,
    homeRoute: mallHome,
    tabs: () => useRootStore().tabbarList,
    beforeOpen: enterPage,
    share: sharePage,
  })
  const address = pageNamedBy(location)
  const config = firstMallConfig()
  // The first page's code and content come meanwhile; a failure shows when the page itself asks for them.
  const firstRoute = address.split('?')[0]?.replace(/^\/$/, '') || mallHome()
  const content = stack.loadPage(firstRoute).then(
    (page) => page?.prepare?.(),
    () => {},
  )
  // Measures the phone, which costs least before anything is drawn.
  noteDevice()
  // A known mall shows at once and follows its new configuration when that comes.
  if (!useRootStore().mallConfig.mall_name) await config
  // Content that is about to come spares drawing the page without it first.
  await Promise.race([content, pause(contentPatienceMs)])
  // Pages that are opened later want what is true then.
  window.earlyCalls = undefined
  stack.start(address)
  app.mount('#app')
  followAppLife()
  void loadLikelyPages()
}
