import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { cashierApi } from '@/modules/cashier/cashierApi'
import { filmOrderApi, FilmOrderStatus } from '@/editions/filmOrders/api'
import { filmApi } from '../api'
import { filmCity } from '../filmCity'

const showTime = new Date('2027-01-01T11:30:00').getTime() / 1000
const submit = `/customAddons1/Movie/order/submit?showId=2-1-1-3&seatIds=6_5,6_6&showTime=${showTime}`
const detail = '/customAddons1/Movie/order/detail'
const film = {
  orderPicUrl: '',
  orderTitle: '长夜行船',
  orderSubTitle: '湖滨影城',
  orderDesc: '6排5座',
  quantity: 1,
  sysTotalOriginAmount: 50,
}

it('is made for the chosen city, and paid as a film order', async () => {
  // Some malls send codes as numbers.
  answer(filmApi.cities, () => JSON.parse('{ "list": [{ "cityCode": 330100, "cityName": "杭州市" }] }'))
  const app = await openApp(submit, { as: 'shopper' })
  await app.tap('确认支付')
  await app.tap('杭州市')
  const [made] = app.mall.callsOf(filmApi.order.create)
  expect(made?.query).toMatchObject({
    cityCode: '330100',
    orderTitle: '长夜行船',
    showTime: '2027-01-01 11:30:00',
    is_use_buying_card: 1,
  })
  await payFromBalance(app, '89.80')
  expect(app.mall.callsOf(cashierApi.pay)[0]?.query).toMatchObject({ order_type: 'CordwynMovie' })
  expect([app.route, app.query]).toEqual(['/customAddons1/Movie/order/list', { tabIndex: '0' }])
  expect(app.text).toContain('出票中')
})

it('asks for no city once somebody has gone on to another page', async () => {
  const app = await openApp(submit, { as: 'shopper' })
  const release = app.mall.hold(filmApi.cities)
  await app.tap('确认支付')
  await app.open('/customAddons1/Movie/order/list')
  release()
  await app.settle()
  expect(app.has('请选择城市')).toBe(false)
})

it('costs more without the buying card, which only its own row switches', async () => {
  const points = { name: '积分', money: '5.00', is_use: 1 }
  const buying_card = { name: '购物卡', is_use: 1, extra: ['可抵扣10.00元'] }
  answer(filmApi.order.check, ({ is_use_buying_card: isUsed }) => ({
    errCode: 0,
    data: {
      ...film,
      sysTotalSaleAmount: Number(isUsed) ? 35 : 45,
      deduct: { points, buying_card: { ...buying_card, is_use: Number(isUsed) } },
    },
  }))
  const app = await openApp(submit, { as: 'shopper' })
  await app.tap('积分')
  expect(app.text).toMatch(/最终应付： ￥ 35/)
  await app.tap('购物卡')
  expect(app.text).toMatch(/最终应付： ￥ 45/)
})

it('tells each of two deductions that have one name', async () => {
  const app = await openApp(`${detail}?id=1`, { as: 'shopper' })
  const order = await filmApi.order.detail({ id: 1 })
  const deduct = { first: { name: '优惠', money: '3.00' }, second: { name: '优惠', money: '5.00' } }
  answer(filmApi.order.detail, () => ({ ...order, marketing: { deduct } }))
  await app.pullDown()
  expect(app.text).toMatch(/优惠： 3\.00 优惠： 5\.00 实付金额：/)
})

it('is made once, though the reply got lost and its own seats count as sold', async () => {
  const app = await openApp(submit, { as: 'shopper' })
  filmCity.set({ cityCode: '330100', cityName: '杭州市' })
  app.mall.loseReply(filmApi.order.create)
  await app.tap('确认支付')
  await app.tap('购物卡')
  expect(app.text).toContain('座位已售出')
  await app.tap('确认支付')
  await payFromBalance(app, '89.80')
  expect(app.mall.callsOf(filmApi.order.create)).toHaveLength(1)
  expect(app.text).toContain('出票中')
})

it('shows the order whose reply got lost in the list when it costs other than the page says by now', async () => {
  answer(filmApi.order.check, () => ({ errCode: 0, data: { ...film, sysTotalSaleAmount: 45 } }))
  const { orderTitle: order_title, orderSubTitle: order_sub_title, orderDesc: order_desc } = film
  const made = {
    id: 9,
    order_title,
    order_sub_title,
    order_desc,
    order_pic_url: '',
    total_pay_price: '35.00',
  }
  const list = [{ ...made, status: FilmOrderStatus.unpaid, status_text: '待付款', is_pay: 0 }]
  answer(filmOrderApi.list, () => ({ list, page_count: 1 }))
  const app = await openApp(submit, { as: 'shopper' })
  filmCity.set({ cityCode: '330100', cityName: '杭州市' })
  app.mall.loseReply(filmApi.order.create)
  await app.tap('确认支付')
  await app.tap('确认支付')
  expect([app.route, app.query]).toEqual(['/customAddons1/Movie/order/list', { tabIndex: '1' }])
  expect(app.mall.callsOf(filmApi.order.create)).toHaveLength(1)
})

it('says why the seats can’t be had', async () => {
  answer(filmApi.order.check, () => ({ errCode: 7, errMessage: '座位已售出' }))
  const app = await openApp(submit, { as: 'shopper' })
  expect(app.text).toContain('座位已售出')
})

it.each([
  [FilmOrderStatus.ticketed, ['取票码 3001', '验证码 77'], ['正在处理', '系统退单，订单已自动取消']],
  [FilmOrderStatus.returned, ['取票码 3001', '系统退单，订单已自动取消', '已失效'], ['正在处理']],
  [FilmOrderStatus.ticketing, ['正在处理'], ['取票码 3001']],
  [FilmOrderStatus.refunded, ['正在处理'], ['取票码 3001']],
  [9, [], ['正在处理', '取票码 3001']],
])('shows in state %d whether there are tickets', async (status, shown, hidden) => {
  answer(filmApi.order.detail, () => ({
    movie_id: '1',
    order_sub_title: '湖滨影城',
    order_title: '长夜行船',
    order_desc: '6排5座',
    status,
    tickets: [{ ticketQrCode: 'A1', ticketId: '3001', ticketSecret: '77' }],
    blank_tip: '正在处理',
    total_pay_price: 49.9,
    quantity: 1,
    created_at: '2027-01-01 10:00:00',
  }))
  const app = await openApp(`${detail}?id=1`, { as: 'shopper' })
  expect([...shown, ...hidden].filter((words) => app.has(words))).toEqual(shown)
})
