import { expect, it } from 'vitest'
import { scoreOrderApi, ScoreOrderStatus } from '@/editions/scoreGame/orderApi'
import { scoreShopApi } from '@/editions/scoreGame/shopApi'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { scoreCards } from '@mall/stock/money/scoreCards'
import { openApp, type OpenApp } from '@tests/kit'
import { projectOrderApi } from './api'

const folder = '/customAddons/ScoreGame/physicalStore'
const scanned = `${folder}/storeDetails?scene=shop-1`

/** From the code in the shop to the order's page. */
async function chooseProject(project = '肩颈舒缓推拿', server = '沈若溪') {
  const app = await openApp(scanned, { as: 'shopper' })
  await app.tap('购买', project === '肩颈舒缓推拿' ? 0 : 3)
  await app.tap(server)
  await app.tap('立即购买')
  return app
}
const created = ({ mall }: OpenApp) => mall.callsOf(projectOrderApi.create).map(({ query }) => query.data)
const cardsOf = ({ mall }: OpenApp) =>
  mall.of(scoreCards).held.filter((card) => mall.of(scoreCards).isUsable(card))

it('pays with the card that was picked, and with one of its uses only', async () => {
  const app = await chooseProject()
  const [offered, other] = cardsOf(app)
  await app.tap('剩余次数：3')
  await app.tap('全身调理次卡')
  expect([app.route, app.has('全身调理次卡'), app.has('肩颈舒缓次卡')]).toEqual([
    `${folder}/submit`,
    true,
    false,
  ])
  expect(app.text).toContain('合计： ￥0')
  // A refusal changes nothing about the choice.
  app.mall.refuseNext(projectOrderApi.create, '系统繁忙')
  await app.tap('立即支付')
  await app.doubleTap('立即支付')
  expect(created(app)).toMatchObject(Array(2).fill({ pay_type: 0, card_id: other?.id, device_code: 0 }))
  expect([offered?.left, other?.left]).toEqual([3, 4])
  expect(app.route).toBe(`${folder}/paySuccess`)
  await app.tap('查看订单')
  expect([app.route, app.has('待接单')]).toEqual([`${folder}/orderList`, true])

  // The next order knows nothing of that pick.
  await app.open(`${folder}/techList`, { project_id: 1, shop_id: 1 })
  await app.tap('选择', 1)
  expect([app.has('肩颈舒缓次卡'), app.has('全身调理次卡')]).toEqual([true, false])
})

it('takes no second use when the reply to the order got lost', async () => {
  const app = await chooseProject()
  await app.tap('肩颈舒缓次卡')
  app.mall.loseReply(projectOrderApi.create)
  await app.tap('立即支付')
  expect(app.route).toBe(`${folder}/submit`)
  await app.tap('剩余次数：2')
  await app.back()
  await app.tap('立即支付')
  expect([app.route, created(app).length, cardsOf(app)[0]?.left]).toEqual([`${folder}/orderList`, 1, 2])
})

it('tells who has gone back before the mall has answered that a use of their card has paid', async () => {
  const app = await chooseProject()
  await app.tap('肩颈舒缓次卡')
  const order = app.mall.hold(projectOrderApi.create)
  await app.tap('立即支付')
  await app.back()
  order()
  await app.settle()
  expect(app.text).toContain('支付成功')
})

it('takes no earlier order of the same for one that never arrived', async () => {
  for (const isLost of [false, true]) {
    const app = await chooseProject()
    await app.tap('肩颈舒缓次卡')
    await app.tap('立即支付')
    await app.open(`${folder}/techList`, { project_id: 1, shop_id: 1 })
    await app.tap('选择', 0)
    await app.tap('肩颈舒缓次卡')
    if (isLost) app.mall.lose(projectOrderApi.create)
    await app.tap('立即支付')
    if (isLost) await app.tap('立即支付')
    expect([app.route, cardsOf(app)[0]?.left]).toEqual([`${folder}/paySuccess`, 1])
  }
})

