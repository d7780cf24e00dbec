import { expect, it, vi } from 'vitest'
import { formatAddress, pageStack } from '@/platform/pages'
import '@mall/index'
import { loadAnswers } from '@mall/engine'
import { appPages } from '@mall/engine/samples'
import { openApp, type OpenApp } from './kit'
import { EmptyMall, SilentMall, SparseMall } from './sparseMall'
import { TypedMall } from './typedReplies'

// Several workers share the pages; `-t bargain` opens only those with that in their address.
const { SWEEP_PART = '0', SWEEP_PARTS = '1' } = process.env

await loadAnswers()
const pages = appPages()
  .filter((_, index) => index % Number(SWEEP_PARTS) === Number(SWEEP_PART))
  .map((page) => [formatAddress(page), page.staff ?? page.as, page] as const)

const isLogin = (route = '') => route.endsWith('/login')
/** What stands in the place of a page's content. */
const deadEnds = ['这个页面还没有开放', '重新加载', '点击重试', '去登录']

/** Pages that do at once what the code is for that has opened them, and ask before they do it again. */
const usesCode = /QrCodeQueue.*qr_code_id=|RedEnvelopeActivity.*\?id=/

/** What a page says that wasn't made for a field that is missing or text. */
const slips = /.{0,20}(undefined|NaN|Invalid Date|\[object|页面出了点问题).{0,20}/

const isBlank = ({ screen, text }: OpenApp) =>
  !text.replace(document.title, '').trim() &&
  !screen.some((layer) => layer.querySelector('img, canvas, iframe, video'))

/** Why somebody who opens a page sees nothing of it: `sample(...)` in the demo mall's answers names a query that works. */
function deadEndOf(app: OpenApp) {
  const shown = app.text.replace(document.title, '')
  return deadEnds.find((words) => shown.includes(words)) ?? (isBlank(app) ? 'a blank page' : '')
}

/** Without the name of a person: some pages are called after whoever looks at them. */
const pageTitle = () => document.title.replace(/^(林小满|周启航|新朋友|南风知意)/, '')

it.each(pages)('%s opens for the %s, and for whom it is shared with', async (address, _, person) => {
  const { route, as, staff } = person
  const stored = vi.spyOn(Storage.prototype, 'setItem')
  const mall = new TypedMall()
  const app = await openApp(address, { as, staff, mall })
  await vi.waitFor(() => expect(deadEndOf(app)).toBe(''), { timeout: 3000 })
  const noted = stored.mock.calls.filter(([key, text]) => key === 'unanswered_changes' && text !== '{}')
  if (!usesCode.test(address)) expect(noted, 'what a page posts by itself is `once: false`').toEqual([])
  if (!isLogin(route)) expect(app.route).not.toSatisfy(isLogin)
  expect(mall.untypedFields, 'what no real mall sends: its call’s type lacks these fields').toEqual([])

  // Some pages refuse until something to share is chosen.
  const shared = await Promise.resolve(pageStack().top?.call('share')[0]).catch(() => undefined)
  if (!shared) return
  const title = pageTitle()
  const theirs = await openApp(shared.route, { as: 'newcomer', mall })
  const seen = { deadEnd: deadEndOf(theirs), title: theirs.route === route ? pageTitle() : title }
  expect({ ...seen, address: shared.route }).toEqual({ deadEnd: '', title, address: shared.route })
})

it.each(pages)('%s makes do with little for the %s', async (address, _, { as, staff }) => {
  for (const OtherMall of [SparseMall, EmptyMall, SilentMall]) {
    const app = await openApp(address, { as, staff, mall: new OtherMall(() => Date.now()) })
    const fault = slips.exec(app.text)?.[0] ?? (isBlank(app) ? 'a blank page' : undefined)
    expect(fault && `${OtherMall.name}: ${fault}`).toBeUndefined()
  }
})
