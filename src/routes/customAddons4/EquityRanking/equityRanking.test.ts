import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { Mall } from '@mall/index'
import { openApp } from '@tests/kit'
import { equityRankingApi, EquityType } from './api'

const index = '/customAddons4/EquityRanking/index'

it('draws a long ranking part by part, with the member’s own place marked', async () => {
  const ranking = Array.from({ length: 45 }, (_, at) => ({
    rank: at + 3,
    model: { user_id: at, total_equity: 100 - at, user: { nickname: `会员${at}`, avatar_url: '' } },
  }))
  answer(equityRankingApi.getEquityData, () => ({
    user_data: { custom_name: '星光', rank: 5, model: { user_id: 2, total_equity: 98 } },
    rank_list: ranking,
  }))
  const app = await openApp(index, { as: 'shopper' })
  expect(app.text).toContain('星光排名规则')
  await app.tap('我已了解')
  await app.wait(300)
  expect(app.text).not.toContain('星光排名规则')
  const counts = [app.text.match(/会员\d+/g)?.length]
  for (const text of ['- 加载中 -', '- 加载中 -']) {
    app.find(text).parentElement?.dispatchEvent(new Event('scroll'))
    await app.wait(300)
    counts.push(app.text.match(/会员\d+/g)?.length)
  }
  expect(counts).toEqual([20, 40, 45])
  expect(app.text).toContain('- 没有更多了 -')
  // Medals go by the place in the list, whatever the mall numbers it.
  expect(app.text).toMatch(/星光数 会员0 100个 会员1 99个 会员2 98个 6 会员3/)
  expect(app.find('会员2').closest('.own')).not.toBeNull()
  expect(app.find('会员3').closest('.own')).toBeNull()
  await app.tap('星光记录')
  expect(app.text).toMatch(/^ ?星光记录/)
})

it('gives nobody a level before it is known', async () => {
  const mall = new Mall()
  const release = mall.hold(equityRankingApi.getEquityData)
  const app = await openApp(index, { as: 'shopper', mall })
  expect(app.has('合伙人')).toBe(false)
  answer(equityRankingApi.getEquityData, () => ({}))
  release()
  await app.settle()
  expect(app.has('合伙人')).toBe(true)
})

it('tells where units came from, for those that others or an order have brought', async () => {
  const app = await openApp('/customAddons4/EquityRanking/equityInfo', { as: 'shopper' })
  await app.tap('查看详情', 1)
  expect(app.text).toMatch(/股权详情 订单编号：.*数量：\d件 .*实付款 ¥\d/)
  await app.back()
  await app.tap('查看详情')
  expect(app.text).toMatch(/股权详情 .*会员等级 普通会员/)
  await app.back()

  const record = { id: 1, created_at: 1, is_settlement_text: '' }
  answer(equityRankingApi.getEquityList, () => ({
    list: [{ ...record, type: EquityType.deducted, change_type: 'sub', change_num: 2 }],
  }))
  await app.pullDown()
  expect(app.text).toMatch(/后台扣减 .* -2 -- 没有更多了/)
})
