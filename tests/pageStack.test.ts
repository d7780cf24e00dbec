import { expect, it, vi } from 'vitest'
import { defineComponent, h, onUnmounted, ref, type VNodeChild } from 'vue'
import { Popup as VanPopup } from 'vant'
import krPopup from '@/components/krPopup.vue'
import { loadDialog } from '@/platform/dialogs'
import { askModal } from '@/platform/modal'
import {
  goNavigateBack,
  navBack,
  onBackPress,
  onPageHide,
  onPageShow,
  onPageShowAgain,
  openPage,
  pageStack,
  redirectTo,
  relaunch,
  returnTo,
  useHanded,
  usePage,
  useQuery,
} from '@/platform/pages'
import { resolveAddress } from '@/platform/pages/address'
import { Mall } from '@mall/index'
import { mallConfig } from '@mall/stock/config'
import { openApp } from './kit'
import { takeLoggedErrors } from './setup'

const home = '/pages/index/index'
const cart = '/pages/cart/index'

function page(setup: () => () => VNodeChild) {
  return async () => ({ default: defineComponent({ setup }) })
}

const button = (text: string, onClick: () => unknown) => h('button', { onClick }, text)

const fail = () => {
  throw new Error('no luck')
}

let alive = 0
const log: string[] = []
const parts = ref(1)

const pages = {
  [home]: page(() => {
    const taps = ref(0)
    const hasOffer = ref(false)
    return () => [
      button(`tapped ${taps.value}`, () => (taps.value += 1)),
      button('list', () => openPage('/shop/list')),
      button('offer', () => (hasOffer.value = true)),
      h(krPopup, { confirmModalShow: hasOffer.value, onClosePopup: () => (hasOffer.value = false) }, () => [
        'half price',
        button('take it', () => openPage('/shop/detail')),
      ]),
    ]
  }),
  [cart]: page(() => () => 'the cart'),
  '/shop/list': page(() => {
    usePage({ title: 'All goods' })
    const liked = ref('')
    const shop = useHanded('shop', 'none')
    const on = { update: (answer: unknown) => (liked.value = String(answer)) }
    return () => [
      `liked ${liked.value}`,
      ` shop ${shop.value}`,
      button('detail', () => openPage('detail', { name: '茶 & 100%' }, { on })),
    ]
  }),
  '/shop/detail': page(() => {
    const { name } = useQuery({ name: '' })
    const { answer } = usePage()
    return () => [
      `detail of ${name}`,
      button('like', () => answer('update', name)),
      button('pick', () => goNavigateBack('shop', 'No. 7')),
    ]
  }),
  '/form': page(() => {
    const kept = ref(true)
    onBackPress(() => kept.value)
    return () => [`unsaved ${kept.value}`, button('save', () => (kept.value = false))]
  }),
  '/trap': page(() => {
    onBackPress(() => {
      openPage(cart)
      return true
    })
    return () => 'leads to the cart'
  }),
  '/paid': page(() => {
    const { backLater, back } = usePage()
    return () => [
      button('pay', () => backLater(1000)),
      button('pay slowly', () => setTimeout(back, 1000)),
      button('list', () => openPage('/shop/list')),
    ]
  }),
  '/asking': page(() => {
    const answer = ref('none')
    const ask = async () => void (answer.value = String(await askModal({ content: 'sure?' })))
    return () => [`answer ${answer.value}`, button('ask', ask), button('list', () => openPage('/shop/list'))]
  }),
  '/popups': page(() => {
    const lower = ref(false)
    const middle = ref(false)
    const upper = ref(false)
    return () => [
      button('open', () => (lower.value = middle.value = upper.value = true)),
      h(VanPopup, { show: lower.value, 'onUpdate:show': (show: boolean) => (lower.value = show) }, () => [
        'lower',
        button('取消', () => log.push('booking cancelled')),
      ]),
      h(
        krPopup,
        { confirmModalShow: middle.value, isColseIcon: false, onClosePopup: () => (middle.value = false) },
        () => 'middle',
      ),
      h(krPopup, { confirmModalShow: upper.value, onClosePopup: () => (upper.value = false) }, () => 'upper'),
    ]
  }),
  '/counted': page(() => {
    alive += 1
    onUnmounted(() => (alive -= 1))
    onPageShow(() => void log.push('show'))
    onPageHide(() => void log.push('hide'))
    return () => 'counted'
  }),
  '/parts': page(() => {
    const part = (name: string) =>
      defineComponent(() => {
        onPageShowAgain(() => void log.push(name))
        return () => name
      })
    const [first, later] = [part('first'), part('later')]
    return () => [h(first), parts.value > 1 && h(later)]
  }),
  '/broken': page(() => {
    if (alive === 0) fail()
    return () => 'mended'
  }),
}

