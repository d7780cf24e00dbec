import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { cashierApi } from '@/modules/cashier/cashierApi'
import { filmApi } from '../api'
import { filmCity } from '../filmCity'

const submit = '/customAddons1/Movie/order/submit?showId=1&seatIds=6排5座 6排6座&showTime=1798803000'

it('is made for the chosen city, and paid as a film order', async () => {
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

it('costs more without the buying card', async () => {
  const app = await openApp(submit, { as: 'shopper' })
  await app.tap('购物卡')
  expect(app.text).toMatch(/最终应付： ￥ 99 .80/)
})

it('is made once, though the reply got lost', async () => {
  const app = await openApp(submit, { as: 'shopper' })
  filmCity.set({ cityCode: '330100', cityName: '杭州市' })
  app.mall.loseReply(filmApi.order.create)
  await app.tap('确认支付')
  await app.tap('确认支付')
  await payFromBalance(app, '89.80')
  expect(app.mall.callsOf(filmApi.order.create)).toHaveLength(1)
  expect(app.text).toContain('出票中')
})

it('says why the seats can’t be had', async () => {
  answer(filmApi.order.check, () => ({ errCode: 7, errMessage: '座位已售出' }))
  const app = await openApp(submit, { as: 'shopper' })
  expect(app.text).toContain('座位已售出')
})
