import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { rebateApi } from './api'

it('has buyers accept the agreement once, before they choose', async () => {
  const app = await openApp('/plugins4/GroupBuyRebate/activity/details?active_id=5003', { as: 'shopper' })
  await app.tap('已选')
  expect(app.has('数量')).toBe(false)
  await app.tap('我要开团')
  expect(app.text).toContain('拼团协议')
  await app.tap('拒绝')
  expect(app.has('数量')).toBe(false)
  await app.tap('我要开团')
  await app.tap('我同意')
  await app.tap('100g 罐装')
  await app.tap('我要开团')
  expect(app.query).toMatchObject({ key: 'group_buy_reward' })
  await app.back()
  await app.open('/plugins4/GroupBuyRebate/activity/details', { active_id: 5003 })
  await app.tap('我要开团')
  expect(app.text).toContain('数量')
  expect(app.mall.callsOf(rebateApi.agree)).toHaveLength(1)
})

it.each([
  [931, '成团失败-还差1为成团', '返回首页', '/pages/index/index'],
  [932, '恭喜您成团成功', '返回我参与的活动', '/plugins4/GroupBuyRebate/index'],
])('leads on from the group of order %i', async (order_id, state, button, route) => {
  const app = await openApp(`/plugins4/GroupBuyRebate/activity/group_detail?order_id=${order_id}`, {
    as: 'shopper',
  })
  expect(app.text).toContain(state)
  await app.tap(button)
  expect(app.route).toBe(route)
})

it('goes back from a group to the activities, and not into the group again', async () => {
  const app = await openApp('/plugins4/GroupBuyRebate/index?tabIndex=1', { as: 'shopper' })
  await app.tap('拼团成功')
  await app.tap('返回我参与的活动')
  await app.browserBack()
  expect(app.route).toBe('/pages/index/index')
})

it('sends a prize once, to the address that was chosen, for nothing', async () => {
  const app = await openApp('/plugins4/GroupBuyRebate/index?tabIndex=2', { as: 'shopper' })
  await app.tap('去兑换')
  await app.type('备注', '放门口')
  await app.tap('立即兑换')
  expect([app.route, app.query?.tabIndex]).toEqual(['/plugins4/GroupBuyRebate/index', '2'])
  expect(app.text).toContain('已兑换')
  expect(app.mall.callsOf(rebateApi.redeem).map(({ query }) => query.data)).toEqual([
    expect.objectContaining({ award_id: 934, remark: '放门口' }),
  ])
  await app.open('/plugins/pages/order/list', { tabIndex: 2 })
  expect(app.text).toContain('合计: ￥0.00')
})

it('asks its question until it is answered', async () => {
  const app = await openApp('/plugins4/GroupBuyRebate/activity/details?active_id=5003', { as: 'shopper' })
  const question = '拼团问答：拼团多久内人满才算成团？'
  await app.tap(question)
  await app.tap('提交答案')
  expect(app.text).toContain('请选择答案')
  await app.tap('24小时')
  await app.tap('提交答案')
  expect(app.text).toContain('回答正确')
  await app.tap('我知道了')
  expect(app.has(question)).toBe(false)
})

it('takes the answer to one question for no other', async () => {
  const texts = ['十二小时', '一天']
  const answered: number[] = []
  answer(rebateApi.question, () => {
    const id = answered.length + 1
    return { id, title: `第${id}问`, options: texts.map((text, place) => ({ id: id * 10 + place, text })) }
  })
  answer(rebateApi.answer, ({ option_id }) => {
    answered.push(option_id)
    return { tips: '回答正确' }
  })
  const app = await openApp('/plugins4/GroupBuyRebate/activity/details?active_id=5003', { as: 'shopper' })
  await app.tap('拼团问答：第1问')
  await app.tap('一天')
  await app.tap('提交答案')
  await app.tap('我知道了')
  await app.tap('拼团问答：第2问')
  await app.tap('提交答案')
  expect([app.has('请选择答案'), answered.length]).toEqual([true, 1])
})
