import { expect, it, vi } from 'vitest'
import { formatAddress } from '@/platform/pages'
import '@mall/index'
import { loadAnswers } from '@mall/engine'
import { appPages } from '@mall/engine/samples'
import { openApp } from './kit'
import type { OpenApp } from './kit'

// Several workers share the pages; `-t bargain` opens only those with that in their address.
const { SWEEP_PART = '0', SWEEP_PARTS = '1' } = process.env

await loadAnswers()
const pages = appPages()
  .filter((_, index) => index % Number(SWEEP_PARTS) === Number(SWEEP_PART))
  .map((page) => [formatAddress(page), page.staff ?? page.as, page] as const)

const isLogin = (route = '') => route.endsWith('/login')
/** What stands in the place of a page's content. */
const deadEnds = ['这个页面还没有开放', '重新加载', '点击重试', '去登录']

/** Why somebody who opens a page sees nothing of it: `sample(...)` in the demo mall's answers names a query that works. */
function deadEndOf(app: OpenApp) {
  const shown = app.text.replace(document.title, '').trim()
  const pictures = app.screen.flatMap((layer) => [...layer.querySelectorAll('img, canvas, iframe, video')])
  return deadEnds.find((words) => shown.includes(words)) ?? (shown || pictures.length ? '' : 'a blank page')
}

it.each(pages)('%s opens for the %s', async (address, _, { route, as, staff }) => {
  const app = await openApp(address, { as, staff })
  await vi.waitFor(() => expect(deadEndOf(app)).toBe(''), { timeout: 3000 })
  if (!isLogin(route)) expect(app.route).not.toSatisfy(isLogin)
})
