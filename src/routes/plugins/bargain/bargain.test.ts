import { expect, it } from 'vitest'
import { bargainApi } from '@/editions/bargain/api'
import { answer } from '@mall/engine'
import { orders } from '@mall/stock/orders/orders'
import { demoPeople } from '@mall/stock/people/people'
import { payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { ownBargainsApi } from './api'

it('starts a new bargain for who has bought the last one', async () => {
  const app = await openApp('/plugins/bargain/goodsDetail?active_id=5012', { as: 'shopper' })
  await app.tap('立即砍价')
  await app.tap('立即购买')
  await app.tap('提交订单')
  await payFromBalance(app)
  while (app.route !== '/plugins/bargain/goodsDetail') await app.back()
  await app.tap('立即砍价')
  expect(app.route).toBe('/plugins/bargain/goodsDetail')
})

it('sells the goods itself, not those with the number of its activity', async () => {
  const app = await openApp('/plugins/bargain/goodsDetail?active_id=5012', { as: 'shopper' })
  await app.tap('立即购买')
  expect([app.route, app.query?.proId]).toEqual(['/plugins/pages/goods/detail', '12'])
})

it('sells at the price that a friend has cut, once', async () => {
  const app = await openApp('/plugins/bargain/index', { as: 'shopper' })
  // An older one that waits to be bought.
  expect(app.text).toContain('砍价成功!!!')
  await app.tap('关闭')
  await app.tap('桂花乌龙 三角茶包')
  await app.tap('立即砍价')
  await app.tap('15 包')
  await app.tap('立即砍价')
  expect(app.text).toContain('已砍 ￥7.98 ，仅差 ￥11.98')
  const { route = '', query } = app
  const link = `${route}?${new URLSearchParams(query)}`

  const { mall } = app
  const friend = await openApp(link, { as: 'promoter', mall })
  await friend.tap('帮TA砍一刀')
  expect(friend.text).toContain('您已帮TA砍过价')
  expect(mall.callsOf(bargainApi.cut)).toHaveLength(1)

  const owner = await openApp('/plugins/bargain/myActive', { as: 'shopper', mall })
  expect(owner.text).toContain('等待付款')
  await owner.tap('桂花乌龙 三角茶包')
  await owner.tap('立即购买')
  expect(owner.text).toContain('15 包 ￥29.94 x1')
  await owner.tap('提交订单')
  const [order] = mall.of(orders).ofUser(demoPeople.shopper.user_id)
  expect(order?.price.goods).toBe(2994)
  await owner.open(link)
  expect(owner.has('查看订单')).toBe(true)
})

it('shows running bargains until their time is up, and asks anew then', async () => {
  const soon = () => Date.now() / 1000 + 5
  const row = {
    bargain_active_id: 3,
    cover_pic: '',
    min_price: 5,
    bargain_price: 2,
    reset_price: 3,
    order_status: 0,
    status: 1,
  }
  const over = { ...row, bargain_order_id: 2, goods_name: '已过时', finish_time_at: 0 }
  const running = { ...row, bargain_order_id: 1, goods_name: '还在砍', finish_time_at: soon() }
  answer(ownBargainsApi.bargainList, ({ page }) => ({
    list: page === 1 ? [over] : [over, running],
    page_count: 2,
  }))
  const app = await openApp('/plugins/bargain/myActive', { as: 'shopper' })
  expect([app.has('还在砍'), app.has('已过时')]).toEqual([true, false])
  answer(ownBargainsApi.bargainList, () => ({ list: [], page_count: 9 }))
  await app.wait(6000)
  expect(app.has('还在砍')).toBe(false)
  expect(app.mall.callsOf(ownBargainsApi.bargainList)).toHaveLength(3)
})

it.each([
  [5024, '未开始', /距活动开始: 14 时/],
  [5044, '已结束', /砍价不停 最低/],
])('activity %i only says %s', async (active_id, words, clock) => {
  const app = await openApp(`/plugins/bargain/goodsDetail?active_id=${active_id}`, { as: 'shopper' })
  expect(app.text).toMatch(clock)
  expect([app.has(words), app.has('立即购买'), app.has('立即砍价')]).toEqual([true, false, false])
})
