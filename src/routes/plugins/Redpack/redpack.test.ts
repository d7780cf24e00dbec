import { expect, it } from 'vitest'
import { answer, refuse } from '@mall/engine'
import { sideWallet } from '@mall/stock/money/sideAccounts'
import { demoPeople } from '@mall/stock/people/people'
import { openApp } from '@tests/kit'
import { redpackAccountApi, redpackApi } from './api'

const folder = '/plugins/Redpack'

it('tells how long campaigns last, and leads from them to the grab, else home', async () => {
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open(`${folder}/redpackList`)
  expect(app.text).toMatch(/红包活动.*老友红包 总奖励 ￥2000\.00 距结束 14 2[34]/)
  await app.tap('未开始')
  expect(app.text).toMatch(/元宵红包 总奖励 ￥6600\.00 距开始 04 4[78]/)
  expect(app.has('去抢')).toBe(false)
  await app.tap('进行中')
  await app.tap('去抢', 1)
  expect([app.route, app.query]).toEqual([`${folder}/index`, { rid: '2' }])
  await app.back()
  await app.back()
  expect(app.route).toBe('/pages/index/index')
})

it('opens goods for buying only, whichever way the server names them', async () => {
  answer(redpackAccountApi.activityGoodsList, () => [
    { goods_id: 3, name: '白茶', thumb: '/a.png', price: '8.00' },
    { goods_name: '样品', price: '1.00' },
  ])
  const app = await openApp(`${folder}/activityGoods?id=5`, { as: 'shopper' })
  await app.tap('样品')
  const calls = app.mall.callsOf(redpackAccountApi.activityGoodsList)
  expect(calls).toMatchObject([{ query: { rid: '5' } }])
  await app.tap('购买')
  expect([app.route, app.query]).toEqual(['/plugins/pages/goods/detail', { proId: '3', onlyBuy: '1' }])
})

it('shows what each order has brought, as its state is', async () => {
  const orderUser = { id: 5, nickname: '阿树' }
  answer(redpackApi.dividends.log, () => ({
    list: [
      {
        order_no: 'A1',
        status: 1,
        settle_type: 1,
        settle_time: '2027-01-01',
        orderUser,
        redpack: 2,
      },
      { order_no: 'B2', created_at: '2026-12-31', frozen_redpack: '0.00', redpack: '0' },
    ],
    page_count: 1,
  }))
  const app = await openApp(`${folder}/redPacket_dividend`, { as: 'shopper' })
  expect(app.text).toMatch(
    /A1 已结算 2元 获得激活红包 下单用户 阿树\(5\) 结算时间 2027-01-01.* B2 未结算 产生时间/,
  )
  expect(app.text).not.toContain('获得冻结红包')
})

it('starts a tab of the dividends without the dates of the last one', async () => {
  const app = await openApp(`${folder}/redPacket_dividend`, { as: 'shopper' })
  await app.tap('选择起始时间 至 选择结束时间')
  await app.tap('1')
  await app.tap('1')
  await app.tap('确定')
  expect(app.mall.callsOf(redpackApi.dividends.log).at(-1)?.query).toMatchObject({
    start: '2027-01-01',
    end: '2027-01-01',
  })
  await app.tap('待结算')
  expect(app.mall.callsOf(redpackApi.dividends.log).at(-1)?.query).toEqual({
    status: '0',
    start: '',
    end: '',
    page: '1',
  })
})

it('goes back from dividends that the server refuses', async () => {
  answer(redpackApi.dividends.summary, () => refuse('您还不是拓客'))
  const app = await openApp('/pages/user/index', { as: 'shopper' })
  await app.open(`${folder}/redPacket_dividend`)
  expect(app.text).toContain('您还不是拓客')
  await app.wait(1600)
  expect(app.route).toBe('/pages/user/index')
})

it('gives red packets to a member, less the fee', async () => {
  const { promoter } = demoPeople
  const app = await openApp(`${folder}/transferMoney`, { as: 'shopper' })
  const held = () => app.mall.of(sideWallet).holds(promoter.user_id, 'redPacket')
  const before = held()
  await app.type('请输入会员id或手机号', String(promoter.user_id))
  await app.type('请输入转账数量', '10')
  await app.wait(500)
  await app.tap('转账')
  await app.tap('确认')
  expect(held() - before).toBe(990)
})
