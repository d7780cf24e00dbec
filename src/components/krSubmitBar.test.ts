/*
 * Follows taps on the submit bar into the page stack. Some tests mount the bar and tap its
 * buttons, others call openCustomerService or linkJump directly. They then compare the open
 * routes, from the bottom page to the front one, or the front page's query. What matters is which
 * pages stay open below.
 */
import { expect, it, vi } from 'vitest'
import { h } from 'vue'
import { linkJump, pageStack } from '@/platform/pages'
import { storedText } from '@/platform/storage'
import { onPage } from '@tests/onPage'
import { openCustomerService } from './customerService'
import krSubmitBar from './krSubmitBar.vue'

const customerService = '/plugins/pages/customerService/index'
/**
 * Has the shape of a lazily imported page module: a promise of an object whose default is the
 * component.
 */
const blank = async () => ({ default: { render: () => 'a page' } })
const pages = {
  [customerService]: blank,
  '/pages/cart/index': blank,
  '/plugins1/Purchase/cart/index': blank,
  '/goods': blank,
}

const openRoutes = () => pageStack().open.map((page) => page.address.route)

it('tells the page which button was tapped, but not of goods that are off sale', async () => {
  const click = vi.fn()
  const button = [
    { name: '立即购买', type: 'buy' },
    { name: '已下架', type: 'is_on_sale' },
  ]
  const app = await onPage(() => h(krSubmitBar, { button, onClick: click }))
  await app.tap('已下架')
  await app.tap('立即购买')
  // The off-sale button was tapped first, so this exact list also proves that its tap was not
  // reported.
  expect(click.mock.calls).toEqual([['buy']])
})

it('starts the app anew at the cart, and keeps the page below the purchaser’s own cart', async () => {
  const app = await onPage(() => h(krSubmitBar, { cart_count: 2 }), { pages })
  await app.tap('购物车')
  // The page with the bar is gone from the stack here, whereas the Purchase cart below is laid on
  // top of it.
  expect(openRoutes()).toEqual(['/pages/cart/index'])

  const purchase = await onPage(() => h(krSubmitBar, { keys: 'Purchase' }), { pages })
  await purchase.tap('购物车')
  expect(openRoutes()).toEqual(['/piece', '/plugins1/Purchase/cart/index'])
})

// The link has its own "?" and "&", which must reach the page as one query value. An empty stored
// link leaves the key out altogether.
it.each([
  ['the mall’s link', 'https://help.example.com/?a=1&b=2', { link: 'https://help.example.com/?a=1&b=2' }],
  ['nothing', '', {}],
])('opens the customer service with %s', async (_, stored, query) => {
  const app = await onPage(() => h(krSubmitBar), { pages })
  // Stored after the bar is mounted: a link read only once at mounting would be missed.
  storedText('dshlink').set(stored)
  await app.tap('客服')
  expect([app.route, app.query]).toEqual([customerService, query])
})

it('opens the service of this shop where that of another lies open below', async () => {
  const app = await onPage(() => 'start', { pages })
  for (const link of ['https://one.example', 'https://other.example']) {
    openCustomerService(link)
    await app.open('/goods')
  }
  // The second-to-last page is the service opened last. Going back to the one opened for the first
  // link would show that shop's address here.
  expect(pageStack().open.at(-2)?.address).toEqual({
    route: customerService,
    query: { link: 'https://other.example' },
  })
})

it('goes back to an open page instead of stacking it twice', async () => {
  const app = await onPage(() => 'start', { pages })
  for (const route of ['/goods?id=1', customerService, '/pages/menu/index?more=1']) await app.open(route)
  await app.open('/goods?id=1')
  await app.open(customerService)
  linkJump('/goods?id=2')
  await app.settle()
  // The open page is found by its route alone, so it keeps id 1 although the link asks for id 2.
  // Following the same link from that page does bring id 2, with two pages open.
  expect([openRoutes().at(-1), app.query]).toEqual(['/goods', { id: '1' }])
  linkJump('/goods?id=2')
  await app.settle()
  expect([openRoutes().length, app.query]).toEqual([2, { id: '2' }])
})
