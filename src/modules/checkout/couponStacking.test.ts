import { expect, it } from 'vitest'
import { isStackable, isStackFull } from './couponStacking'

const copies = [1, 2, 3].map((user_coupon_id) => ({
  id: 9,
  user_coupon_id,
  name: '满50减10',
  type: 2,
  is_superposition_use: 1,
  sub_price: '10.00',
  min_price: '50.00',
}))

it.each([
  ['nothing is chosen', [], 100, false],
  ['half of the amount is left for a further threshold', [1], 100, false],
  ['the thresholds have used up the amount', [1, 2], 100, true],
  ['the price is down to nothing', [1], 10, true],
] as const)('with %s the stack is full: %j of %d gives %s', (_, chosen, total, full) => {
  expect(isStackFull(copies, chosen, total)).toBe(full)
})

it.each([
  ['pays everything', 30, true],
  ['leaves something to pay', 31, false],
])('a coupon that goes alone and %s closes the stack: %d gives %s', (_, total, full) => {
  const alone = {
    id: 4,
    user_coupon_id: 7,
    name: '满60减30',
    type: 2,
    sub_price: '30.00',
    min_price: '60.00',
  }
  expect(isStackFull([...copies, alone], [7], total)).toBe(full)
})

it('takes several copies of whatever coupon the mall says so of', () => {
  const deduction = { id: 4, name: '抵10元', type: 3 }
  expect([1, 0].map((is_superposition_use) => isStackable({ ...deduction, is_superposition_use }))).toEqual([
    true,
    false,
  ])
})
