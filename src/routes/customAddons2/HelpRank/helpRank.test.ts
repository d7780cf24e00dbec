/*
 * Checks how the reward log words its awards, and that an activity leads to its goods with its id
 * in the query.
 */
import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { helpRankApi, HelpRankRewardType } from './api'

it('tells money from points, and what led to a lucky award', async () => {
  const { lucky, gift } = HelpRankRewardType
  // Both rows get the same `rank_tree`, so any difference in the positions shown comes from the
  // type of award.
  const award = {
    created_at: '2027-01-01 08:00:00',
    activity_name: '',
    order_no: 'A1',
    rank: 5,
    rank_tree: [7, 6],
  }
  answer(helpRankApi.getUserRewardLog, () => ({
    list: [
      { ...award, reward_type: lucky, reward_money: '18.00' },
      { ...award, reward_type: gift, reward_money: 50 },
    ],
    page_count: 1,
  }))
  const app = await openApp('/customAddons2/HelpRank/index', { as: 'shopper' })
  await app.tap('奖励明细')
  // A lucky award lists the positions that led to it and then its own: 7 6 5. The gift below shows
  // just 5, and its amount in points.
  expect(app.text).toMatch(/\+18\.00 所属活动 -- 奖励订单 A1 奖励位置 7 6 5 奖励类别 幸运奖/)
  expect(app.text).toMatch(/\+50积分 .*奖励位置 5 奖励类别 赠予奖/)
  await app.tap('活动明细')
  await app.tap('[指定商品参加]')
  expect(app.query).toEqual({ activityId: '1' })
})
