import { App } from '@capacitor/app'
import { expect, it, vi } from 'vitest'
import { openApp } from '@tests/kit'
import { followPhone } from './fromPhone'
import { askModal } from './modal'

type Listener = (event: { url?: string; canGoBack?: boolean }) => void
const { listeners } = vi.hoisted(() => ({ listeners: new Map<string, Listener>() }))

vi.mock('@capacitor/app', () => ({
  App: {
    addListener: async (name: string, listener: Listener) => listeners.set(name, listener),
    getInfo: async () => ({ id: 'com.example.Mall' }),
    minimizeApp: vi.fn<() => void>(),
  },
}))

const home = '/pages/index/index'
const goods = '/plugins/pages/goods/detail'

async function openOnPhone() {
  const app = await openApp(home)
  await followPhone()
  return app
}

it.each([
  [`https://mall.example.com/#${goods}?id=3&pid=12`, goods],
  [`https://mall.example.com${goods}?id=3`, goods],
  [`com.example.mall:/${goods}?id=3`, goods],
  ['com.example.mall://', home],
  ['https://mall.example.com/?from=chat', home],
  ['wx1234://oauth?code=1', home],
  ['javascript:alert(1)', home],
])('opened by %j it shows %s', async (url, route) => {
  const app = await openOnPhone()
  listeners.get('appUrlOpen')?.({ url })
  await app.settle()
  expect(app.route).toBe(route)
})

it("closes what lies over the first page before the phone's own button leads out of the app", async () => {
  const app = await openOnPhone()
  void askModal({ content: '确定吗' })
  await app.settle()
  listeners.get('backButton')?.({ canGoBack: false })
  await app.settle()
  expect([app.has('确定吗'), vi.mocked(App.minimizeApp).mock.calls.length]).toEqual([false, 0])
  listeners.get('backButton')?.({ canGoBack: false })
  expect(App.minimizeApp).toHaveBeenCalledOnce()
})
