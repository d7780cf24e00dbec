import { expect, it } from 'vitest'
import { answer } from '@mall/engine'
import { openApp } from '@tests/kit'
import { goldBeanApi } from './api'

const record = {
  id: 1,
  user: { id: 207, nickname: '晚晴' },
  order_created_at: 1,
  order_no: 'A1',
  original_goods_price: '9.00',
  reward_text: '奖励',
  change_money: 5,
  actual_money: '4.00',
}

it.each([
  [1, 1, true, false],
  [2, 1, true, true],
  [2, 0, true, false],
  [3, 1, false, false],
  [4, 1, false, false],
  [9, 1, false, true],
])(
  'a record of kind %i with state %i shows the ID: %j, what was paid out: %j',
  async (change_type, settlement_status, hasId, hasPayout) => {
    answer(goldBeanApi.getList, () => ({ list: [{ ...record, change_type, settlement_status }] }))
    const app = await openApp('/customAddons/GoldBean/index', { as: 'shopper' })
    expect(app.text).toContain('变动额度 +5')
    expect(app.text.includes('207')).toBe(hasId)
    expect(app.text.includes('实际获得金额')).toBe(hasPayout)
  },
)

it('asks for settled records first, and calls the beans as the mall does', async () => {
  answer(goldBeanApi.getInfo, () => ({
    custom_name: '茶豆',
    total_frozen_amount: 3,
    total_unfrozen_amount: 2,
    frozen_amount: 1,
  }))
  const app = await openApp('/customAddons/GoldBean/index', { as: 'shopper' })
  expect(app.text).toMatch(/茶豆 林小满 .*累计冻结茶豆 3 累计获得金额 2 当前冻结茶豆 1/)
  await app.tap('未结算')
  expect(app.mall.callsOf(goldBeanApi.getList).map(({ query }) => query.settlement_status)).toEqual([
    '2',
    '1',
  ])
})
