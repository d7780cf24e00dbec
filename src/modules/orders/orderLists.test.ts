import { expect, it } from 'vitest'
import { superOrderApi } from '@/routes/customAddons2/SuperOrder/api'
import { sellerOrderApi } from '@/routes/plugins2/Store/adminOrder/api'
import { orderApi } from '@/utils/api/orders'
import { coreApi } from '@/utils/server/addonApi'
import { get } from '@/utils/server/contract'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { addresses } from '@mall/stock/people/addresses'
import { orders } from '@mall/stock/orders/orders'
import { demoPeople, people } from '@mall/stock/people/people'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { defineOrderList } from './defineOrderList'

const asked = (mall: Mall, endpoint: Parameters<Mall['callsOf']>[0]) =>
  mall.callsOf(endpoint).map(({ query }) => query)

it('shows staff how many orders wait in each state, and none of what only shoppers can do', async () => {
  const app = await openApp('/plugins2/Store/adminOrder/list?tabIndex=2', { as: 'shopper', staff: 'store' })
  expect(asked(app.mall, sellerOrderApi.list)).toMatchObject([{ order_status: '1', limit: '20' }])
  expect(app.text).toMatch(/全部 5 .*待付款 1 .*待发货 2 .*待收货 1/)
  const book = app.mall.of(orders)
  for (const order of book.ofStore(1)) if (!order.paidAt) book.cancel(order)
  await app.tap('桂花乌龙 三角茶包')
  expect(app.route).toBe('/plugins2/Store/adminOrder/orderDetail')
  expect(app.text).toContain('商家实收 ￥177.90')
  expect(app.has('退换')).toBe(false)
  await app.back()
  await app.pullDown()
  expect(app.text).toContain('待付款 0')
})

it('keeps the words and the tab when the other orders are chosen, and says what the record allows', async () => {
  const app = await openApp('/customAddons2/SuperOrder/My/OrderCenter/myOrder', { as: 'shopper' })
  expect(app.text).toContain('发货人 周启航')
  await app.tap('待收货')
  await app.tap('需发货订单')
  expect(asked(app.mall, superOrderApi.list).at(-1)).toMatchObject({ type: 'send', status: 'shipping' })
  expect(app.text).not.toContain('发货人')
  expect(app.has('确认收货')).toBe(false)
})

it('shows a remark as soon as it is saved', async () => {
  const app = await openApp('/customAddons2/SuperOrder/My/OrderCenter/myOrder', { as: 'shopper' })
  await app.tap('修改备注')
  await app.type('备注', '请放门口')
  await app.tap('确定')
  expect(app.text).toContain('买家备注 请放门口')
  expect(app.text.match(/手作紫砂小品壶/g)).toHaveLength(1)
})

it('says what the list’s reply allows, and how far a parcel is', async () => {
  const order = { order_no: '1', shipping_type: 1, created_at: '', pay_money: '1', detail: [] as never[] }
  answer(orderApi.list, () => ({
    list: [
      { ...order, id: 1, order_status: 1, partial_shipment_text: '部分发货' },
      { ...order, id: 2, order_status: 4 },
    ],
    page_count: 1,
    order_status_text: { 1: '待发货', 4: '已完成' },
    is_show_update_address: 1,
  }))
  const app = await openApp('/plugins/pages/order/list', { as: 'shopper' })
  expect([app.has('部分发货'), app.has('修改地址'), app.has('查看物流')]).toEqual([true, false, false])
  await app.tap('更多')
  await app.tap('查看物流')
  expect(app.query).toEqual({ order_id: '2' })
})

it('takes its tabs from the reply and leads on from a payment', async () => {
  const { list } = coreApi('ferry', {
    list: get<{ page: number; state?: number }, { list: { id: number }[]; states: number[] }>('orders'),
  })
  answer(list, ({ state }) => ({ list: [{ id: Number(state ?? 0) }], states: [7, 8, 9] }))
  const mall = new Mall()
  const shopper = mall.of(people).byMobile(demoPeople.shopper.mobile)
  const [address] = mall.of(addresses).of(demoPeople.shopper.user_id)
  const goods = { goods_id: 3, num: 1, address_id: address?.id }
  const made = shopper && mall.of(orders).create(shopper, goods, 'buy_now')
  const ferries = defineOrderList({
    title: '船票',
    list,
    tabs: ({ states = [] }) => states.map((state) => ({ name: `状态${state}`, query: { state } })),
    start: { tab: 1 },
    reload: 'show',
    order: ({ id }) => ({ head: { name: `船票${id}` } }),
    buttons: () => [
      {
        key: 'pay',
        name: '去支付',
        act: (_, { openCashier }) => openCashier({ trade_no: made?.trade.no ?? '' }, 98, '/boarding'),
      },
    ],
  })
  const pages = {
    '/ferries': async () => ({ default: ferries }),
    '/boarding': async () => ({ default: () => '请上船' }),
  }
  const app = await openApp('/ferries', { as: 'shopper', mall, pages })
  expect(app.text).toContain('船票8')
  await app.tap('状态9')
  expect(app.text).toContain('船票9')
  await app.open('/boarding')
  await app.back()
  expect(asked(mall, list).map(({ state }) => state)).toEqual([undefined, '8', '9', '9'])
  await app.tap('去支付')
  await payFromBalance(app, '98.00')
  expect(app.text).toContain('请上船')
})
