import { expect, it, vi } from 'vitest'
import { answer } from '@mall/engine'
import { payFromBalance } from '@tests/accountSteps'
import { openApp, type OpenApp } from '@tests/kit'
import { formatAddress } from '@/platform/pages'
import { domesticHotelsApi, type HotelOrder } from './api'
import { guestProblem } from './order/guests'
import { amountName, hotelButtons } from './order/hotelOrder'
import { nightsOf } from './stay'

const folder = '/customAddons3/DomesticHotels'
const guest = { guestName: '陈小禾', cardNo: '330102199001011234', telephone: '13800000001' }

async function nameGuests(app: OpenApp, count: number) {
  const answers = Object.entries({
    请填写住客姓名: (index: number) => `住客${index}`,
    请填写身份证号: () => guest.cardNo,
    请填写联系方式: () => guest.telephone,
  })
  for (const [field, text] of answers)
    for (let index = 0; index < count; index += 1) {
      const input = app.find(field, index) as HTMLInputElement
      input.value = text(index)
      input.dispatchEvent(new Event('input', { bubbles: true }))
    }
  await app.settle()
}

const addRoom = () => document.querySelector<HTMLElement>('.van-stepper__plus')?.click()

it('lists the hotels near by where the mall has no code for their city', async () => {
  answer(domesticHotelsApi.getCityCode, () => null)
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.wait(500)
  await app.tap('夫子庙')
  expect(app.has('玄武湖畔酒店')).toBe(true)
})

it('books rooms in the city that was chosen, pays them later and asks for the money back', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.wait(500)
  await app.tap('夫子庙')
  await app.tap('查找酒店')
  expect(app.text).not.toContain('湖山居酒店')
  await app.tap('玄武湖畔酒店')
  await app.tap('大床')
  await app.tap('预定房间', 1)

  for (const rooms of [2, 3, 4]) {
    addRoom()
    await app.settle()
    expect(app.text).toContain(`住客信息${rooms}`)
  }
  await app.tap('去支付')
  expect(app.text).toContain('正在更新价格')
  await app.wait(1000)
  expect(app.mall.callsOf(domesticHotelsApi.toOrderPreview).map(({ query }) => query.num)).toEqual([1, 2, 4])
  await app.tap('去支付')
  expect(app.text).toContain('住客1姓名不能为空')
  await nameGuests(app, 4)
  await app.tap('去支付')
  const [made] = app.mall.callsOf(domesticHotelsApi.toCreateOrder)
  expect(made?.query).toMatchObject({ num: 4, goods_price: '1664.00', planCode: 'FLEX' })
  expect(made?.query.guest_info).toHaveLength(4)

  await app.tap('关闭')
  await app.tap('离开')
  expect(app.route).toBe(`${folder}/order/index`)
  await app.tap('继续付款')
  await app.tap('去支付')
  await payFromBalance(app, '1644.00')
  expect(app.route).toBe(`${folder}/order/index`)
  await app.tap('申请退款')
  await app.tap('提交')
  expect(app.text).toContain('请输入申请原因')
  await app.type('请输入原因', '行程取消')
  await app.tap('提交')
  await app.tap('退款进度')
  expect(app.text).toMatch(/申请原因：行程取消 退款状态：退款审核中/)
})

const booked = { hotelCode: 'H1', roomCode: 'KING', planCode: 'SAVER' }
const params = { ...booked, checkInDate: '2027-01-20', checkOutDate: '2027-01-21' }
const submitPage = formatAddress({ route: `${folder}/order/orderSubmit`, query: { params } })

it('books once, though the reply got lost', async () => {
  const app = await openApp(submitPage, { as: 'shopper' })
  await nameGuests(app, 1)
  app.mall.loseReply(domesticHotelsApi.toCreateOrder)
  await app.tap('去支付')
  await app.tap('去支付')
  await payFromBalance(app, '548.00')
  expect(app.mall.callsOf(domesticHotelsApi.toCreateOrder)).toHaveLength(1)
})

it('books for the guest as corrected after a reply got lost', async () => {
  const app = await openApp(submitPage, { as: 'shopper' })
  await nameGuests(app, 1)
  app.mall.loseReply(domesticHotelsApi.toCreateOrder)
  await app.tap('去支付')
  const cardNo = '330102199001011242'
  await app.type('身份证号', cardNo)
  await app.tap('去支付')
  await payFromBalance(app, '548.00')
  expect(app.mall.callsOf(domesticHotelsApi.toCreateOrder).at(-1)?.query.guest_info).toMatchObject([
    { cardNo },
  ])
})

it('names each deduction of an order, also two of one name', async () => {
  const deduct = { score: { name: '抵扣', money: 5 }, voucher: { name: '抵扣', money: 8 } }
  answer(domesticHotelsApi.getOrderDetail, () => ({
    id: 1,
    order_no: 'H1',
    order_status: 1,
    num: 1,
    is_refund: 0,
    marketing: { deduct },
  }))
  const app = await openApp(`${folder}/order/detail?id=1`, { as: 'shopper' })
  expect(app.text).toContain('抵扣 可抵扣5元 抵扣 可抵扣8元')
})

it('costs more without the buying card', async () => {
  const app = await openApp(submitPage, { as: 'shopper' })
  await app.tap('购物卡')
  expect(app.text).toMatch(/实付： ￥ 568 .00/)
})

