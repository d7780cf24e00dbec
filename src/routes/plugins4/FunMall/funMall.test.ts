/*
 * Buys something from the fun mall to check that its mark travels from the link to the goods into
 * the order.
 */
import { expect, it } from 'vitest'
import { demoPeople } from '@mall/stock/people/people'
import { orders } from '@mall/stock/orders/orders'
import { openApp } from '@tests/kit'

it('sells the goods of a category as those of the fun mall', async () => {
  const app = await openApp('/plugins4/FunMall/index', { as: 'shopper' })
  await app.tap('文具')
  await app.tap('黄铜钢笔 F 尖')
  expect(app.query).toMatchObject({ marketing_type: 'FunMall' })
  await app.tap('立即购买')
  await app.tap('立即购买')
  await app.tap('提交订单')
  const [newest] = app.mall.of(orders).ofUser(demoPeople.shopper.user_id)
  // The mark has to last through the whole purchase, not just on the goods page.
  expect(newest).toMatchObject({ marketingType: 'FunMall' })
})
