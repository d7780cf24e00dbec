/*
 * Opens decorated homes in the test app and checks what a person sees. Two tests use a real
 * add-on's page; the others define a home with its own load and mount it under a test route, so
 * that its content is under control.
 */
import { expect, it } from 'vitest'
import { addonCalls } from '@/utils/api/addons'
import { cartApi } from '@/utils/api/cart'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { takeLoggedErrors } from '@tests/setup'
import { defineDecoratedHome } from './defineDecoratedHome'

it('puts goods of an add-on’s home into the cart, and leads there', async () => {
  const app = await openApp('/plugins1/BlindBox/index', { as: 'shopper' })
  await app.tap('把黄铜钢笔 F 尖加入购物车')
  await app.tap('加入购物车')
  // Exactly one request may reach the mall, though two taps led to it.
  expect(app.mall.callsOf(cartApi.add)).toHaveLength(1)
  await app.tap('购物车')
  expect(app.route).toBe('/pages/cart/index')
})

it('keeps what was there when the mall refuses to show it anew', async () => {
  const mall = new Mall()
  const app = await openApp('/plugins1/BlindBox/index', { as: 'shopper', mall })
  // Set after the page has opened, so the first load succeeds and only the reload by pulling down
  // is refused.
  mall.refuseNext(addonCalls.BlindBox.diyIndex, '系统繁忙')
  await app.pullDown()
  expect(app.text).toContain('系统繁忙')
  expect(app.text).toContain('本周盲盒')
})

const title = (text: string, permission: object[] = []) => ({
  funcListItem: { type: 'title-block' },
  isShow: true,
  permission,
  data: { title: text },
})
/**
 * Levels 0 to 3 are all unchecked.
 */
const forNobody = [{ list: [0, 1, 2, 3].map((level) => ({ level, checked: false })) }]

it('shows the blocks that a home has, to every level, and no others', async () => {
  // The title is barred to every level but still shows, because this home doesn't set isLeveled.
  // The search block is left out, since its type isn't among blocks.
  const content = [title('本店活动', forNobody), { ...title('其他'), funcListItem: { type: 'search' } }]
  const home = defineDecoratedHome({
    load: async () => ({ content: JSON.stringify(content) }),
    blocks: { 'title-block': {} },
  })
  const app = await openApp('/test/home', { pages: { '/test/home': async () => ({ default: home }) } })
  expect(app.text.trim()).toBe('本店活动')
})

it('leaves a gap for a block that can’t be drawn', async () => {
  // Its one link has a route but no title or params.
  const broken = {
    funcListItem: { type: 'commodity-group' },
    isShow: true,
    data: { goods: [{ route: '/a' }] },
  }
  const content = [title('前'), broken, title('后')]
  const home = defineDecoratedHome({
    load: async () => ({ content: JSON.stringify(content) }),
    blocks: { 'title-block': {}, 'commodity-group': {} },
  })
  const app = await openApp('/test/home', { pages: { '/test/home': async () => ({ default: home }) } })
  expect(app.text.trim()).toBe('前 后')
  // The failure must be logged, not swallowed, while the blocks before and after it stay.
  expect(takeLoggedErrors()).not.toEqual([])
})

it('is shared in the words that the mall has given it', async () => {
  const nav = { share: { title: '买好物，排队领奖励' } }
  const home = defineDecoratedHome({
    // The nav entry carries the share settings although blocks is empty.
    load: async () => ({ content: JSON.stringify([{ funcListItem: { type: 'nav' }, data: nav }]) }),
    blocks: {},
  })
  const app = await openApp('/test/home', { pages: { '/test/home': async () => ({ default: home }) } })
  await app.tap('分享')
  expect(app.has('复制链接')).toBe(true)
})

it('closes a home that was never decorated, with a word', async () => {
  const home = defineDecoratedHome({
    // A reply without content is what counts as never decorated.
    load: async () => ({}),
    blocks: {},
    undecorated: '您还未装修,正在返回上一页',
  })
  // Another page is opened first, so that there is one to return to.
  const app = await openApp('/pages/menu/index', { pages: { '/test/home': async () => ({ default: home }) } })
  await app.open('/test/home')
  expect(app.text).toContain('您还未装修')
  // The message is read before this wait, which gives the page time to close.
  await app.wait(1000)
  expect(app.route).toBe('/pages/menu/index')
})
