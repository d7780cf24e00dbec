import { expect, it } from 'vitest'
import { OrderStatus } from '@/utils/api/records/order'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { orders } from '@mall/stock/orders/orders'
import { demoPeople } from '@mall/stock/people/people'
import { openApp, type OpenApp } from '@tests/kit'
import { merchantApi, merchantClerkApi } from '../api'

const desk = '/plugins/Mch/writeoff/index'
const waiting = '30000015'

async function typeCode(app: OpenApp, code: string) {
  await app.type('请输入核销码', code)
  await app.tap('提交核销码')
}

it('hands an order over once, from its code to the history', async () => {
  const app = await openApp(desk, { as: 'shopper' })
  await typeCode(app, waiting)
  expect(app.text).toContain('每日坚果 30 包')
  expect(app.text).not.toContain('五常稻花香大米')
  expect(app.text).toContain('共3件商品 合计:')
  await app.doubleTap('确认核销')
  await app.wait(500)
  expect(app.route).toBe('/plugins/Mch/writeoff/historyList')
  expect(app.text.match(/每日坚果/g)).toHaveLength(1)
  const { mall } = app
  const book = mall.of(orders)
  expect(book.statusOf(book.own(demoPeople.promoter.user_id, 15))).toBe(OrderStatus.received)

  await app.back()
  expect(app.has('确认核销')).toBe(false)
  await app.back()
  await typeCode(app, waiting)
  expect([app.route, app.query]).toEqual(['/plugins/Mch/writeoff/nofond', { type: '3' }])
})

it('keeps the clerk with an order that can’t be handed over', async () => {
  const mall = new Mall()
  mall.refuseNext(merchantClerkApi.writeOff, '订单正在售后中')
  const app = await openApp('/plugins/Mch/writeoff/detail?id=15', { as: 'shopper', mall })
  await app.tap('确认核销')
  expect(app.text).toContain('订单正在售后中')
  await app.wait(3000)
  expect(app.has('确认核销')).toBe(true)
})

const tip = '可能原因'
it.each([
  ['newcomer', waiting, '您还不是核销员', false],
  ['shopper', 'https://example.com', '无法识别，请核对全码或重新扫描', false],
  ['shopper', '30000099', '抱歉，没有找到待自提的订单', true],
] as const)('tells the %s why %s leads to no order', async (as, code, reason, hasTip) => {
  const app = await openApp(desk, { as })
  await typeCode(app, code)
  expect(app.text).toContain(reason)
  expect(app.text.includes(tip)).toBe(hasTip)
})

it('tells of no order where the mall answers nothing, and keeps the code', async () => {
  answer(merchantClerkApi.find, () => null)
  const app = await openApp(desk, { as: 'shopper' })
  await typeCode(app, waiting)
  expect(app.text).toContain('没有找到待自提的订单')
  await app.back()
  expect(app.find('请输入核销码')).toHaveProperty('value', waiting)
})

it('says of an empty scan that it can’t be read, and of no reason that nothing was found', async () => {
  const app = await openApp(desk, { as: 'shopper' })
  await app.tap('点击此区域扫描核销码')
  await app.tap('确认')
  expect(app.text).toContain('无法识别')
  await app.open('/plugins/Mch/writeoff/nofond')
  expect(app.text).toContain('抱歉，没有找到待自提的订单')
  expect(app.text).not.toContain(tip)
})

it('lists orders that have no id of their own, and offers the write-off unless the mall says that it is done', async () => {
  answer(merchantApi.historyList, () => ({
    list: [1, 2, 3].map((order_id) => ({ order_id, mall_name: `粮铺${order_id}` }) as never),
  }))
  answer(merchantClerkApi.order, ({ id }) => ({ id, store_name: '山野粮铺', created_at: 0, pay_time: 0 }))
  const app = await openApp('/plugins/Mch/writeoff/historyList', { as: 'shopper' })
  expect(app.text).toMatch(/粮铺1.*粮铺2.*粮铺3/)
  await app.tap('粮铺3')
  expect([app.query, app.has('确认核销')]).toEqual([{ id: '3' }, true])
})
