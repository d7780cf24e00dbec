import { Capacitor } from '@capacitor/core'
import { expect, it, vi } from 'vitest'
import { openWebPage } from '@/components/webPage'
import { handOver } from '@/platform/pages'
import { useRootStore } from '@/store/root'
import { phone } from '@tests/phone'
import { openApp } from '@tests/kit'

type Event = { id: string; detail?: object }
const outside = vi.hoisted(() => ({
  hear: new Map<string, (event: Event) => void>(),
  open: vi.fn<(page: object) => Promise<void>>(async () => {}),
  openWebView: vi.fn<(page: object) => Promise<{ id: string }>>(async () => ({ id: 'view' })),
  close: vi.fn<(view: object) => Promise<void>>(async () => {}),
  executeScript: vi.fn<(script: { code: string }) => Promise<void>>(async () => {}),
}))

vi.mock('@capgo/capacitor-inappbrowser', () => ({
  BackgroundColor: { WHITE: 'white' },
  InAppBrowser: {
    ...outside,
    async addListener(name: string, heard: (event: Event) => void) {
      outside.hear.set(name, heard)
      return { remove: async () => outside.hear.delete(name) }
    },
  },
}))

const url = 'https://outside.example/'
const frame = () => document.querySelector('iframe')

async function openOnPhone() {
  vi.clearAllMocks()
  const app = await openApp('/a', { as: 'shopper' })
  vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(true)
  return app
}

it('lets an outside page use the phone only when a page of the app says so', async () => {
  const app = await openApp('/a')
  openWebPage({ url, rights: ['camera'] })
  await app.settle()
  expect([frame()?.src, frame()?.getAttribute('allow')]).toEqual([url, 'camera'])
  await app.back()
  await app.open('/pages/index/webView', { url, rights: 'camera', allow: 'camera' })
  expect([frame()?.src, frame()?.getAttribute('allow')]).toEqual([url, ''])
  // Nobody can tell whether it came.
  await app.tap('在浏览器中打开')
  expect(phone.opened).toEqual([url])
})

it("shows a service's page over the phone app, until it has done its work", async () => {
  const app = await openOnPhone()
  openWebPage({ url, rights: ['camera'] })
  await app.settle()
  expect(outside.openWebView.mock.lastCall).toMatchObject([{ url, clearCookiesOnOpen: true }])
  // A window that it has opened, or the page before.
  outside.hear.get('closeEvent')?.({ id: 'other' })
  expect(app.route).toBe('/pages/index/webView')
  outside.hear.get('closeEvent')?.({ id: 'view' })
  await app.settle()
  expect([app.route, outside.hear.size, outside.close.mock.calls]).toEqual(['/a', 0, []])

  // Who is logged in there stays so, but not for the next person.
  openWebPage({ url })
  await app.settle()
  expect(outside.openWebView.mock.lastCall).toMatchObject([{ clearCookiesOnOpen: false }])
  await app.back()
  expect(outside.close.mock.calls).toEqual([[{ id: 'view' }]])
  useRootStore().signOut()
  openWebPage({ url })
  await app.settle()
  expect(outside.openWebView.mock.lastCall).toMatchObject([{ clearCookiesOnOpen: true }])
})

it('hears a page that lies over the phone app, and lends it no more than it was given', async () => {
  const app = await openOnPhone()
  const lent = vi.fn<(wanted: object) => Promise<void>>(async () => {})
  Object.assign(navigator, { mediaDevices: { getUserMedia: lent } })
  window.mobileApp = {
    close: () => {},
    postMessage: ({ detail }) => outside.hear.get('messageFromWebview')?.({ id: 'view', detail }),
  }
  const name = handOver({ url, rights: ['camera'] })
  await app.open('/customAddons2/DunmerePharmacy/Telemedicine/index', { url, name })
  for (const event of ['urlChangeEvent', 'browserPageLoaded']) outside.hear.get(event)?.({ id: 'view' })
  // The page's own window is this one here.
  for (const [{ code }] of outside.executeScript.mock.calls) new Function(code)()
  const { mediaDevices } = navigator
  await mediaDevices.getUserMedia({ video: true })
  await expect(mediaDevices.getUserMedia({ video: true, audio: true })).rejects.toThrow('not allowed')
  expect([lent.mock.calls.length, navigator.geolocation]).toEqual([1, undefined])

  const data = [{ action: 'finishOrder', url: 'https://mall.test/#/plugins/pages/order/list' }]
  window.dispatchEvent(new MessageEvent('message', { data, source: window }))
  await app.settle()
  expect([app.route, outside.close.mock.calls.length]).toEqual(['/plugins/pages/order/list', 1])
})

it('leaves a page that somebody has only linked to the phone’s browser', async () => {
  const app = await openOnPhone()
  await app.open('/pages/index/webView', { url: 'http://outside.example/' })
  expect(outside.open.mock.calls).toEqual([[{ url: 'http://outside.example/' }]])
  expect([outside.openWebView.mock.calls, app.route]).toEqual([[], '/a'])
  outside.open.mockRejectedValueOnce(new Error('No browser found'))
  await app.open('/pages/index/webView', { url })
  await app.tap('重新打开')
  expect(app.route).toBe('/a')
})