const start = (route: string = home) => openApp(route, { pages })
const depth = () => pageStack().open.length

it('keeps the pages below as they were, and takes their answers', async () => {
  const app = await start()
  await app.tap('tapped 0')
  await app.tap('list')
  await app.tap('detail')
  expect([app.text, app.route]).toEqual([expect.stringContaining('detail of 茶 & 100%'), '/shop/detail'])
  expect(location.search).toBe(`?name=${encodeURIComponent('茶 & 100%')}`)

  await app.tap('like')
  await app.tap('pick')
  expect(app.text).toContain('liked 茶 & 100% shop No. 7')
  expect(document.title).toBe('All goods')
  await app.back()
  expect(app.text).toContain('tapped 1')
})

it.each(['', '/?from=chat'])('starts on the home page where %j names none', async (address) => {
  const app = await start(cart)
  pageStack().start(address)
  await app.settle()
  expect(app.route).toBe(home)
})

it('comes back to the same pages after a reload', async () => {
  const app = await start()
  await app.tap('list')
  await app.tap('detail')
  await app.reload()
  expect(app.text).toContain('detail of 茶 & 100%')
  await app.back()
  expect(app.text).toContain('liked')
  await app.back()
  expect([app.text, location.pathname]).toEqual([expect.stringContaining('tapped 0'), home])
})

it('leaves no former state of a list below the one that a purchase leads to', async () => {
  const app = await start()
  await app.tap('list')
  openPage('/shop/detail', { name: 'tea' })
  redirectTo('/shop/list', { tab: 1 })
  await app.settle()
  expect([depth(), location.search]).toEqual([2, '?tab=1'])

  openPage('/shop/detail', { name: 'tea' })
  openPage('/form')
  redirectTo('/shop/detail', { name: 'cups' })
  expect(depth()).toBe(4)
})

it('returns to the page of the record that is meant, as it was left, and else opens it in place of this one', async () => {
  const app = await start()
  await app.open('/shop/detail?name=tea&from=chat')
  await app.open('/shop/detail?name=cups')
  await app.open('/form')
  returnTo('/shop/detail?name=plates')
  await app.settle()
  expect([app.has('detail of plates'), depth()]).toEqual([true, 4])
  returnTo('/shop/detail?name=tea')
  await app.settle()
  expect([app.query, depth()]).toEqual([{ name: 'tea', from: 'chat' }, 2])
})

it('follows the browser back and forward', async () => {
  const app = await start()
  await app.tap('list')
  await app.tap('detail')
  await app.browserBack(-2)
  expect([app.route, depth()]).toEqual([home, 1])
  await app.browserBack(2)
  expect([app.route, depth()]).toEqual(['/shop/detail', 3])
  await app.back()
  await app.browserBack()
  expect([app.route, location.pathname]).toEqual([home, home])
})

it('goes back from a question before it goes back from its page, and takes none along to another', async () => {
  const app = await start()
  await app.open('/asking')
  await app.tap('ask')
  await app.browserBack()
  expect([app.has('sure?'), app.route, location.pathname]).toEqual([false, '/asking', '/asking'])
  expect(app.text).toContain('answer false')
  await app.tap('ask')
  await app.tap('list')
  expect([app.has('sure?'), app.route]).toEqual([false, '/shop/list'])
})

it('asks nothing that was still being loaded when its page was left', async () => {
  const app = await start()
  const load = async () => {
    await app.open('/shop/list')
    return { default: () => 'how many?' }
  }
  expect([await loadDialog(load), app.has('how many?')]).toEqual([undefined, false])
})

it.each([
  ['without a connection', false, '网络不给力，请稍后重试'],
  ['after a release', true, '页面已更新，请刷新后重试'],
])('says why the code of a dialog can’t be had %s', async (_, ok, words) => {
  const app = await start()
  vi.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('', { status: ok ? 200 : 504 }))
  expect(await loadDialog(() => Promise.reject(new Error('no such file')))).toBeUndefined()
  await app.settle()
  expect([app.has(words), takeLoggedErrors()]).toEqual([true, ['Error: no such file']])
})

it('goes back from the popups of a page one by one, then home from a page that stands alone', async () => {
  const app = await start('/popups')
  await app.tap('open')
  const seen = () => ['upper', 'middle', 'lower'].filter((words) => app.has(words))
  await app.browserBack()
  expect(seen()).toEqual(['middle', 'lower'])
  await app.browserBack()
  expect([seen(), app.route]).toEqual([['lower'], '/popups'])
  await app.browserBack()
  expect([seen(), app.route, location.pathname, log]).toEqual([[], '/popups', '/popups', []])
  await app.browserBack()
  expect([app.route, location.pathname, depth()]).toEqual([home, home, 1])
})

