import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { payFromBalance, payLate, payUnheard } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { mallApi } from '@/utils/api'
import type { OrderData } from '@/utils/api/records/checkout'
import { leaseApi } from './leaseApi'

const folder = '/customAddons2/AreaPartner'

it('leads from an add-on’s goods to the order, and back to the add-on once it is paid', async () => {
  const app = await openApp(`${folder}/goodsList`, { as: 'shopper' })
  expect(app.text).toContain('赠送权重数量：')
  await app.open(`${folder}/goodsDetail/goodsDetail`, { goods_id: 3 })
  await app.tap('立即下单')
  await app.tap('100g 罐装')
  await app.tap('立即下单')
  expect(app.query).toMatchObject({ type: 'buy_now', goods_ids: '[3]', pageSource: 'AreaPartner' })
  await app.tap('提交订单')
  await payFromBalance(app, '101.10')
  // Its entry sends them on to what has become of their application.
  expect(app.route).toBe(`${folder}/applyPending`)
})

it('is bought once where the money comes after the app has started anew', async () => {
  const order = {
    params: JSON.stringify({ goods_id: 3, num: 1, attr_id: 301 }),
    lease_type: 'activity',
  }
  const app = await openApp('/plugins7/AboutUs/index', { as: 'shopper' })
  await app.open('/customAddons/LeaseMall/order/OrderSubmit', order)
  await app.tap('去支付')
  await payUnheard(app)
  await app.reload()
  payLate(app)
  await app.open('/customAddons/LeaseMall/order/OrderSubmit', order)
  await app.tap('去支付')
  expect([app.text.includes('支付成功'), app.mall.callsOf(leaseApi.order.create).length]).toEqual([true, 1])
})

it.each([
  ['activity', 0, true],
  ['activity', 1, false],
  ['', 0, false],
])(
  'goods of the kind "%s" advise somebody with %i rights to get some: %s',
  async (lease_type, num, advised) => {
    answer(leaseApi.account, () => ({ num }))
    const app = await openApp(`${folder}/goodsDetail/goodsDetail?goods_id=3&lease_type=${lease_type}`, {
      as: 'shopper',
    })
    expect(app.has('暂无参与权益，请前往选购页购物参与')).toBe(advised)
  },
)

it('says nothing of comments where nobody has written one', async () => {
  answer(mallApi.goods.commentsList, () => ({ comments: { list: [] }, good_rate: 100 }))
  const app = await openApp(`${folder}/goodsDetail/goodsDetail?goods_id=3`, { as: 'shopper' })
  expect([app.has('商品详情'), app.text.includes('商品评价')]).toEqual([true, false])
})

const home = { id: 7, name: '林小满', mobile: '13800000001', is_default: 1 }
it.each([
  ['the usual address', [home], 7],
  ['no address, which the mall may refuse', [], undefined],
])('orders with %s where the price tells of none', async (_, book, address_id) => {
  answer(leaseApi.order.preview, ({ data }) => ({
    group_order_goods: [],
    total_pay_money: '50.00',
    address_info: data.address_id ? home : null,
  }))
  answer(mallApi.user.address, () => book as never)
  const order = new URLSearchParams({
    params: JSON.stringify({ num: 1, attr_id: 301 }),
    lease_type: 'activity',
  })
  const app = await openApp(`/customAddons/LeaseMall/order/OrderSubmit?${order}`, { as: 'shopper' })
  await app.tap('去支付')
  const made = app.mall.callsOf(leaseApi.order.create).map(({ query }) => query.data as OrderData)
  expect(made.map((data) => data.address_id)).toEqual([address_id])
})
