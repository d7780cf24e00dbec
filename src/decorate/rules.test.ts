/*
 * Pins the wording and the limits of the small pure rules behind decorated blocks: elapsed time,
 * shortened names, risk levels, issued counts, card validity and course labels. Each rule is
 * called directly with plain values, so no page is opened.
 */
import { expect, it } from 'vitest'
import { shortName, sinceText } from './broadcast'
import { courseCard } from './courses'
import { issuedCount, validity } from './serviceCards/card'
import { riskLevel } from './tongueReport'

// Units are rounded down, so 3599 seconds stay 59 minutes, and a negative age reads as 0 seconds.
it.each([
  [-3, '0秒前'],
  [59, '59秒前'],
  [60, '1分钟前'],
  [3599, '59分钟前'],
  [86_399, '23小时前'],
  [86_400, '1天前'],
])('an order of %i seconds ago was placed %s', (seconds, text) => expect(sinceText(seconds)).toBe(text))

// Two characters stay and two stars follow, however long the name; an emoji counts as one
// character.
it.each([
  ['小麦', '小麦'],
  ['Maria', 'Ma**'],
  ['😀😀😀', '😀😀**'],
  [undefined, ''],
])('others read %s as %s', (name, shown) => expect(shortName(name)).toBe(shown))

// The limits are exclusive: 79 isn't above 79 and drops a level, and 59 passes none, which leaves
// the fallback.
it.each([
  [80, '较低风险'],
  [79, '中等风险'],
  [60, '中高风险'],
  [59, '较高风险'],
])('a score of %i is a %s', (score, level) => expect(riskLevel(score)).toBe(level))

it.each([
  ['more shown than sold', { total_sales: 3, virtual_sales: 100 }, 100],
  ['more sold than shown', { total_sales: 120, virtual_sales: 100 }, 120],
  ['none shown', { total_sales: 3 }, 3],
])('a card with %s has been issued', (_, sales, count) => expect(issuedCount(sales)).toBe(count))

// Type 3 is neither days nor dates and gives an empty text.
it('a card counts for some days or between two dates', () => {
  const card = { title: '次卡', price: 1, expire_day: 30, begin_at: '2027-01-01', end_at: '2027-03-31' }
  expect([1, 2, 3].map((expire_type) => validity({ ...card, expire_type }))).toEqual([
    '30 日内有效',
    '2027-01-01至2027-03-31',
    '',
  ])
})

// For members, the price of 0 must not turn into "免费".
it.each([
  ['paid', { sell_type: 1, price: 39 }, undefined, 39],
  ['paid and bought', { sell_type: 1, price: 39, is_bought: 1 }, '已购', undefined],
  ['paid with nothing', { sell_type: 1, price: 0 }, '免费', undefined],
  ['for members', { sell_type: 2, price: 0 }, '指定会员可看', undefined],
  ['unlocked by a relay', { sell_type: 4, price: 39 }, undefined, undefined],
])('a course that is %s', (_, course, words, price) => {
  const card = courseCard({ id: 1, course_name: '泡茶', logo: '', ...course })
  expect([card.gain, card.price]).toEqual([words, price])
})