it('goes back from a popup of the home page, not out of the mall, and from the page that it leads to', async () => {
  const app = await start()
  await app.tap('offer')
  await app.browserBack()
  expect([app.has('half price'), app.route, history.state.level]).toEqual([false, home, 1])
  await app.tap('offer')
  await app.tap('take it')
  expect([app.route, history.state.level]).toEqual(['/shop/detail', 2])
  await app.browserBack()
  expect([app.route, location.pathname, depth()]).toEqual([home, home, 1])
})

it.each([
  ['switched to', () => openPage(cart)],
  ['started anew on', () => relaunch(cart)],
])('leads the browser home from a page that was %s, past those that this closed', async (_, leave) => {
  const app = await start()
  await app.tap('list')
  await app.tap('detail')
  leave()
  await app.settle()
  expect([app.route, location.pathname]).toEqual([cart, cart])
  await app.reload()
  await app.browserBack()
  expect([app.route, location.pathname, depth()]).toEqual([home, home, 1])
})

it('keeps to the page that is open when the browser goes back late', async () => {
  const app = await start()
  await app.tap('list')
  await app.tap('detail')
  const go = history.go.bind(history)
  const slow = vi.spyOn(history, 'go').mockImplementation((by) => void setTimeout(() => go(by), 800))
  relaunch(cart)
  await app.wait(2000)
  slow.mockRestore()
  expect([app.route, location.pathname]).toEqual([cart, cart])
  await app.browserBack()
  expect([app.route, location.pathname]).toEqual([home, home])
})

it('switches to a tab page however it is asked for, and keeps the other tabs', async () => {
  const app = await start()
  await app.tap('tapped 0')
  await app.tap('list')
  await app.tap('detail')
  redirectTo(cart)
  await app.settle()
  expect([app.text, depth()]).toEqual([expect.stringContaining('the cart'), 1])
  await app.open(home)
  expect(app.text).toContain('tapped 1')
  await app.open(home, { pid: 7 })
  expect([app.text, app.query]).toEqual([expect.stringContaining('tapped 0'), { pid: '7' }])
  await app.tap('tapped 0')
  relaunch(home)
  await app.settle()
  expect([app.text, pageStack().parked.length]).toEqual([expect.stringContaining('tapped 0'), 0])
})

it('tells tabs that show one of many by its id, and opens all others of them on top', async () => {
  const mall = new Mall()
  const diy = '/plugins/pages/diy_page/detail'
  const tabs = { 首页: 'pages/index/index', 策划: `${diy}?id=5`, 点餐: `${diy}?id=6` }
  mall.of(mallConfig).tabbar = Object.entries(tabs).map(([text, route]) => ({ text, route, icon: 'apps-o' }))
  const app = await openApp(home, { as: 'shopper', mall })
  const shown = () => [document.querySelector('.page:not([hidden]) [aria-current]')?.textContent, depth()]
  expect(shown()).toEqual(['首页', 1])
  await app.tap('策划')
  const first = pageStack().top
  await app.tap('点餐')
  expect([...shown(), app.has('返回')]).toEqual(['点餐', 1, false])
  await app.open(diy, { id: 4 })
  expect([...shown(), app.has('返回')]).toEqual([undefined, 2, true])
  await app.tap('策划')
  expect([...shown(), pageStack().top === first]).toEqual(['策划', 1, true])
})

it('stays on a page that refuses to be left', async () => {
  const app = await start()
  await app.open('/form')
  await app.back()
  await app.browserBack()
  expect([app.text, location.pathname]).toEqual([expect.stringContaining('unsaved true'), '/form'])
  await app.tap('save')
  await app.browserBack()
  expect([app.route, location.pathname, depth()]).toEqual([home, home, 1])
})

it('lets a page lead elsewhere when it is left', async () => {
  const app = await start()
  await app.open('/trap')
  await app.browserBack()
  expect([app.route, location.pathname, depth()]).toEqual([cart, cart, 1])
})

it('goes to the home page from the only page', async () => {
  const app = await start('/shop/list')
  await app.back()
  expect(app.route).toBe(home)
})

it('begins with the first tab of the mall, and leads back to it', async () => {
  const mall = new Mall()
  mall.of(mallConfig).tabbar = [{ route: cart, text: '购物车', icon: 'cart-o' }]
  const app = await openApp('/', { mall })
  expect(app.route).toBe(cart)
  const linked = await openApp('/plugins7/AboutUs/index', { mall })
  await linked.back()
  expect(linked.route).toBe(cart)
})

it('says so when a page is unknown, and leads back', async () => {
  const app = await start()
  await app.open('/shop/gone')
  expect(app.text).toContain('还没有开放')
  await app.tap('返回')
  expect(app.route).toBe(home)
})

