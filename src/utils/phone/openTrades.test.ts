import { expect, it } from 'vitest'
import { openTrades } from './openTrades'

it('takes the trade that is being paid for that of an order whose number its add-on hasn’t told', () => {
  const shop = '/customAddons3/BigBrandOrdering/shopGoods'
  openTrades.keep({ trade_no: 'T1', orderKey: `${shop} T1` })
  openTrades.keep({ trade_no: 'T2', orderKey: `${shop} T2`, state: 'sent' })
  const list = '/customAddons3/BigBrandOrdering/orderList'
  expect(openTrades.related({ orderKey: 'pay 9' }, list, Date.now())?.trade_no).toBe('T2')
})
