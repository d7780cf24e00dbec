/*
 * Follows a reward from the list to its goods and its orders, then checks with fixed answers how
 * incomplete rows are written. The first test relies on the mall's own data and compares the pages
 * with each other instead of with set numbers.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { rebuyApi } from './api'

const folder = '/plugins3/RebuyIncentive'

it('shows the orders and the goods behind a reward', async () => {
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  // In the page's text a figure's value stands before its title, so the number is caught in front
  // of '商品总数量'.
  const [, count] = / (\d+) 商品总数量/.exec(app.text) ?? []
  await app.tap('商品总数量 >')
  const counts = [...app.text.matchAll(/复购数量：(\d+)/g)].map(([, num]) => Number(num))
  // The quantities of the goods must add up to the reward's total. `reduce` has no start value and
  // throws on an empty list, so a page without goods fails too.
  expect(counts.reduce((sum, num) => sum + num)).toBe(Number(count))
  await app.back()
  await app.tap('查看详情')
  expect(app.route).toBe(`${folder}/rebuy_list`)
  const [number = ''] = /PB\d+/.exec(app.text) ?? []
  // With a single order here, a search that filters nothing would pass the last check as well.
  expect(app.text.match(/订单编号 /g)).not.toHaveLength(1)
  await app.type('请输入用户昵称/ID/商品名称/订单编号', number)
  await app.tap('搜索')
  expect(app.text.match(/订单编号 /g)).toHaveLength(1)
})

it('shows of an order what there is, and of several goods the first', async () => {
  // The index gives the quantities: 茶壶 gets 1 and 茶杯 gets 2, so '商品数量 1' belongs to the first.
  const goods = ['茶壶', '茶杯'].map((goods_name, num) => ({ goods_name, num: num + 1 }))
  answer(rebuyApi.orders, () => ({
    list: [
      { user: null, goods, order_price: '9.00', order_no: 'A1' },
      { order_price: '5.00', order_no: 'A2' },
    ],
  }))
  const app = await openApp(`${folder}/rebuy_list?reward_id=5`, { as: 'promoter' })
  expect(app.text).toContain(
    '商品名称 茶壶 商品数量 1 总金额 9.00 订单编号 A1 总金额 5.00 订单编号 A2 没有更多了',
  )
})

it('writes a reward without an amount as 0.00', async () => {
  // This reward leaves out `money`, which the row has to bear.
  answer(rebuyApi.rewards, () => ({
    list: [
      {
        id: 1,
        created_at: '2026-12-01',
        total_goods_price: 9,
        total_goods_num: 1,
        total_child_num: 1,
        reward_type_text: '积分',
        condition_text: '复购',
      },
    ],
  }))
  const app = await openApp(`${folder}/index`, { as: 'promoter' })
  expect(app.text).toContain('0.00 奖励金额')
})
