import { expect, it } from 'vitest'
import { h } from 'vue'
import type { GoodsRecord, GoodsRow } from '@/utils/api/records/goods'
import { addonCalls } from '@/utils/api/addons'
import { cartApi, storeCartApi } from '@/utils/api/cart'
import { carts } from '@mall/stock/orders/cart'
import { Visit } from '@mall/engine'
import { catalogue } from '@mall/stock/goods/goods'
import { goodsRecord, goodsRow } from '@mall/stock/goods/goodsReplies'
import { Mall } from '@mall/index'
import { demoPeople } from '@mall/stock/people/people'
import { onPage } from '@tests/onPage'
import krGoodsAttr from './krGoodsAttr.vue'

type Props = Omit<InstanceType<typeof krGoodsAttr>['$props'], 'goodsInfo'>

const submitPage = async () => ({ default: { render: () => '确认订单' } })
const pages = { '/plugins/pages/order/submit': submitPage, '/plugins2/Cake/order/submit': submitPage }

/** The popup for a tea caddy with three sizes, and what it tells its page. */
async function openPopup(
  props: Props,
  show: (goods: GoodsRecord, row: GoodsRow) => GoodsRecord | GoodsRow = (goods) => goods,
) {
  const mall = new Mall()
  const visit = new Visit(mall, { headers: {} })
  const tea = mall.of(catalogue).find(1)
  const goodsInfo = show(goodsRecord(tea, visit), goodsRow(tea, visit))
  const told: unknown[] = []
  const tell = (name: string) => (value?: unknown) => told.push(value ? { [name]: value } : name)
  const app = await onPage(
    () =>
      h(krGoodsAttr, {
        showPop: true,
        goodsInfo,
        ...props,
        onSuccess: tell('success'),
        onSpecifiy: tell('specifiy'),
        onClose: tell('close'),
      }),
    { as: 'shopper', mall, pages },
  )
  mall.calls.length = 0
  return { app, told }
}

it.each(['LeaseMall', 'FullDeliveryActivity_addCart'] as const)(
  'hands the choice to the page for %s, and does nothing itself',
  async (attr_type) => {
    const { app, told } = await openPopup({ attr_type, paramsData: { activity_id: 5 } })
    await app.tap('100g 罐装')
    await app.tap('确定')
    expect(told).toEqual([
      { specifiy: { name: '100g 罐装' } },
      { success: { activity_id: 5, goods_id: 1, attr_id: 102, num: 1 } },
      'close',
    ])
    expect([app.route, app.mall.calls]).toEqual(['/piece', []])
  },
)

it.each<[Props, string, string, Record<string, string>]>([
  [
    { attr_type: 'buy', keys: 'cake', jumpUrl: '/plugins2/Cake/order/submit' },
    '立即购买',
    '/plugins2/Cake/order/submit',
    { key: 'cake' },
  ],
  [
    { attr_type: 'buy', skipUrl: '/plugins/pages/order/submit?level=3' },
    '立即购买',
    '/plugins/pages/order/submit',
    { level: '3' },
  ],
  [
    { attr_type: 'buy', isStore: true, store_id: 4 },
    '立即购买',
    '/plugins/pages/order/submit',
    { key: 'Store' },
  ],
  [{ attr_type: 'valet-buy' }, '代购买', '/plugins/pages/order/submit', { attr_type: 'valet-buy' }],
])('goes on to the order with %j', async (props, button, route, query) => {
  const { app } = await openPopup(props)
  await app.tap('250g 礼盒')
  await app.tap(button)
  expect(app.route).toBe(route)
  expect(app.query).toMatchObject({ type: 'buy_now', goods_ids: '[1]', ...query })
})

it('asks a store’s cart to take a row of its list, and stays open when that refuses', async () => {
  const { app, told } = await openPopup(
    { url: addonCalls.Store.addCart.url, isStore: true, store_id: 4 },
    (_, row) => row,
  )
  app.mall.refuseNext(addonCalls.Store.addCart, '门店休息中')
  await app.tap('50g 罐装')
  await app.tap('加入购物车')
  expect(app.text).toContain('门店休息中')
  expect(app.mall.callsOf(addonCalls.Store.addCart)[0]?.query).toEqual({
    goods_id: 1,
    attr_id: 101,
    num: 1,
    store_id: 4,
  })
  expect(told).not.toContain('close')
})

it.each([
  ['再加', 2],
  ['不加了', 1],
])('asks whether goods whose reply was lost are wanted once more: %s', async (answer, held) => {
  const { app, told } = await openPopup({})
  app.mall.loseReply(cartApi.add)
  await app.tap('50g 罐装')
  await app.tap('加入购物车')
  await app.tap('加入购物车')
  expect(app.text).toContain('购物车里已有1件，还要再加1件吗？')
  await app.tap(answer)
  const lines = app.mall.of(carts).of(demoPeople.shopper.user_id)
  expect(lines.find(({ attrId }) => attrId === 101)?.count).toBe(held)
  expect(told.at(-1)).toBe('close')
})

it('asks so also when something else has been put into the cart since', async () => {
  const { app } = await openPopup({})
  app.mall.loseReply(cartApi.add)
  await app.tap('50g 罐装')
  await app.tap('加入购物车')
  await app.tap('100g 罐装')
  await app.tap('加入购物车')
  await app.tap('50g 罐装')
  await app.tap('加入购物车')
  expect(app.text).toContain('购物车里已有1件，还要再加1件吗？')
})

it('asks so in a store, too, whose page knows what lies in its cart', async () => {
  const { url } = addonCalls.Store.addCart
  const { app } = await openPopup({ url, store_id: 1, held: () => storeCartApi.list({ store_id: 1 }) })
  app.mall.loseReply(addonCalls.Store.addCart)
  await app.tap('50g 罐装')
  await app.tap('加入购物车')
  await app.tap('加入购物车')
  await app.tap('不加了')
  expect(app.mall.callsOf(addonCalls.Store.addCart)).toHaveLength(1)
})

it('sends goods again that have never reached the cart', async () => {
  const { app } = await openPopup({})
  app.mall.lose(cartApi.add)
  await app.tap('50g 罐装')
  await app.tap('加入购物车')
  await app.tap('加入购物车')
  expect(app.text).toContain('已加入购物车')
})

it('offers no more than there is', async () => {
  const { app } = await openPopup({}, (goods) => ({ ...goods, every_num: 2 }))
  await app.tap('50g 罐装')
  expect(app.text).toContain('每人限购2件')
  for (let tap = 0; tap < 3; tap += 1) {
    app.screen.flatMap((layer) => [...layer.querySelectorAll<HTMLElement>('.van-stepper__plus')])[0]?.click()
    await app.settle()
  }
  expect(app.text).toContain('最多购买2件')
})

it.each<[Partial<GoodsRecord>, string]>([
  [{ is_on_sale: 0 }, '已下架'],
  [{ stock: 0, attr: [] }, '已售罄'],
])('sells nothing of %j', async (fields, words) => {
  const { app, told } = await openPopup({ attr_type: 'buy' }, (goods) => ({ ...goods, ...fields }))
  await app.tap(words)
  expect([app.has('立即购买'), told]).toEqual([false, []])
})