it('never asks for rooms without days', async () => {
  const app = await openApp(`${folder}/hotelsDetail?hotelCode=H1&startDate=&endDate=`, { as: 'shopper' })
  const asked = app.mall.callsOf(domesticHotelsApi.getHotelsDetail)
  expect(asked.at(-1)?.query).toMatchObject({ checkInDate: '2027-01-01', checkOutDate: '2027-01-02' })
  await app.tap('入住日期')
  await app.tap('重置')
  await app.tap('5')
  await app.tap('7')
  await app.tap('确定')
  expect(app.text).toContain('共2晚')
  await app.tap('预定房间')
  expect(app.route).toBe(`${folder}/order/orderSubmit`)
})

it('narrows the rooms by bed, breakfast and price, and shows all of them again', async () => {
  const app = await openApp(`${folder}/hotelsDetail?hotelCode=H2`, { as: 'shopper' })
  await app.tap('双床')
  await app.tap('筛选')
  await app.tap('含双早')
  await app.type('最高价', '600')
  await app.tap('完成')
  const asked = () => app.mall.callsOf(domesticHotelsApi.getHotelsDetail).at(-1)?.query
  // This hotel names its breakfasts in a list.
  expect(asked()).toMatchObject({ bedType: '双床', breakfast: '1', minPrice: '', maxPrice: '600' })
  expect(app.text).not.toContain('雅致大床房')
  await app.tap('双床')
  expect(asked()).toMatchObject({ bedType: '', breakfast: '1' })
  await app.tap('筛选')
  await app.tap('重置')
  expect(asked()).toMatchObject({ bedType: '', breakfast: '', maxPrice: '' })
  expect(app.text).toContain('不含早餐')
})

it('keeps a hotel on the screen when a reply brings none', async () => {
  const app = await openApp(`${folder}/hotelsDetail?hotelCode=H1`, { as: 'shopper' })
  answer(domesticHotelsApi.getHotelsDetail, () => ({ hotelCode: '' }))
  await app.tap('双床')
  expect(app.text).toContain('雅致大床房')
})

it('searches by name and price, until all is reset', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  await app.wait(500)
  await app.tap('武林广场')
  await app.open(`${folder}/searchHotels`, { startDate: '2027-01-08', endDate: '2027-01-11' })
  await app.tap('距离最近')
  await app.tap('价格最低')
  expect(app.text.indexOf('东站便捷酒店')).toBeLessThan(app.text.indexOf('未来科技城青年酒店'))
  await app.type('请输入酒店名称', '客栈')
  await app.tap('搜索')
  const asked = () => app.mall.callsOf(domesticHotelsApi.getHotelsList).at(-1)?.query
  expect(asked()).toMatchObject({ keyword: '客栈', sortType: 'PRICE_ASC', checkOutDate: '2027-01-11' })
  await app.tap('重置')
  expect(asked()).toMatchObject({ keyword: '', sortType: 'PRICE_ASC', checkInDate: '2027-01-01' })
})

it('offers no night that has gone by while the page or its link lay there', async () => {
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  vi.setSystemTime('2027-01-02T09:00:00+08:00')
  await app.open(`${folder}/hotelsDetail`, {
    hotelCode: 'H1',
    startDate: '2026-12-30',
    endDate: '2027-01-01',
  })
  const asked = () => app.mall.callsOf(domesticHotelsApi.getHotelsDetail).at(-1)?.query
  expect(asked()).toMatchObject({ checkInDate: '2027-01-02', checkOutDate: '2027-01-03' })
  await app.back()
  expect(app.text).toContain('入住日期 2027-01-02')
})

it('closes the search of who has never chosen a place', async () => {
  const app = await openApp('/plugins/pages/settings/about', { as: 'shopper' })
  await app.open(`${folder}/searchHotels`)
  expect(app.route).toBe('/plugins/pages/settings/about')
})

it.each([
  ['2027-01-30', '2027-02-02', 3],
  ['2026-12-31', '2027-01-01', 1],
  [1799337600, '1799510400', 2],
  ['', '2027-01-01', 0],
  [undefined, undefined, 0],
])('from %s to %s are %s nights', (checkIn, checkOut, nights) => {
  expect(nightsOf(checkIn, checkOut)).toBe(nights)
})

it.each([
  [[guest], undefined],
  [[guest, { ...guest, cardNo: '33010219900101123', telephone: '' }], '住客2联系方式不能为空'],
  [[{ ...guest, cardNo: '33010219900101123', telephone: '1380000000' }, guest], '住客1身份证号不正确'],
  [[{ ...guest, telephone: '1380000000' }], '住客1联系方式不正确'],
])('of guests %j it says %s', (guests, problem) => {
  expect(guestProblem(guests)).toBe(problem)
})

it.each([
  [{ order_status: 0 }, ['取消订单', '继续付款']],
  [{ order_status: 1 }, ['申请退款']],
  [{ order_status: 1, push_status: 1 }, []],
  [{ order_status: 1, is_refund: 1 }, ['退款进度']],
  [{ order_status: 3 }, []],
] satisfies [Partial<HotelOrder> & Pick<HotelOrder, 'order_status'>, string[]][])(
  'an order with %j offers %j',
  (fields, names) => {
    const order = { id: 1, order_no: '1', num: 1, is_refund: 0, ...fields }
    expect(hotelButtons(order).map(({ name }) => name)).toEqual(names)
  },
)

it.each([
  [{ order_status: 0, pay_time: 0 }, '实付款'],
  [{ order_status: 1, pay_time: 1767225600 }, '实付款'],
  [{ order_status: 2, pay_time: 0 }, '订单金额'],
  [{ order_status: 2, pay_time: 1767225600 }, '实付款'],
  [{ order_status: 2 }, '实付款'],
])('calls the amount of an order with %j %s', (order, name) => {
  expect(amountName(order as HotelOrder)).toBe(name)
})
