import { openBrowser, webAddress } from '@/platform/browser'
import { formatAddress, openPage, pageStack, parseAddress, redirectTo } from '@/platform/pages'
import { premissionCheck } from '@/platform/permission'
import { callPhone } from '@/platform/phoneCall'
import { toast } from '@/platform/toast'
import { useRootStore } from '@/store/root'

/** A link as decorated pages, menus and ads carry it. With `params` the target and the way to open it stand there. */
export interface DiyLink {
  open_type?: string
  route?: string
  titleName?: string
  params?: unknown
  [field: string]: unknown
}

/** A value of the web address that the app was opened with: the `code` of a web login, for one. */
export function getUrlParam(name: string) {
  return new URLSearchParams(location.search).get(name) ?? ''
}

/** `&` and `#` would end a value, a lone `%` would spoil its decoding. */
function keepApart(value: unknown) {
  return String(value).replace(/[&#]|%(?![\da-f]{2})/gi, encodeURIComponent)
}

/** The address with `params` set in its query: known keys keep their place, new ones follow. */
export function appendUrlParams(url: string, params: Record<string, string | number | boolean> = {}) {
  const [base = '', query = ''] = url.split('?')
  const pairs = new Map(
    query
      .split('&')
      .filter(Boolean)
      .map((pair) => {
        const [key = '', ...value] = pair.split('=')
        return [key, value.join('=')]
      }),
  )
  for (const [key, value] of Object.entries(params)) pairs.set(key, keepApart(value))
  return `${base}?${[...pairs].map(([key, value]) => `${key}=${value}`).join('&')}`
}

function firstText(record: object, names: readonly string[]) {
  const values = names.map((name): unknown => Reflect.get(record, name))
  const found = values.find(
    (value) => typeof value === 'number' || (typeof value === 'string' && value.trim()),
  )
  return found === undefined ? '' : String(found).trim()
}

/** The target of a link: a page, a web address or a phone number. */
export function getUrlInfo(link: object) {
  return { value: firstText(link, ['route', 'link', 'url', 'mobile']), appid: firstText(link, ['appid']) }
}

/** The app's route that a target means, with its query. */
export function matchUrl(target: string) {
  return `/${target.trim().replace(/^[#/]+/, '')}`
}

/** A page that is opened under a link's title is told it, unless its address names one or it is a tab with its own. */
export function contractUrl(target: string, { title }: { title: string }) {
  if (!title || !target || webAddress(target)) return target
  const { route, query } = parseAddress(matchUrl(target))
  if ('title' in query || pageStack().isTab({ route, query })) return target
  return formatAddress({ route, query: { ...query, title } })
}

function readLink(link: DiyLink, openType: string | undefined) {
  const { params } = link
  const record = typeof params === 'object' && params !== null ? params : link
  const kind = openType ?? firstText(record, ['open_type'])
  const target = getUrlInfo(record).value || getUrlInfo(link).value
  if (target.includes('{user_id}')) {
    return { kind, target: target.replaceAll('{user_id}', String(useRootStore().userInfo?.user_id ?? 0)) }
  }
  const isPlain = kind === 'call' || kind === 'wechat_video_account'
  return { kind, target: isPlain ? target : contractUrl(target, { title: link.titleName ?? '' }) }
}

async function dial(number: string) {
  if ((await premissionCheck('CALL_PHONE')) === 1) await callPhone(number)
}

/** Opens a link of a decorated page, a menu or an ad. Links come from outside: they reach the app's own pages, or the browser. */
export function pageJump(link: DiyLink | string, openType?: string) {
  const { kind, target } =
    typeof link === 'string' ? { kind: openType, target: link } : readLink(link, openType)
  if (kind === 'wechat_video_account') return toast('请到微信小程序中操作')
  if (!target || kind === 'applet') return
  if (kind === 'call') return void dial(target)
  if (kind === 'web' || webAddress(target)) return void openBrowser(target)
  if (kind === 'redirect') redirectTo(matchUrl(target))
  else openPage(matchUrl(target))
}