it('leaves no second order when the reply to one that the cashier is to pay got lost', async () => {
  const app = await chooseProject()
  await app.tap('消费卡')
  app.mall.loseReply(projectOrderApi.create)
  await app.tap('立即支付')
  await app.tap('立即支付')
  expect([app.route, app.has('待接单')]).toEqual([`${folder}/orderList`, true])
  expect(app.mall.callsOf(scoreOrderApi.cancel)).toHaveLength(1)
})

it('cancels the order that was left unpaid, and no other, when another way to pay is chosen', async () => {
  const app = await chooseProject()
  await app.tap('余额支付')
  await app.tap('立即支付')
  await app.browserBack()
  await app.tap('余额支付')
  await app.tap('消费卡')
  // The one that is to take its place never arrives.
  app.mall.lose(projectOrderApi.create)
  await app.tap('立即支付')
  await app.tap('立即支付')
  expect([created(app).length, app.mall.callsOf(scoreOrderApi.cancel).length]).toEqual([3, 1])
  expect([app.route, app.has('待接单')]).toEqual([`${folder}/orderList`, true])
})

it('asks before it orders anew what a payment app may still pay', async () => {
  const app = await chooseProject()
  await app.tap('微信支付')
  await app.tap('立即支付')
  await app.tap('没有回应')
  await app.wait(5000)
  await app.tap('已完成支付')
  await app.back()
  await app.tap('消费卡')
  await app.tap('立即支付')
  expect([created(app).length, app.text]).toEqual([1, expect.stringContaining('还没有支付结果')])
})

it('pays the order that waits for its payment, and makes another only for another choice', async () => {
  const app = await chooseProject()
  await app.tap('肩颈舒缓次卡')
  await app.tap('余额支付')
  expect(app.text).toContain('合计： ￥168.00')
  for (let tries = 0; tries < 2; tries += 1) {
    await app.tap('立即支付')
    await app.browserBack()
  }
  expect(created(app)).toMatchObject([{ pay_type: 5 }])
  expect(created(app)[0]).not.toHaveProperty('card_id')

  await app.tap('余额支付')
  await app.tap('消费卡')
  expect(app.text).toContain('合计： ￥151.20')
  await app.tap('立即支付')
  expect(created(app)).toMatchObject([{ pay_type: 5 }, { pay_type: 110 }])
  expect([app.route, app.has('待接单')]).toEqual([`${folder}/orderList`, true])
})

it('lets nobody choose another way to pay while the order is made', async () => {
  const app = await chooseProject()
  await app.tap('余额支付')
  const make = app.mall.hold(projectOrderApi.create)
  await app.tap('立即支付')
  expect(app.isInert('消费卡')).toBe(true)
  make()
  await app.settle()
  await app.press('123456')
  expect([app.route, created(app)]).toEqual([
    `${folder}/orderList`,
    [expect.objectContaining({ pay_type: 5 })],
  ])
})

it.each([undefined, null, [], {}])('offers no card where the mall has %j', async (secondary_card) => {
  answer(projectOrderApi.preview, () => ({
    group_order_goods: [{ goods: [] }],
    total_pay_money: 168,
    secondary_card: secondary_card as null,
  }))
  const app = await chooseProject()
  expect([app.has('其他支付方式'), app.has('支付方式')]).toEqual([false, true])
})

it('chooses no card any more that isn’t offered', async () => {
  const app = await chooseProject()
  await app.tap('肩颈舒缓次卡')
  answer(projectOrderApi.preview, () => ({ group_order_goods: [{ goods: [] }], total_pay_money: 168 }))
  await app.open(`${folder}/orderList`)
  await app.back()
  await app.tap('立即支付')
  expect([app.text.includes('合计： ￥168'), created(app)]).toEqual([true, []])
})

