import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { mallApi } from '@/utils/api'
import { supplyApi, SupplyStatus, type SupplyOrder } from './api'
import { orderContent, orderPageButtons } from './supplyOrder'

const folder = '/plugins5/VostraneSupplyChain'
const openGoods = (goods_id: number, mall?: Mall) =>
  openApp(`${folder}/goodsDetail?goods_id=${goods_id}`, { as: 'shopper', mall })
const created = ({ mall }: OpenApp) => mall.callsOf(supplyApi.create).map(({ query }) => query)

it('recharges an account that the buyer has named', async () => {
  const app = await openGoods(1)
  await app.tap('立即购买')
  await app.tap('立即充值')
  expect(app.text).toContain('请输入充值账户')
  expect(app.mall.callsOf(supplyApi.confirm)).toHaveLength(0)
  await app.type('充值账号', 'lin@example.com')
  await app.doubleTap('立即充值')
  expect(created(app)).toEqual([{ sku_id: 10, num: 1, recharge_account: 'lin@example.com' }])
  await payFromBalance(app, '19.80')
  expect([app.route, app.query]).toEqual([`${folder}/orderList`, { tabIndex: '0' }])
  await app.tap('云影视频会员月卡')
  expect(app.text).toMatch(/处理中.*充值账号 lin@example.com/)
})

it('keeps the typed account when the mall refuses the order', async () => {
  const app = await openGoods(1)
  await app.tap('立即购买')
  await app.type('充值账号', 'lin@example.com')
  app.mall.refuseNext(supplyApi.create, '系统繁忙')
  await app.tap('立即充值')
  await app.tap('立即购买')
  await app.tap('立即充值')
  expect(created(app).at(-1)).toMatchObject({ recharge_account: 'lin@example.com' })
})

it('sells cards in a quantity, once the order was looked at, and hands over their secrets', async () => {
  const app = await openGoods(9)
  await app.tap('立即购买')
  expect(app.text).toContain('合计：￥74.50')
  await app.tap('下一步')
  expect(created(app)).toEqual([])
  await app.tap('提交订单')
  expect(created(app)).toEqual([{ sku_id: 90, num: 5 }])

  // Left unpaid it waits among the orders.
  await app.tap('关闭')
  await app.tap('离开')
  await app.open(`${folder}/orderList`, { tabIndex: 1 })
  await app.tap('去支付')
  await payFromBalance(app, '74.50')
  expect(app.text).not.toContain('茶饮代金券 团购装')
  await app.tap('已完成')
  await app.tap('茶饮代金券 团购装')
  await app.tap('查看卡密')
  expect(app.text).toMatch(/序号 卡密 操作 1 账号：QH\d+0001 卡密：\d+ 复制 2 .* 复制全部/)
  await app.tap('关闭')
  answer(supplyApi.cards, () => null as never)
  await app.tap('查看卡密')
  expect([app.has('序号'), app.has('复制全部')]).toEqual([true, false])
})

it('says so when the supplier can’t deliver, and makes no order', async () => {
  const app = await openGoods(9)
  answer(supplyApi.confirm, () => ({ result: false }))
  await app.tap('立即购买')
  await app.tap('下一步')
  expect([app.has('暂时无法下单，请稍后再试'), app.has('下一步'), created(app)]).toEqual([true, true, []])
})

it('opens nothing for goods that are sold out', async () => {
  const app = await openGoods(5)
  await app.tap('立即购买')
  expect(app.has('购买数量')).toBe(false)
})

it('recharges a phone only after its number was checked', async () => {
  const app = await openApp(`${folder}/phoneRecharge`, { as: 'shopper' })
  await app.tap('50')
  await app.type('请输入手机号码', '1380000')
  await app.tap('49.80￥ 立即充值')
  expect(app.text).toContain('请输入正确的手机号')
  await app.type('请输入手机号码', '13800000001')
  await app.tap('49.80￥ 立即充值')
  expect(app.text).toContain('为 13800000001 充值50元话费')
  await app.tap('确认充值')
  expect(created(app)).toEqual([{ sku_id: 1030, num: 1, recharge_account: '13800000001' }])
  expect(app.has('确认支付 ￥49.80')).toBe(true)
})

