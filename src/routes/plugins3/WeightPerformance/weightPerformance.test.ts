import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { weightPerformanceApi } from './api'

const index = '/plugins3/WeightPerformance/index'

const record = {
  type_txt: '奖励',
  goods: { pic_url: '/1.png', goods_name: '龙井', goods_price: '88.00' },
  status_msg: '未结算',
  order_no: 'PB1',
  award_money: '9.00',
  settlement_time: '2026-12-08',
  period: 3,
  billing_cycle_txt: '每周',
  time_frame: '12月',
  self_num: 4,
  total_num: 5,
}

it.each([
  ['weight', '龙井 未结算 ￥88.00 奖励类型 奖励 订单编号 PB1 权重数量 9.00 创建时间 2026-12-08 没有更多了'],
  [
    'weight_bonus',
    '奖励类型 奖励 结算期数 3 结算周期 每周 时间范围 12月 个人数量 4 本期数量 5 结算金额 9.00 结算时间 2026-12-08',
  ],
  [
    'weight_achievement',
    '奖励类型 奖励 结算期数 3 结算周期 每周 时间范围 12月 个人业绩 4 团队总业绩 5 结算金额 9.00 结算时间 2026-12-08',
  ],
  ['another', '奖励类型 奖励 没有更多了'],
])('tells of a record of the kind "%s" what belongs to it', async (type, told) => {
  answer(weightPerformanceApi.records, () => ({ list: [{ ...record, type }] }))
  const app = await openApp(index, { as: 'promoter' })
  expect(app.text).toContain(`结算记录 ${told}`)
})

it('keeps the chosen kind of reward when a figure chooses other records', async () => {
  const app = await openApp(index, { as: 'promoter' })
  await app.tap('奖励类型 请选择')
  await app.tap('业绩分红')
  await app.tap('确认')
  await app.tap('已结算(笔)')
  expect(app.text).toContain('团队总业绩')
  expect(app.has('权重数量')).toBe(false)
  const { query } = app.mall.callsOf(weightPerformanceApi.records).at(-1) ?? {}
  expect(query).toMatchObject({ status: '1', award_type: 'weight_achievement' })
})
