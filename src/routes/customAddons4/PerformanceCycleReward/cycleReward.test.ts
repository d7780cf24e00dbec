/*
 * Drives the reward pages as a shopper and checks both the text shown and the calls that reached
 * the mall: the links out of a reward, and the search among a channel's people.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { performanceCycleRewardApi } from './api'

const folder = '/customAddons4/PerformanceCycleReward'
const { getRewardList, getAwardLogList, getUserList } = performanceCycleRewardApi

it.each([
  [1, true],
  [0, false],
])('leads to who has contributed where the mall says %j: %s', async (is_show_btn, isShown) => {
  // The fields left out here are what yields the '--' and 0 expected below.
  answer(getRewardList, () => ({
    list: [{ id: 7, grant_id: 8, is_show_btn }],
  }))
  const app = await openApp(`${folder}/index`, { as: 'shopper' })
  expect(app.text).toMatch(/-- -- 0元 总业绩 0% 奖励比例 0 元\/奖励金额 渠道人数：0/)
  expect(app.has('去查看')).toBe(isShown)
  await app.tap('奖励详情')
  // Queries are compared as text. The 8 also proves that `grant_id` was sent and not the `id` 7.
  expect(app.mall.callsOf(getAwardLogList)[0]?.query.grant_id).toBe('8')
})

it('lists everybody again as soon as the search is emptied', async () => {
  const app = await openApp(`${folder}/channelPersonnel?award_id=50`, { as: 'shopper' })
  expect(app.text).toMatch(/普通会员\(2\) 黄金会员\(1\)/)
  await app.type('请输入用户ID/昵称', '阿树')
  await app.tap('搜索')
  expect(app.text).not.toContain('早睡早起')
  // Vant's clear icon listens for `touchstart`, so a click wouldn't empty the field.
  document.querySelector('.van-field__clear')?.dispatchEvent(new Event('touchstart'))
  await app.settle()
  expect(app.text).toContain('早睡早起')
  // The third call comes from the clearing alone, without another tap on 搜索.
  expect(app.mall.callsOf(getUserList).map(({ query }) => query.keyword)).toEqual(['', '阿树', ''])
})
