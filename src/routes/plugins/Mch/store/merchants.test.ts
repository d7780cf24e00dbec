import { expect, it } from 'vitest'
import { namedShopApi } from '@/utils/shops/namedShops'
import { answer } from '@mall/engine'
import { carts } from '@mall/stock/orders/cart'
import { demoPeople } from '@mall/stock/people/people'
import { openApp } from '@tests/kit'
import { merchantApi } from '../api'

const home = '/plugins/Mch/store/storeindex'
const block = (type: string, data: object) => ({ funcListItem: { type }, isShow: true, data })

it('leads from the merchants’ home to a shop, to those that the mall names, and to the cart', async () => {
  const app = await openApp(home, { as: 'shopper' })
  await app.tap('更多')
  expect([app.route, app.query]).toEqual([
    '/plugins2/Store/store/storeList',
    { storeIds: '[2,3]', type: 'mch' },
  ])
  await app.back()
  await app.tap('山野粮铺')
  expect([app.route, app.query]).toEqual(['/plugins/Mch/store/index', { mch_id: '3' }])
  await app.back()
  await app.tap('购物车')
  expect(app.route).toBe('/plugins/Mch/cart/index')
})

it('shows the merchants also where the mall has put no blocks, and closes a home that it never decorated', async () => {
  answer(merchantApi.diyInfo, () => ({ content: '[]' }))
  const app = await openApp('/pages/menu/index')
  await app.open(home)
  await app.wait(1000)
  expect(app.route).toBe(home)
  expect(app.text).toMatch(/商户 山野粮铺 4\.9分 已售3180/)
  answer(merchantApi.diyInfo, () => ({}))
  await app.pullDown()
  expect(app.text).toContain('您还未装修,正在返回上一页')
  await app.wait(1000)
  expect(app.route).toBe('/pages/menu/index')
})

it.each([
  ['mch', namedShopApi.merchants, { 'mch_ids[]': ['3', '2'] }],
  ['store', namedShopApi.stores, { store: '3,2' }],
])(
  'asks for the shops of a block of type "%s", however its editor has stored them',
  async (type, call, sent) => {
    const { default: Shops } = await import('@/decorate/blocks/decorateStoreCommentStoreList.vue')
    const goods = { 0: { params: { id: 3 } }, 1: { params: { id: 2 } } }
    const activeItem = { ...block(type, { goods }), computedStyle: {} }
    const { h } = await import('vue')
    const page = { default: () => h(Shops, { activeItem }) }
    const app = await openApp('/test/shops', { pages: { '/test/shops': async () => page } })
    expect(app.mall.callsOf(call)[0]?.query).toMatchObject(sent)
    // Nobody has switched its title on.
    expect(app.has('更多')).toBe(false)
  },
)

it('sells a featured goods into the cart, at a price after a plain "¥"', async () => {
  const app = await openApp('/plugins/Mch/store/excellentList', { as: 'shopper' })
  expect(app.text).toMatch(/五常稻花香大米 ¥ 69/)
  await app.tap('把每日坚果 30 包加入购物车')
  await app.tap('加入购物车')
  expect(app.mall.of(carts).of(demoPeople.shopper.user_id)).toContainEqual(
    expect.objectContaining({ goodsId: 40, count: 1 }),
  )
})

it('lists the merchants of a category near a place, and shows what all of them sell', async () => {
  const app = await openApp('/plugins/Mch/store/salesroomclassify', { as: 'shopper' })
  await app.tap('食品')
  expect(app.query).toEqual({ cate_id: '2' })
  expect(app.text).toContain('山野粮铺')
  expect(app.text).not.toContain('素织服饰')
  await app.open('/plugins/Mch/classify')
  await app.tap('零食')
  expect(app.text).toContain('每日坚果')
  expect(app.mall.callsOf(merchantApi.goods).at(-1)?.query).toMatchObject({ mch_id: '0' })
})

it('orders a goods of its own page on the merchants’ order page', async () => {
  const app = await openApp('/plugins/Mch/store/storeDetail?goods_id=38', { as: 'shopper' })
  await app.tap('立即购买')
  await app.tap('立即购买', 0)
  expect(app.route).toBe('/plugins/Mch/order/index')
  expect(app.text).toContain('秦岭土蜂蜜')
})
