import { describe, expect, it, vi } from 'vitest'
import { h, ref } from 'vue'
import { onPage } from '@tests/onPage'
import { chooseDateRange, type CalendarOptions, type DateRange } from '.'
import { daysOf, shiftMonth } from './months'

it.each([
  ['2027-01', -1, '2026-12'],
  ['2027-12', 1, '2028-01'],
  ['2027-03', -15, '2025-12'],
])('%s moved by %i months is %s', (month, by, moved) => {
  expect(shiftMonth(month, by)).toBe(moved)
})

it.each([
  ['2026-02', 0, '2026-02-28'],
  ['2028-02', 2, '2028-02-29'],
  ['2027-05', 6, '2027-05-31'],
])('%s has %i blank cells and ends on %s', (month, blanks, last) => {
  const { blanks: found, days } = daysOf(month)
  expect([found, days.at(-1)]).toEqual([blanks, last])
})

describe('the range calendar', () => {
  async function ask(range?: DateRange, options?: CalendarOptions) {
    const answer = ref<DateRange | undefined | 'open'>('open')
    const open = async () =>
      void (answer.value = await chooseDateRange(range, { maxDate: '2027-03-20', ...options }))
    const app = await onPage(() => h('button', { onClick: open }, '筛选'))
    await app.tap('筛选')
    return { app, answer }
  }

  it('answers the first and the last day', async () => {
    const { app, answer } = await ask()
    await app.tap('5')
    await app.tap('确定')
    expect(answer.value).toBe('open')
    await app.tap('19')
    await app.tap('确定')
    expect(answer.value).toEqual({ startDate: '2027-01-05', endDate: '2027-01-19' })
  })

  it('answers the days that were chosen before, also on a phone abroad', async () => {
    vi.stubEnv('TZ', 'America/New_York')
    const chosen = { startDate: '2027-01-05', endDate: '2027-01-19' }
    const { app, answer } = await ask(chosen)
    await app.tap('确定')
    expect(answer.value).toEqual(chosen)
  })

  it('stays open over a range that is refused', async () => {
    const refuse = ({ startDate, endDate }: DateRange) =>
      startDate === endDate ? '入住和离店日期不能选择同一天' : undefined
    const { app, answer } = await ask(undefined, { refuse, ends: ['入住', '离店'] })
    await app.tap('5')
    await app.tap('5')
    await app.tap('确定')
    expect(app.text).toContain('入住和离店日期不能选择同一天')
    await app.tap('5')
    await app.tap('6')
    expect(app.text).toMatch(/5 入住 6 离店/)
    await app.tap('确定')
    expect(answer.value).toEqual({ startDate: '2027-01-05', endDate: '2027-01-06' })
  })

  it('answers the empty range on reset unless days are needed, and nothing when it is closed', async () => {
    const chosen = { startDate: '2027-01-02', endDate: '2027-01-03' }
    const reset = await ask(chosen)
    await reset.app.tap('重置')
    expect(reset.answer.value).toEqual({ startDate: '', endDate: '' })
    const needed = await ask(chosen, { isNeeded: true })
    await needed.app.tap('重置')
    await needed.app.tap('确定')
    expect(needed.answer.value).toBe('open')
    await needed.app.tap('5')
    await needed.app.tap('6')
    await needed.app.tap('确定')
    expect(needed.answer.value).toEqual({ startDate: '2027-01-05', endDate: '2027-01-06' })
    const closed = await ask(chosen)
    document.querySelector<HTMLElement>('.van-popup__close-icon')?.click()
    await closed.app.settle()
    expect(closed.answer.value).toBeUndefined()
  })
})
