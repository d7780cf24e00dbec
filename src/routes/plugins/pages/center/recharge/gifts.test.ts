import { expect, it } from 'vitest'
import type { RechargeActivity } from '@/utils/api/recharge'
import { giftsFor, giftText } from './gifts'

const tier = (num: number): RechargeActivity['give_info'][number] => ({
  num,
  data: [{ type: 'score', data: num, name: '积分' }],
})
const activity = { give_info: [tier(100), tier(500), tier(200)] }

it.each([
  [50, activity, []],
  [150, activity, ['送100积分']],
  [600, activity, ['送200积分']],
  [600, [] as [], []],
])('a recharge of %d brings the last tier that it reaches', (amount, given, texts) => {
  expect(giftsFor(amount, given).map(giftText)).toEqual(texts)
})