it.each([
  ['scene=shop-1', '购买', false],
  ['shop_id=1&is_code=0', '购买', false],
  ['shop_id=1&scene=shop-2', '立即进入', true],
])('opened with %s the shop offers "%s"; to call it: %s', async (query, button, consults) => {
  const app = await openApp(`${folder}/storeDetails?${query}`, { as: 'shopper' })
  expect([app.text.includes('华星时代广场'), app.has(button), app.has('立即咨询')]).toEqual([
    true,
    true,
    consults,
  ])
  await app.tap(button)
  expect(app.has(consults ? '请到店扫码下单，立即导航' : '立即购买')).toBe(true)
})

it('books only who is free, and a seat with its number', async () => {
  const app = await openApp(scanned, { as: 'shopper' })
  await app.tap('购买')
  await app.tap('沈若溪')
  await app.tap('许安禾')
  await app.tap('立即购买')
  expect([app.has('请选择理疗师'), app.route]).toEqual([true, `${folder}/projectDetail`])
  await app.open(`${folder}/deviceList`, { project_id: 4, shop_id: 1 })
  expect(app.text.match(/可选择/g)).toHaveLength(2)
  await app.tap('可选择', 1)
  expect(JSON.parse(app.query?.params ?? '')).toMatchObject({ project_source_id: 11, device_code: 3 })
  expect(app.text).toContain('3号位')
})

it('shows a shop and its project also where the server has nothing to list', async () => {
  answer(scoreShopApi.projects, () => null as never)
  answer(scoreShopApi.therapists, () => null as never)
  const app = await openApp(scanned, { as: 'shopper' })
  expect(app.text).toContain('暂无理疗师项目')
  await app.open(`${folder}/projectDetail`, { goods_id: 1, shop_id: 1, type: 1, isCode: 'true' })
  expect(app.text).toContain('暂无理疗师')
  answer(scoreShopApi.seats, () => null as never)
  await app.open(`${folder}/projectDetail`, { goods_id: 3, shop_id: 1, type: 2, isCode: 'true' })
  expect(app.text).toContain('暂无设备')
})

it('hands the picked shop back', async () => {
  const app = await openApp(`${folder}/storeList`, { as: 'shopper' })
  await app.open(`${folder}/storeList`, { type: 'select' })
  await app.type('请输入实体店名称', '武林')
  await app.tap('搜索')
  expect(app.mall.callsOf(scoreShopApi.list).at(-1)?.query).toMatchObject({ keyword: '武林', tid: '' })
  await app.tap('青禾理疗馆·武林广场店')
  expect([app.route, app.query]).toEqual([`${folder}/storeList`, {}])
})

it('cancels at once, gives back with a reason, and runs the time down', async () => {
  const mall = new Mall()
  const app = await openApp(`${folder}/orderList`, { as: 'shopper', mall })
  const left = () => /剩余服务时长 (\d+:\d\d)/.exec(app.text)?.[1]
  expect(left()).toMatch(/^6[78]:/)
  const before = left()
  await app.wait(2000)
  expect(left()).not.toBe(before)
  await app.tap('取消订单')
  expect([app.has('取消订单成功'), app.has('已取消')]).toEqual([true, true])
  await app.tap('退单')
  await app.type('请输入退单原因', '临时有事')
  await app.tap('确定')
  expect(mall.callsOf(scoreOrderApi.giveBack)[0]?.query).toEqual({ order_id: 1, refuse_desc: '临时有事' })
  expect(app.has('退单中')).toBe(true)
})

it.each([
  [ScoreOrderStatus.unpaid, 1, 0, ['取消订单']],
  [ScoreOrderStatus.waiting, 1, 0, ['退单']],
  [ScoreOrderStatus.waiting, 0, 1, ['立即评价']],
  [ScoreOrderStatus.inService, 1, 0, []],
])(
  'an order in state %i offers what the server allows: %i, %i',
  async (order_status, returns, rates, names) => {
    const order = { id: 1, order_no: 'S1', order_status, is_show_return_button: returns, can_evaluate: rates }
    answer(scoreOrderApi.detail, () => ({ ...order, order_detail: [] }))
    const app = await openApp(`${folder}/orderDetail?id=1`, { as: 'shopper' })
    expect(['取消订单', '退单', '立即评价'].filter((name) => app.has(name))).toEqual(names)
  },
)
