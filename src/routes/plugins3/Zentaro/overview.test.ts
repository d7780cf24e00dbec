/*
 * Checks the figures of the first period, then that choosing 30 days changes the sums.
 */
import { expect, it } from 'vitest'
import { openApp } from '@tests/kit'

it('sums up the days of the chosen period, drawn in turn and listed from today', async () => {
  const app = await openApp('/plugins3/Zentaro/overview', { staff: 'zentaro' })
  expect(app.text).toContain('订单金额 ￥105.21 订单数 2 下单人数 1')
  // The seven days from 12-26 to 01-01 come in ascending order first, then as rows from the latest
  // back.
  expect(app.text).toMatch(/ 12-26 12-27 .* 01-01 .* 2027-01-01 1 1 ￥63\.10 2026-12-31 0 0 ￥0\.00/)
  await app.tap('近30天')
  expect(app.text).toContain('订单金额 ￥158.55 订单数 4 下单人数 1')
})