it('orders a recharge once though its cashier was left, and takes what the order costs by now', async () => {
  const app = await openApp(`${folder}/phoneRecharge`, { as: 'shopper' })
  await app.type('请输入手机号码', '13800000001')
  const order = async () => {
    await app.tap('9.96￥ 立即充值')
    await app.tap('确认充值')
  }
  await order()
  await app.tap('关闭')
  await app.tap('离开')
  await order()
  expect(created(app)).toHaveLength(1)
  answer(supplyApi.order, () => ({ ...supplyOrder, pay_money: '12.00' }))
  await payFromBalance(app, '9.96')
  expect([app.has('确认支付 ￥12.00'), app.mall.callsOf(mallApi.order.payment).length]).toEqual([true, 0])
  await app.tap('关闭')
  await app.tap('离开')
  answer(supplyApi.order, () => ({ ...supplyOrder, order_status: SupplyStatus.delivering }))
  await order()
  await app.tap('查看')
  expect([app.route, created(app).length]).toEqual([`${folder}/orderList`, 1])
})

it('orders the same recharge once more for who has paid the first one in the list of orders', async () => {
  const app = await openApp('/pages/index/index', { as: 'shopper' })
  async function order() {
    await app.open(`${folder}/phoneRecharge`)
    await app.type('请输入手机号码', '13800000001')
    await app.tap('9.96￥ 立即充值')
    await app.tap('确认充值')
  }
  await order()
  await app.tap('关闭')
  await app.tap('离开')
  await app.open(`${folder}/orderList`)
  await app.tap('去支付')
  await payFromBalance(app)
  await order()
  expect([created(app).length, app.has('确认支付 ￥9.96')]).toEqual([2, true])
})

it('recharges for the face value where the mall names no other price', async () => {
  answer(supplyApi.phoneOptions, () => [{ sku_id: 1030, display_price: 50 }])
  const app = await openApp(`${folder}/phoneRecharge`, { as: 'shopper' })
  expect(app.has('50￥ 立即充值')).toBe(true)
})

it('narrows the catalogue by category, kind and order', async () => {
  const app = await openApp(`${folder}/catesGoods`, { as: 'shopper' })
  const asked = () => app.mall.callsOf(supplyApi.list).at(-1)?.query
  await app.tap('影音会员')
  expect([app.has('K歌'), app.has('电台')]).toEqual([true, false])
  await app.tap('展开')
  await app.tap('电台')
  await app.tap('价格')
  await app.tap('价格')
  expect(asked()).toMatchObject({ page: '1', cate_id: '111', sort_type: 'price', sort: 'desc' })
  await app.tap('生活缴费')
  expect(app.has('展开')).toBe(false)
  await app.tap('加油卡充值')
  expect([app.route, app.query]).toEqual([`${folder}/goodsDetail`, { goods_id: '7' }])
})

const supplyOrder: SupplyOrder = {
  id: 1,
  order_no: 'QY1',
  order_status: SupplyStatus.unpaid,
  order_type: 1,
  image_url: '',
  title: '',
  price: '5.00',
  num: 1,
  pay_money: 0,
  created_at: '',
}

it.each([
  [SupplyStatus.unpaid, 1, '请尽快完成支付', ['取消订单', '去支付']],
  [SupplyStatus.completed, 2, '交易完成', ['查看卡密']],
  [77, 2, '-', ['查看卡密']],
  [77, 1, '-', []],
])('an order in state %i of type %i says "%s" and offers %j', (order_status, order_type, tips, buttons) => {
  const shown = { ...supplyOrder, order_status, order_type }
  expect(orderContent(shown).status?.tips).toBe(tips)
  expect(orderContent(shown).amounts).toMatchObject({ 实付款: '￥0.00' })
  expect(orderPageButtons(shown).map(({ name }) => name)).toEqual(buttons)
})
