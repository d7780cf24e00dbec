import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'
import { cartApi, venueCartApi } from '@/utils/api/cart'
import { orders } from '@mall/stock/orders/orders'
import { demoPeople } from '@mall/stock/people/people'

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
  const [order] = mall.of(orders).listedFor(demoPeople.shopper.user_id)
  expect(order).toMatchObject({ meetingplaceId: 1, price: { goods: 5510 } })
})

it('leads from a cart that was opened by itself to its venue', async () => {
  const app = await openApp(`${folder}/cart?meetingplace_id=1`, { as: 'shopper' })
  await app.tap('去逛逛')
  expect(app.route).toBe(`${folder}/courseVenue`)
})
