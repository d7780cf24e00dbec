import { describe, expect, it, vi } from 'vitest'
import { loginModel } from '@/utils/session/session'
import { answer } from '@mall/engine'
import { demoPeople } from '@mall/stock/people/people'
import { wallet } from '@mall/stock/money/wallet'
import { logIn, payFromBalance } from '@tests/accountSteps'
import { openApp } from '@tests/kit'
import { phone } from '@tests/phone'
import { groupRushApi } from './api'

const folder = '/plugins1/GroupRush'

describe('the hub', () => {
  it('asks a guest to log in whenever they come back to it', async () => {
    const app = await openApp(`${folder}/home`)
    await app.tap('确定')
    expect(app.route).toBe('/pages/public/login')
    await app.back()
    expect(app.has('您还未登录，去登录吧~')).toBe(true)
  })

  it('does nothing after the login that somebody had in mind before and has given up', async () => {
    const app = await openApp('/pages/index/index')
    const buy = vi.fn()
    loginModel({ successCallback: buy })
    await app.settle()
    await app.back()
    await app.open(`${folder}/home`)
    await app.tap('确定')
    await logIn(app, demoPeople.shopper.mobile)
    expect([app.route, buy.mock.calls]).toEqual([`${folder}/home`, []])
  })

  it('leads to the orders and back, and on to the user centre', async () => {
    const app = await openApp(`${folder}/index`, { as: 'shopper' })
    await app.open(`${folder}/home`)
    await app.tap('参团中')
    expect(app.mall.callsOf(groupRushApi.groupOrderList).map(({ query }) => query.group_status)).toEqual([
      '1',
    ])
    await app.back()
    expect(app.route).toBe(`${folder}/home`)
    await app.back()
    expect(app.route).toBe('/pages/user/index')
  })
})

it('follows an order into its group, and invites others to it', async () => {
  const app = await openApp(`${folder}/productDetail?activity_id=1&group_owner_id=77`, { as: 'shopper' })
  await app.tap('立即拼团')
  await app.tap('2.5kg')
  await app.tap('立即拼团')
  await app.tap('提交订单')
  await payFromBalance(app)
  expect([app.route, app.query?.is_system]).toEqual([`${folder}/paySuccess`, '1'])
  expect(app.text).toContain('等待成团')
  await app.tap('邀请好友')
  await app.tap('复制链接')
  const [, invitation = ''] = phone.clipboard.split('#')
  const friend = await openApp(invitation, { as: 'newcomer', mall: app.mall })
  expect(friend.text).toContain('加入周启航的团')
})

it('pays an order that was left unpaid, and shows its group', async () => {
  const app = await openApp(`${folder}/order/list?index=1`, { as: 'shopper' })
  await app.tap('去支付')
  await payFromBalance(app)
  expect([app.route, app.query]).toEqual([`${folder}/order/list`, { index: '2' }])
  await app.tap('邀请参团')
  await app.tap('返回首页')
  expect(app.route).toBe(`${folder}/index`)
})

it.each([
  [0, ['创建时间'], ['实付时间', '拼团成功', '拼团失败']],
  [1, ['实付时间'], ['拼团成功', '拼团失败']],
  [2, ['实付时间', '拼团成功'], ['拼团失败']],
  [3, ['实付时间', '拼团失败'], ['拼团成功']],
])('an order in state %i shows %j, not %j', async (group_status, shown, hidden) => {
  const order = {
    id: 1,
    group_status,
    group_status_text: '等待中',
    status_text: '快速',
    order_no: 'A1',
    created_at: '2027-01-01 09:00:00',
    pay_at: '2027-01-01 09:01:00',
    updated_at: '2027-01-01 09:02:00',
    goods: { cover_pic: '/a.png', goods_name: '茶', price: '5' },
    num: 2,
    total_pay_price: '10',
  }
  answer(groupRushApi.order, () => ({ order }))
  const app = await openApp(`${folder}/listDetail?id=1`, { as: 'shopper' })
  expect(shown.filter((words) => !app.has(words))).toEqual([])
  expect([...hidden, '优惠券', '会员折扣'].filter((words) => app.has(words))).toEqual([])
  expect(app.text).toContain('买家留言 无')
})

describe('a prize', () => {
  it('is claimed once, to the address that was chosen', async () => {
    const app = await openApp(`${folder}/drawlottery_list`, { as: 'shopper' })
    await app.tap('立即领取')
    await app.tap('林小满 13800000001')
    await app.tap('林建国')
    await app.type('备注', '放门口')
    await app.tap('立即领取')
    expect(app.text).toContain('领取成功')
    expect(app.mall.callsOf(groupRushApi.reward_create)[0]?.query).toMatchObject({ remark: '放门口' })
    expect([app.route, app.query]).toEqual([`${folder}/order/list`, { index: '2' }])
    await app.open(`${folder}/drawlottery_list`)
    expect(app.has('立即领取')).toBe(false)
  })

  it.each([
    ['?order_id=813&activity_id=1', '/award_pay', { order_id: '813', activity_id: '1' }],
    // Each order there leads to its own draws.
    ['', '/order/list', { index: '3' }],
  ])('is claimed from the draws%s, though they don’t name their order', async (query, page, asked) => {
    const draw = { group_status_text: '拼团成功', reward_name: '商品', reward_type: 2, text: '' }
    answer(groupRushApi.draws, () => ({ list: [{ ...draw, is_receive: 0 }], page_count: 1 }))
    const app = await openApp(`${folder}/drawlottery_list${query}`, { as: 'shopper' })
    await app.tap('立即领取')
    expect([app.route, app.query]).toEqual([folder + page, asked])
  })

  it('is claimed once, and stands among the draws, when the reply got lost', async () => {
    const app = await openApp(`${folder}/drawlottery_list`, { as: 'shopper' })
    await app.tap('立即领取')
    app.mall.loseReply(groupRushApi.reward_create)
    await app.tap('立即领取')
    await app.tap('立即领取')
    expect([app.route, app.has('立即领取')]).toEqual([`${folder}/drawlottery_list`, false])
    expect(app.mall.callsOf(groupRushApi.reward_create)).toHaveLength(1)
  })

  it('waits for an address', async () => {
    const app = await openApp(`${folder}/award_pay?order_id=813&activity_id=1`, { as: 'shopper' })
    answer(groupRushApi.reward_Order_preview, () => ({
      goods: { cover_pic: '', goods_name: '茶', price: '5', num: 1 },
      address_info: null,
    }))
    await app.open(`${folder}/award_pay`, { order_id: 813, activity_id: 1 })
    await app.tap('立即领取')
    expect(app.text).toContain('请添加收货地址!')
    expect(app.mall.callsOf(groupRushApi.reward_create)).toHaveLength(0)
  })
})

it('exchanges points for shares, also for somebody who has none yet', async () => {
  const app = await openApp(`${folder}/Shares/exchange_stock`, { as: 'promoter' })
  const { user_id } = demoPeople.promoter
  const before = app.mall.of(wallet).holds(user_id, 'score')
  await app.tap('积分兑换')
  await app.type('请输入股份', '0.5')
  expect(app.text).toContain('5余额 或 50积分')
  await app.tap('确认兑换')
  await app.tap('确定')
  expect(app.mall.of(wallet).holds(user_id, 'score')).toBe(before - 50)
  expect(app.text).toContain('当前股份 0.5')
})