it.each(['pay', 'pay slowly'])('a page that is left after "%s" takes no other page with it', async (pay) => {
  const app = await start()
  await app.open('/paid')
  await app.tap(pay)
  await app.tap('list')
  await app.wait(2000)
  expect(app.route).toBe('/shop/list')
  await app.back()
  await app.tap(pay)
  await app.wait(2000)
  expect(app.route).toBe(home)
})

it('offers another try for a page that fails to start', async () => {
  const app = await start('/broken')
  expect(takeLoggedErrors().join()).toContain('no luck')
  alive = 1
  await app.tap('重新加载')
  expect(app.text).toContain('mended')
  alive = 0
})

it('asks for the code of a page again once the phone is connected', async () => {
  const load = vi.fn(page(() => () => 'here at last')).mockRejectedValue(new TypeError('Failed to fetch'))
  const app = await openApp('/far', { pages: { ...pages, '/far': load } })
  expect(app.text).toContain('页面加载失败')
  load.mockReset()
  window.dispatchEvent(new Event('online'))
  await app.settle()
  expect(app.text).toContain('here at last')
  expect(takeLoggedErrors().join()).toContain('Failed to fetch')
})

it('offers another try beside what is left of a page that breaks while it is drawn', async () => {
  const name = ref('tea')
  const heard: string[] = []
  const goods = () => name.value || fail()
  const broken = page(() => {
    onPageShow(() => void heard.push('show'))
    onPageHide(() => void heard.push('hide'))
    return () => [h('p', 'goods of the day: '), h(goods)]
  })
  const app = await openApp('/broken', { pages: { ...pages, '/broken': broken } })
  expect(app.has('重新加载')).toBe(false)
  name.value = ''
  await app.settle()
  expect(app.text).toContain('goods of the day')
  name.value = 'coffee'
  await app.tap('重新加载')
  expect([app.has('coffee'), app.has('重新加载')]).toEqual([true, false])
  expect(heard).toEqual(['show', 'hide', 'show'])
  expect(takeLoggedErrors().join()).toContain('no luck')
})

it('leaves a page of which a hook fails', async () => {
  const broken = page(() => {
    onPageHide(() => {
      throw new Error('broken')
    })
    return () => 'a broken page'
  })
  const app = await openApp('/broken', { pages: { ...pages, '/broken': broken } })
  await app.open('/shop/list')
  expect(app.text).toContain('detail')
  expect(takeLoggedErrors().join()).toContain('broken')
})

it('tells a page when it is shown and hidden, and frees it when it is closed', async () => {
  const app = await start()
  for (let round = 0; round < 20; round += 1) await app.open('/counted')
  expect(alive).toBe(20)
  expect(log.splice(0)).toEqual(['show', ...Array(19).fill(['hide', 'show']).flat()])
  pageStack().back(19)
  await app.settle()
  navBack()
  await app.settle()
  expect([alive, document.querySelectorAll('.page').length, log]).toEqual([0, 1, ['hide', 'show', 'hide']])
})

it('tells each part of a page of the return to it, also one that was built while it was covered', async () => {
  log.length = 0
  const app = await start('/parts')
  await app.open('/shop/list')
  parts.value = 2
  await app.settle()
  expect(log).toEqual([])
  await app.back()
  expect(log.splice(0)).toEqual(['first', 'later'])
})

it.each([
  ['detail?id=3', '/shop/detail'],
  ['./detail', '/shop/detail'],
  ['../pages/cart/index', '/pages/cart/index'],
  ['//pages//cart/index/', '/pages/cart/index'],
  ['?id=3', '/shop/list'],
  ['http://[', '/shop/http:/['],
])('resolves %s against the page', (target, route) => {
  expect(resolveAddress(target, {}, '/shop/list').route).toBe(route)
})

it.each(['undefined', 'null'])('takes %j in a link for nothing, as scripts write it', async (name) => {
  const app = await start(`/shop/detail?name=${name}`)
  expect(app.text).not.toContain(name)
})

it('decodes a query once', () => {
  const { query } = resolveAddress('/a?left=100%25&bad=50%&eq=a=b', { on: { id: 1 }, off: undefined })
  expect(query).toEqual({ left: '100%', bad: '50%', eq: 'a=b', on: '{"id":1}' })
})

it('leads an iPhone back to a page that has opened the login by itself, before there was a tap', async () => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue('iPhone')
  history.replaceState(null, '')
  const counter = page(() => {
    openPage('/entrance')
    return () => '付款'
  })
  const entrance = page(() => () => button('登录', () => {}))
  const app = await openApp('/counter', { pages: { '/counter': counter, '/entrance': entrance } })
  await app.tap('登录')
  await pageStack().settled()
  history.back()
  await app.wait(100)
  expect(app.route).toBe('/counter')
})
