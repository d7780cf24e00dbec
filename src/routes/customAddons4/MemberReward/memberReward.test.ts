import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { memberRewardApi, platformOrderApi } from './api'

const list = '/customAddons4/MemberReward/platform-order/index'

it.each([
  ['?daysNumber=7&enableJump=true', '7', '/plugins/pages/goods/detail'],
  ['?daysNumber=&enableJump=false', '3', list],
  ['', '3', list],
])(
  'lists the orders of the days that %j asks for, and opens goods when told to',
  async (query, days, opens) => {
    answer(platformOrderApi.orders, () => ({
      list: [{ order_no: 'PB1', goods_id: 3, goods_name: '陶杯', pic_url: '', num: 1, created_at: '' }],
      page_count: 1,
    }))
    const app = await openApp(list + query, { as: 'shopper' })
    expect(app.mall.callsOf(platformOrderApi.orders)).toMatchObject([{ query: { daysNumber: days } }])
    await app.tap('订单号: PB1')
    expect(app.route).toBe(opens)
    if (opens !== list) expect(app.query).toEqual({ proId: '3' })
  },
)

it('shows rewards by their state, also one whose order is gone', async () => {
  answer(memberRewardApi.rewards, ({ is_settle }) => ({
    list: [
      { award_text: `奖励${is_settle}`, money: '8.80', created_at: '2027-01-01 09:30:00', order_info: null },
    ],
    page_count: 1,
  }))
  const app = await openApp('/customAddons4/MemberReward/member-reward/index', { as: 'shopper' })
  expect(app.text).toMatch(/奖励类型: 奖励1 \+8\.80 订单编号 下单用户 下单时间 2027-01-01 09:30:00/)
  await app.tap('待结算', 1)
  expect(app.text).toContain('奖励类型: 奖励0')
})
