/*
 * Checks that the seeded ledgers agree with their balances and that refused movements leave the
 * accounts as they were. Every case builds its own Mall, so the transfers of one don't reach
 * another.
 */
import { describe, expect, it } from 'vitest'
import { Mall } from '../../index'
import { paged } from '../../engine/paging'
import { wallet } from './wallet'

const shopper = 101
const promoter = 77

describe('wallet', () => {
  it.each([
    [shopper, 'balance', 168_800],
    [shopper, 'score', 3620],
    [promoter, 'balance', 52_000],
  ])('opens person %i with three pages of %s that add up', (id, account, holds) => {
    const money = new Mall().of(wallet)
    const entries = money.entries(id, account)
    expect(money.holds(id, account)).toBe(holds)
    expect(entries.reduce((sum, { amount }) => sum + amount, 0)).toBe(holds)
    expect(Math.min(...entries.map(({ after }) => after))).toBeGreaterThan(0)
    expect([...entries].sort((a, b) => b.time - a.time)).toEqual(entries)
    // The balance has 4 rounds of 6 habits, 4 latest entries and the opening, 29 in all; the score
    // has 4 rounds of 5 and the opening, 21.
    expect(paged(entries).page_count).toBe(3)
  })

  it('moves money between people and refuses what is not there', () => {
    const money = new Mall().of(wallet)
    money.transfer(promoter, shopper, 'balance', 52_000)
    expect([money.holds(promoter, 'balance'), money.holds(shopper, 'balance')]).toEqual([0, 220_800])
    expect(() => money.transfer(promoter, shopper, 'balance', 1)).toThrow('余额不足')
    // The amount is checked before the balance, so this gives the amount's message though the
    // promoter holds 0.
    expect(() => money.transfer(promoter, shopper, 'balance', -5_000)).toThrow('金额不正确')
    expect(() => money.credit(shopper, 'balance', 0.5, '返现')).toThrow('金额不正确')
    expect(money.holds(shopper, 'balance')).toBe(220_800)
  })
})
