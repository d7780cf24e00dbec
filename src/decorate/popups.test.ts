/*
 * Runs whole pages against a mall with set replies to check when popups open. Each test puts popup
 * blocks on the home page, opens the app as a shopper or a visitor, and looks at what is on screen
 * or which calls were made. Turns, the daily limit and the wait for a page to be seen are thus
 * tested together.
 */
import { expect, it } from 'vitest'
import { Mall } from '@mall/index'
import { decoratedPages } from '@mall/decoration'
import { nav } from '@mall/decoration/block'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { popupApi } from './popups/api'

const popup = (type: string, data: object) => ({
  funcListItem: { type },
  isShow: false,
  data,
  computedStyle: {},
})

it('opens the popups of a page one after the other, the advert once a day', async () => {
  answer(popupApi.wonBargains, () => [
    { id: 5, bargain_active_id: 6, goods_name: '保温杯', min_price: '9.9' },
  ])
  const mall = new Mall()
  // The bargain stands before the advert here, yet the advert opens first: turns follow the order
  // in `popupBlocks`, not that of the page.
  mall.of(decoratedPages).home_page = () => [
    nav({}),
    popup('bargain-popup', { value: true, count: 1 }),
    popup('popup-advertisement', { advertisingMap: 'a.png' }),
  ]
  const app = await openApp('/pages/index/index', { as: 'shopper', mall })
  expect([app.has('关闭'), app.has('砍价成功!!!')]).toEqual([true, false])
  await app.tap('关闭')
  expect(app.text).toContain('砍后价格 ¥ 9 .90')
  await app.tap('去购买')
  expect([app.route, app.query]).toEqual([
    '/plugins/bargain/bargain',
    { bargain_order_id: '5', active_id: '6' },
  ])

  // Keeps the phone's storage, where the advert's one showing for today has been used up. The
  // bargain has no such limit and opens again.
  const again = await openApp('/pages/index/index', { as: 'shopper', mall, freshPhone: false })
  expect([again.has('广告'), again.has('砍价成功!!!')]).toEqual([false, true])
})

it('waits with what it has found out until its page is seen again', async () => {
  answer(popupApi.wonBargains, () => [{ id: 5, bargain_active_id: 6 }])
  const mall = new Mall()
  mall.of(decoratedPages).home_page = () => [nav({}), popup('bargain-popup', { value: true })]
  // The reply is held back until the shopper has gone to the cart, so it arrives while the home
  // page is out of sight.
  const answerLate = mall.hold(popupApi.wonBargains)
  const app = await openApp('/pages/index/index', { as: 'shopper', mall })
  await app.tap('购物车')
  answerLate()
  await app.settle()
  expect(app.has('砍价成功!!!')).toBe(false)
  await app.tap('首页')
  expect(app.has('砍价成功!!!')).toBe(true)
})

it('leaves out what visitors cannot claim', async () => {
  const mall = new Mall()
  mall.of(decoratedPages).home_page = () => [nav({}), popup('bargain-popup', { value: true })]
  // Without a session the popup gives up before it asks the server, so no call may be recorded.
  await openApp('/pages/index/index', { mall })
  expect(mall.callsOf(popupApi.wonBargains)).toEqual([])
})

// A missing `showType` counts as 2, which opens the advert even when its block is switched off;
// with 1, `isShow` decides.
it.each([
  ['switched off', false, 1, false],
  ['switched off with leave to open', false, 2, true],
  ['switched off by a mall that says no more', false, undefined, true],
  ['switched on', true, 1, true],
])('an advert that is %s', async (_, isShow, showType, opens) => {
  const mall = new Mall()
  const advert = { ...popup('popup-advertisement', { advertisingMap: 'a.png', showType }), isShow }
  mall.of(decoratedPages).home_page = () => [nav({}), advert]
  const app = await openApp('/pages/index/index', { as: 'shopper', mall })
  expect(app.has('关闭')).toBe(opens)
})
