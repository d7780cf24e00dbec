import { expect, it } from 'vitest'
import { h, watch } from 'vue'
import { onPage } from '@tests/onPage'
import LedgerFilters from './LedgerFilters.vue'
import type { LedgerFilter } from './types'
import { useFilters } from './useFilters'

interface Asked {
  from: string
  to: string
  day?: string
}

const days = {
  kind: 'period',
  query: ({ startDate, endDate }: { startDate: string; endDate: string }) => ({
    from: startDate,
    to: endDate,
  }),
  maxDate: '2027-03-20',
} as const

/** A page without a list, and what its call would be asked with each time the filter changes. */
async function pageWith(filter: LedgerFilter<Asked>) {
  const narrowed = useFilters<Asked>(() => [filter])
  const asked: string[] = []
  const note = ({ from, to, day }: Partial<Asked>) => void asked.push([day, from, to].join(' ').trim())
  watch(() => narrowed.listQuery, note, { immediate: true })
  const app = await onPage(() => h(LedgerFilters, { of: narrowed }))
  const marked = () => [...document.querySelectorAll('.set')].map((tag) => tag.textContent?.trim())
  return { app, asked, marked }
}

it('takes the last days, or days of the calendar in their place', async () => {
  const options = [
    { name: '全部', query: { day: 'all' } },
    { name: '近七天', days: 7 },
  ]
  const { app, asked, marked } = await pageWith({ ...days, options, initial: 0, own: '自定义日期' })
  await app.tap('近七天')
  await app.tap('自定义日期')
  document.querySelector<HTMLElement>('.van-popup__close-icon')?.click()
  await app.settle()
  expect(marked()).toEqual(['近七天'])
  await app.tap('自定义日期')
  await app.tap('5')
  await app.tap('19')
  await app.tap('确定')
  expect(marked()).toEqual(['2027-01-05 至 2027-01-19'])
  await app.tap('全部')
  expect(marked()).toEqual(['全部'])
  expect(asked).toEqual(['all', '2026-12-26 2027-01-01', '2027-01-05 2027-01-19', 'all'])
})

it('keeps an option beside the calendar, which the next option clears', async () => {
  const options = [
    { name: '昨天', query: { day: '-1' } },
    { name: '今天', days: 1 },
  ]
  const { app, asked, marked } = await pageWith({ ...days, options })
  await app.tap('昨天')
  await app.tap('开始日期 至 结束日期')
  await app.tap('5')
  await app.tap('19')
  await app.tap('确定')
  expect(marked()).toEqual(['昨天', '2027-01-05 至 2027-01-19'])
  await app.tap('今天')
  await app.tap('清除')
  expect(marked()).toEqual([])
  expect(asked).toEqual(['', '-1', '-1 2027-01-05 2027-01-19', '2027-01-01 2027-01-01', ''])
})
