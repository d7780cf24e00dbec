import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { pkApi } from './api'

it.each([
  [1, 3, '您的排名 3', '12人', '邀请时间', '2027-01-01 10:00:00'],
  [2, 0, '您的排名 --', '￥99.00', '消费金额', '￥35.50'],
])('a contest of type %i shows what it counts', async (performance_type, num, rank, figure, head, value) => {
  answer(pkApi.detail, () => ({
    rank: { num },
    share_user: { nickname: '', mobile: '13800000001' },
    activity: { name: 'PK赛', performance_type },
    number: { new_user_num: 12, order_money_num: '99.00' },
  }))
  answer(pkApi.customers, () => ({
    // The second has left the mall.
    list: [{ user: { nickname: '' }, created_at: '2027-01-01 10:00:00', money: '35.50' }, { created_at: 0 }],
    page_count: 1,
  }))
  const app = await openApp('/plugins2/Pk/detailed?id=1', { as: 'shopper' })
  for (const words of [rank, figure, head, value]) expect(app.text).toContain(words)
})
