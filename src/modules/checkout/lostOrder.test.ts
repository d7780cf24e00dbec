import { expect, it } from 'vitest'
import { addonCalls } from '@/utils/api/addons'
import { mallApi } from '@/utils/api'
import { answer } from '@mall/engine'
import { orders } from '@mall/stock/orders/orders'
import { demoPeople } from '@mall/stock/people/people'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'

const open = (order: object, key = '') =>
  openApp('/pages/user/index', { as: 'shopper' }).then(async (app) => {
    const query = { type: 'buy_now', key, params: JSON.stringify({ goods_id: 3, num: 1, ...order }) }
    await app.open('/plugins/pages/order/submit', { ...query, goods_ids: '[3]' })
    return app
  })

it('tells the owner of a template also of an order that was found after its reply got lost', async () => {
  const app = await open({ eight_template_id: 4 })
  app.mall.loseReply(mallApi.order.create)
  await app.tap('提交订单')
  await app.tap('提交订单')
  const [made] = app.mall.of(orders).ofUser(demoPeople.shopper.user_id)
  expect(app.mall.callsOf(addonCalls.EightOutTwo.order_source)).toMatchObject([
    { query: { order_id: [made?.id] } },
  ])
  expect(app.has('收银台')).toBe(true)
})

it('leads to the group of an order that was found so, which needs friends', async () => {
  const app = await open({ active_id: 5003 }, 'group_buy')
  app.mall.loseReply(addonCalls.group_buy.create)
  await app.tap('提交订单')
  await app.tap('提交订单')
  await payFromBalance(app)
  expect([app.route, Number(app.query?.open_group_id) > 0]).toEqual(['/plugins/group_buy/groupDetail', true])
})

it('makes the order anew once the mall has closed it', async () => {
  const app = await open({})
  await app.tap('提交订单')
  app.mall.refuseNext(mallApi.order.payment, '订单已关闭')
  await payFromBalance(app)
  await app.tap('提交订单')
  expect(app.mall.callsOf(mallApi.order.create)).toHaveLength(2)
  expect(app.has('收银台')).toBe(true)
})

it.each([
  ['再下一单', 2, '/plugins/pages/order/submit'],
  ['先去查看', 1, '/plugins/pages/order/list'],
])(
  'asks whose price has changed just as the reply got lost, who says “%s”',
  async (answered, times, route) => {
    await open({})
    const { preview } = await import('@mall/answers/trade')
    answer(mallApi.order.preview, (order, visit) => ({ ...preview(order, visit), pay_money: '1.00' }))
    const app = await open({})
    app.mall.loseReply(mallApi.order.create)
    await app.tap('提交订单')
    await app.tap('提交订单')
    expect(app.text).toContain('已有一笔相同商品的待付款订单，金额为￥101.10')
    await app.tap(answered)
    expect([app.mall.callsOf(mallApi.order.create).length, app.route]).toEqual([times, route])
  },
)

it('asks before it orders again what the preview doesn’t name, by which the order could be found', async () => {
  answer(mallApi.order.preview, () => ({ group_order_goods: [], is_address: 0, total_pay_money: '15' }))
  const app = await open({})
  app.mall.loseReply(mallApi.order.create)
  await app.tap('提交订单')
  await app.tap('提交订单')
  expect(app.has('再次提交')).toBe(true)
  expect(app.mall.callsOf(mallApi.order.create)).toHaveLength(1)
})

it.each([
  ['to be paid', {}, '订单已提交，请到待付款中支付'],
  ['that points have paid', { goods_id: 9, attr_id: 901, marketing_type: 'ScoreMall' }, '订单已提交'],
])('tells who has gone back meanwhile of an order %s', async (_, order, words) => {
  const app = await open(order)
  const answerNow = app.mall.hold(mallApi.order.create)
  await app.tap('提交订单')
  if (app.has('确定')) await app.tap('确定')
  await app.back()
  answerNow()
  await app.settle()
  expect([app.route, app.has(words)]).toEqual(['/pages/user/index', true])
})
