import { describe, expect, it } from 'vitest'
import { defineComponent, h } from 'vue'
import { answer, refuse } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { orders } from '@mall/stock/orders/orders'
import { payFromBalance, payLate, payUnheard } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { leaseApi } from '@/editions/lease/leaseApi'
import { mallApi } from '@/utils/api'
import { addonCalls } from '@/utils/api/addons'
import type { CreatedOrder, OrderPreview } from '@/utils/api/records/checkout'
import { paymentApi } from '@/utils/phone/pay'
import { defineCheckout } from './defineCheckout'
import type { Checkout } from './useCheckout'

const { user_id } = demoPeople.shopper
const tea = { goods_id: 3, num: 1 }
const newOrders = (app: OpenApp) =>
  app.mall
    .of(orders)
    .ofUser(user_id)
    .filter(({ createdAt }) => createdAt >= Date.now() - 60_000)

type Rules = Parameters<typeof defineCheckout<OrderPreview, CreatedOrder, Record<string, unknown>>>[0]

/** The mall's own calls under rules of an add-on. */
function openCheckout(rules: Omit<Rules, 'preview' | 'create'>) {
  const page = defineCheckout({
    order: tea,
    preview: mallApi.order.preview,
    create: mallApi.order.create,
    ...rules,
  })
  return openApp('/addon/submit', {
    as: 'shopper',
    pages: { '/addon/submit': async () => ({ default: page }) },
  })
}

const leaseOrder = (query = '') =>
  openApp(
    `/customAddons2/AreaPartner/order/OrderSubmit?params=${encodeURIComponent(JSON.stringify(tea))}${query}`,
    { as: 'shopper' },
  )

describe('a question before the order', () => {
  it.each([
    ['参与', 1],
    ['暂不参与', 0],
  ])('answered with "%s" goes into it', async (tap, answer) => {
    const app = await leaseOrder()
    await app.tap('去支付')
    await app.tap(tap)
    expect(app.mall.callsOf(leaseApi.order.create)[0]?.query.data).toMatchObject({ is_join_activity: answer })
    expect(newOrders(app)).toHaveLength(1)
  })

  it('that is left open makes none', async () => {
    const app = await leaseOrder()
    await app.tap('去支付')
    await app.tap('取消')
    expect(newOrders(app)).toHaveLength(0)
    expect(app.has('去支付')).toBe(true)
  })

  it('isn’t asked for goods of an activity', async () => {
    const app = await leaseOrder('&lease_type=activity')
    await app.tap('去支付')
    expect(app.mall.callsOf(leaseApi.order.create)[0]?.query.data).toMatchObject({ is_join_activity: 0 })
  })
})

it('is given up when its cashier is left, at the latest before another is made', async () => {
  const app = await leaseOrder('&lease_type=activity')
  const open = () => newOrders(app).filter(({ cancelledAt }) => !cancelledAt).length
  await app.tap('去支付')
  app.mall.refuseNext(leaseApi.order.close, '系统繁忙')
  await app.tap('关闭')
  await app.tap('离开')
  expect([app.text, open()]).toEqual([expect.stringContaining('系统繁忙'), 1])
  await app.tap('去支付')
  expect([newOrders(app).length, open()]).toEqual([2, 1])
  await app.tap('关闭')
  await app.tap('离开')
  expect(open()).toBe(0)
})

it('is given up after a reload, too, before any other is made', async () => {
  const app = await leaseOrder('&lease_type=activity')
  await app.tap('去支付')
  const { route, query } = app
  await app.reload()
  await app.open(route ?? '', { ...query, params: JSON.stringify({ ...tea, num: 2 }) })
  await app.tap('去支付')
  expect(newOrders(app)).toHaveLength(2)
  expect(newOrders(app).filter(({ cancelledAt }) => !cancelledAt)).toHaveLength(1)
})

