import { beforeEach, expect, it } from 'vitest'
import { Visit } from '../../engine'
import { minuteMs } from '../../engine/format'
import { Mall } from '../../index'
import { bills } from '../money/bills'
import { wallet } from '../money/wallet'
import { orderBook } from './orderBook'

const states = { unpaid: 0, paid: 1, closed: 9 }
let beds: number
const stays = orderBook<{ nights: number }>({
  seed: () => [
    { nights: 2, status: states.unpaid },
    { nights: 1, status: 5 },
  ],
  cents: ({ nights }) => nights * 10_000,
  payWithin: 10 * minuteMs,
  states,
  closed: () => void (beds += 1),
})

function hotel() {
  let now = Date.parse('2027-01-01T10:00:00+08:00')
  const mall = new Mall(() => now)
  const visitOf = (userId: number) => new Visit(mall, { headers: { 'x-access-token': `demo-${userId}` } })
  const shopper = visitOf(101)
  return { mall, shopper, newcomer: visitOf(102), book: mall.of(stays), wait: (ms: number) => (now += ms) }
}
beforeEach(() => void (beds = 0))

it('takes the money for an order once, whichever of its bills is paid', () => {
  const { mall, shopper, book } = hotel()
  const { id } = book.add({ nights: 3 }, shopper)
  const [first, second] = [book.bill(id, shopper), book.bill(id, shopper)].map(({ trade_no }) =>
    Object.assign(mall.of(bills).find(trade_no), { fromBalance: 30_000 }),
  )
  if (!first || !second) throw new Error('no bill')
  mall.of(bills).settle(second)
  expect(() => mall.of(bills).settle(first)).toThrow('订单已支付或已关闭')
  expect(mall.of(wallet).holds(101, 'balance')).toBe(138_800)
  expect(book.own(id, shopper)).toMatchObject({ status: states.paid, paidAt: mall.now() })
  expect(() => book.cancel(id, shopper)).toThrow('订单已支付或已关闭')
})

it('closes what is cancelled or left unpaid, each once', () => {
  const { mall, shopper, book, wait } = hotel()
  const late = book.add({ nights: 1 }, shopper)
  const { trade_no } = book.bill(late.id, shopper)
  book.cancel(1, shopper)
  expect([book.own(1, shopper).status, beds]).toEqual([states.closed, 1])
  wait(10 * minuteMs)
  expect(() => mall.of(bills).settle(mall.of(bills).find(trade_no))).toThrow('订单已支付或已关闭')
  expect(book.list(shopper, states.closed)).toEqual([late, book.own(1, shopper)])
  expect(beds).toBe(2)
})

it('asks no money for what costs nothing', () => {
  const { shopper, book } = hotel()
  const { id } = book.add({ nights: 0 }, shopper)
  book.bill(id, shopper)
  expect(book.own(id, shopper).status).toBe(states.paid)
})

it('shows an order to nobody but its buyer', () => {
  const { newcomer, book } = hotel()
  expect(book.list(newcomer)).toEqual([])
  expect(() => book.own(1, newcomer)).toThrow('订单不存在')
})
