/*
 * Checks that the tabs ask for rewards by status and that the head and the rules follow the info
 * reply.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { quoltScoreApi } from './api'

const index = '/customAddons4/QuoltScore/index'
const { getPageInfo, getRewardList } = quoltScoreApi

it('lists rewards by whether they are settled', async () => {
  const app = await openApp(index, { as: 'shopper' })
  await app.tap('未结算')
  // The exchange time falls back to a longer dash than the other fields, and the pattern tells
  // them apart.
  expect(app.text).toMatch(/兑换结果 -- 支付时间 2027.{15} 结算时间 -- 兑换时间 —/)
  // The '1' was sent on opening, since the settled tab comes first.
  expect(app.mall.callsOf(getRewardList).map(({ query }) => query.settle_status)).toEqual(['1', '0'])
})

it.each([
  ['<p>三天内到账</p>', '三天内到账'],
  ['', '当前无活动规则说明'],
])('tells the rules %j as %s, and whose account it is', async (rule_content, shown) => {
  // No `mobile` is given, hence the '--' after the ID.
  answer(getPageInfo, () => ({ user_info: { id: 5, nickname: '阿树' }, rule_content }))
  const app = await openApp(index, { as: 'shopper' })
  expect(app.text).toContain('阿树 ID：5 --')
  await app.tap('活动规则')
  expect(app.text).toContain(shown)
  await app.tap('我知道了')
  expect(app.text).not.toContain(shown)
})