it('is kept when it turns out to be paid as its cashier is left', async () => {
  const app = await leaseOrder('&lease_type=activity')
  await app.tap('去支付')
  // In another app, which has told the mall alone.
  answer(paymentApi.verify, () => null)
  await app.tap('关闭')
  await app.tap('离开')
  expect(app.mall.callsOf(leaseApi.order.close)).toHaveLength(0)
  expect(app.route).toBe('/customAddons2/AreaPartner/applyPending')
})

it('isn’t closed while a payment app may pay it, and paid once', async () => {
  const app = await leaseOrder('&lease_type=activity')
  await app.tap('去支付')
  await payUnheard(app)
  await app.tap('关闭')
  await app.tap('离开')
  payLate(app)
  await app.tap('去支付')
  await app.tap('查看')
  expect([app.route, newOrders(app).length]).toEqual(['/customAddons2/AreaPartner/applyPending', 1])
  expect(app.mall.callsOf(leaseApi.order.close)).toHaveLength(0)
})

it.each([
  ['refuses', () => refuse('订单不存在')],
  ['fails', () => Promise.reject(new Error())],
])('costs what its trade says where the mall’s own call for an order %s', async (_, detail) => {
  answer(mallApi.order.detail, detail as never)
  answer(paymentApi.trade, () => ({ pay_fee: '283.00' }))
  const app = await leaseOrder('&lease_type=activity')
  await app.tap('去支付')
  await payFromBalance(app)
  expect(app.has('确认支付 ￥283.00')).toBe(true)
  await app.tap('确认支付 ￥283.00')
  await app.press('123456')
  expect(app.mall.callsOf(mallApi.order.payment)).toHaveLength(1)
})

it('says why an order can’t be made, and takes no press then', async () => {
  const app = await openCheckout({
    obstacle: ({ total_pay_money }) => (Number(total_pay_money) < 200 ? '200元起送' : undefined),
    notice: () => ({ lines: ['本活动满200元配送'], leads: '/pages/index/index' }),
  })
  expect(app.text).toContain('本活动满200元配送')
  await app.tap('200元起送')
  expect(newOrders(app)).toHaveLength(0)
  await app.tap('知道了')
  expect(app.route).toBe('/pages/index/index')
})

it.each([
  [{ eight_template_id: 4 }, 1],
  [{ eight_template_id: 4, marketing_type: 'ScoreMall' }, 1],
  [{ eight_template_id: 0 }, 0],
])(
  'tells the owner of a template of an order with %j, paid in money or not: %i times',
  async (fields, times) => {
    const app = await openCheckout({ order: { ...tea, ...fields }, tagsTemplates: true })
    await app.tap('提交订单')
    const [made] = newOrders(app)
    const told = app.mall.callsOf(addonCalls.EightOutTwo.order_source).map(({ query }) => query)
    expect(told).toEqual(Array(times).fill({ order_id: [made?.id] }))
  },
)

it('waits for what only its page asks', async () => {
  const ProviderPicker = defineComponent<{ checkout: Checkout }>(
    ({ checkout }) => {
      checkout.guard(() => (checkout.order.provider_id ? undefined : '请选择服务商'))
      return () => h('button', { onClick: () => (checkout.order.provider_id = 7) }, '云上服务')
    },
    { props: ['checkout'] },
  )
  const app = await openCheckout({ panel: (checkout) => h(ProviderPicker, { checkout }) })
  await app.tap('提交订单')
  expect(app.text).toContain('请选择服务商')
  await app.tap('云上服务')
  await app.tap('提交订单')
  expect(app.mall.callsOf(mallApi.order.create)[0]?.query.data).toMatchObject({ provider_id: 7 })
})

it('reads what is ordered from the address that goods lead to, unless it is told', async () => {
  const page = defineCheckout({
    preview: mallApi.order.preview,
    create: mallApi.order.create,
    successPage: '/pages/user/index',
  })
  const app = await openApp('/addon/submit?type=buy_now&goods_ids=[3]&params={"goods_id":3,"num":2}', {
    as: 'shopper',
    pages: { '/addon/submit': async () => ({ default: page }) },
  })
  expect(app.text).toContain('x2')
  await app.tap('提交订单')
  await payFromBalance(app, '186.20')
  expect(app.route).toBe('/pages/user/index')
})
