import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { payByWeChat } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { cartApi, venueCartApi } from '@/utils/api/cart'
import { venueApi } from './api'

const folder = '/customDesigns/Kelmont/pages/courseVenue'

it('sells a course’s goods through the cart of its venue, and keeps the order under the course', async () => {
  const app = await openApp(`${folder}/courseVenue?meetingplace_id=1`, { as: 'shopper' })
  const { mall } = app
  await app.tap('青瓷主人杯')
  await app.tap('加入购物车')
  await app.tap('加入购物车')
  expect(mall.callsOf(venueCartApi.add)[0]?.query).toMatchObject({ meetingplace_id: 1, num: 1 })
  expect(mall.callsOf(cartApi.add)).toEqual([])
  await app.tap('购物车')
  expect(app.route).toBe(`${folder}/cart`)
  expect(app.text).toContain('55.10')
  await app.tap('全选')
  await app.tap('结算(1)')
  expect(app.route).toBe('/plugins/pages/order/submit')
  await app.tap('提交订单')
  await payByWeChat(app, '63.10')
  await app.tap('支付成功')
  await app.wait(5000)

  const staff = await openApp('/customDesigns/Kelmont/pages/courseManagement/courseDetail?id=1', {
    as: 'shopper',
    staff: 'kelmont',
    mall,
  })
  expect(staff.text).toMatch(/青瓷主人杯 .* 63\.10元/)
})

it('reckons in whole cents, piece by piece', async () => {
  const line = { goods_id: 1, attr_id: 1, goods_name: '茶包', cover_pic: '', price: '0.125', num: 2 }
  answer(venueCartApi.list, () => [{ list: [line] }])
  const app = await openApp(`${folder}/cart?meetingplace_id=1`, { as: 'shopper' })
  await app.tap('全选')
  expect(app.text).toMatch(/合计： ￥0\.26/)
})

it('leads from a cart that was opened by itself to its venue', async () => {
  const app = await openApp(`${folder}/cart?meetingplace_id=1`, { as: 'shopper' })
  await app.tap('去逛逛')
  expect(app.route).toBe(`${folder}/courseVenue`)
  const other = await openApp(`${folder}/cart?meetingplace_id=1`, { as: 'shopper' })
  await other.browserBack()
  expect(other.route).toBe(`${folder}/courseVenue`)
})

it('sends the goods of a course to the address of that course, also after another was looked at', async () => {
  answer(venueApi.course, ({ meetingplace_id }) => ({
    id: Number(meetingplace_id),
    name: `课程${meetingplace_id}`,
    starting_time: '',
    address: '',
    address_id: Number(meetingplace_id) + 10,
  }))
  const app = await openApp(`${folder}/courseVenue?meetingplace_id=1`, { as: 'shopper' })
  await app.tap('青瓷主人杯')
  await app.tap('加入购物车')
  await app.tap('加入购物车')
  await app.tap('购物车')
  await app.tap('全选')
  await app.open(`${folder}/courseVenue`, { meetingplace_id: 2 })
  await app.back()
  await app.tap('结算(1)')
  expect(JSON.parse(app.query?.params ?? '')).toMatchObject({ meetingplace_id: 1, address_id: 11 })
})
